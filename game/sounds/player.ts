/** Steps by ground, turns, rolls and the heart. How to read a recipe stands in recipes.ts. */
export const player = `
KQ_
  Player_PlaceChange*      N900-2200:160+l350:70@170 =450
  Player_Asmr_RollLeft_4   N500-1600:230+l300:80@230 L>R
  Player_Asmr_RollRight_4  N500-1600:230+l300:80@230 R>L
  Player_TurnLeft_Amsr     n1500:90x2/140 L =450
  Player_TurnRight_Amsr    n1500:90x2/140 R =450
  Player_AboutFace_8       N700-2600:160+N2600-700:160@160
  Player_PickUp            n2200:50+t880-1320:140@50
  Player_HitWall           n420:60x3/110 =450
  Player_Marker            t1480:60x2/120
  3P_Roll_4                N400-1200:250+l250:90@230
  3P_Movement_Turn         n1200:80x2/140 =450
Play_KQ_Player_Footstep_Level\\d?:
  Grass*     n2800-1500:130 =500
  Mud*       l500-200:170+n900:60@60 =500
  Brick*     n1500:45+s240:50 =500
  Dirt*      n800-350:120+n2000:25@50 =500
  Concrete*  n2200:35+l300:60 =500
  Stone*     t900:35+n2600:30 =500
  Tile*      t1500:40+n3500:25 =500
  Wood*      s170:130+n700:35 =500
  Medal*     t1100:260+t1730:200 =500
  Carpet*    l260:110 =500
# The heart is silent while all is well, then louder and faster the worse it gets.
KQ_PlayerHealth:
  Well   /1000
  Hurt   q62:90+q52:110@190 /1000 %40
  Weak   q62:90+q52:110@180 /850 %60
  Bad    q62:90+q52:110@170 /700 %80
  Dying  q62:90+q52:110@150 /560
# As many knocks as the health state has steps, each state lower.
KQ_PlayerHealthUI*:
  Healthy  l240:90+W110:130
  Soft     l220:90x2/150+W100:130x2/150
  Mid      l200:90x3/150+W90:130x3/150
  Heavy    l180:90x4/150+W80:130x4/150
  Dead     l160:90x5/150+W70:130x5/150
`;
