/** How a player moves, how far he senses, and how he sounds. All battles on the field agree on it. */
export const role = {
  id: 10001,
  /** Milliseconds for which changing and reloading keep the hands busy, before training. */
  changing_speed: 1000,
  reload_speed: 1000,
  /** Map pixels a second, before training; in battle the server tells it. */
  speed: 22,
  /** Per cent of the speed forwards. */
  retreat_speed: 50,
  /** Degrees a second. */
  turn_speed: 65,
  /** Milliseconds for turning right around. */
  turn_move_speed: 200,
  roll_distance: 40,
  /** Milliseconds that a roll takes, and from its end to the next one. */
  roll_speed: 200,
  roll_cd: 400,
  /** The cone in which he finds targets: its reach, and its opening in degrees. */
  field: 270,
  field_angle: 90,

  foot_music: 600005,
  /** Turning on the spot to the left and to the right, and right around. */
  change_lift: 600008,
  change_right: 600009,
  backward_music: 600010,
  /** The two rolls. */
  distance_lift: 600006,
  distance_right: 600007,
  /** Another player's turn, and his roll. */
  change_others: 600030,
  distance_others: 600029,
  pick_music: 600026,
  /** He enters the field, and is solid when this has ended. */
  admission: 600031,
  die_music: 600032,
  /** He is hit. */
  Affected_music: 200017,
  /** His health has come into another band: as he hears it, and as the others do. */
  first_person_injury: 410100,
  third_person_injury: 410000,

  // Nothing reads these.
  pick_range: 50,
  footsteps: 225,
  changing_speed_sound: 100003,
  reload_speed_sound: 100007,
  entrance_music1: 0,
  entrance_music2: 0,
  entrance_music3: 0,
  select_music1: 0,
  select_music2: 0,
};

export type RoleRow = typeof role;
