/** A phase of a battle: what changes on the map when the server names it. */
export interface PhaseRow {
  id: number;
  /** The map. */
  battle_id: number;
  /** Seconds from the start of the battle. */
  time: number;
  /** 1 while players can hurt each other. */
  pvp: number;
  /** 1 when the server puts every player in a new place. */
  move_player: number;
  appear_door: string[];
  remove_door: string[];
  /** Emitters that fall silent. */
  remove_sound: string[];
  /** The cue and the notice with which it begins; 0 for none. */
  play_sound: number;
  play_tts: number;
  // Nothing reads these.
  map_id: number;
  pve: number;
  increase_sound: string[];
}

/** A phase that changes nothing but what it is given. */
export function phase(
  id: number,
  battle_id: number,
  map_id: number,
  changes: Partial<PhaseRow> = {},
): PhaseRow {
  const nothing = { appear_door: [], remove_door: [], remove_sound: [], play_sound: 0, play_tts: 0 };
  return {
    id,
    battle_id,
    map_id,
    time: 0,
    pve: 1,
    pvp: 0,
    move_player: 0,
    increase_sound: [],
    ...nothing,
    ...changes,
  };
}
