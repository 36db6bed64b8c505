/**
 * What holds for many sounds at once, in the notation that `recipes.ts` explains. The figures in braces are worked out
 * from what the round brackets catch.
 */
export const rules = `
[words]
# A word in an event's name, and how it changes the sound.
Distance_.*_A(\\d+)    +t{1300+120n}:140x2/120@240%80
Distance_.*_B(\\d+)    pitch*0.6 +l300:160@140%40+t{400+60n}:190@170%60
Gun_(?!.*Distance).*Far    pitch*0.75
Gun_(?!.*Distance).*Close  pitch*1.4
reload.*_A             +t2400:60@230
reload.*_B             +l200:110@230
amsr|asmr              pitch*1.15 +h6000:30
TPP                    below1200 level*0.5 +l500:260@110%18
BossA                  pitch*0.75 length*1.3 +s70:200
BossB                  pitch*0.6 length*1.5 +Q140:240~30
Skills_[A-Z]+2         +S1500:100x3/140@380%150
_ND|_Decrease          length*0.6
PAO_(PJP|JNP|GCP|CFP|GSP|RPG|JP)_  pitch*{0.5*1.3^n} +t{400+250n}:150@{100+50n}%120
ZJ_(ZSJ|HZJ|ZDJ|TK|ZJC|JQ)_        pitch*{0.5*1.3^n} +t{400+250n}:90@{0+50n}
Zombie_.*_0(\\d)       pitch*{0.7*1.13^n}
# What has hit: nothing special, or one of the skills.
(?:UnderAttack|Hitmarker_3P_.|_Hit)_1  +t1800:130@190%150
(?:UnderAttack|Hitmarker_3P_.|_Hit)_2  +W2400-600:160@120
(?:UnderAttack|Hitmarker_3P_.|_Hit)_3  +q900:35x4/55@120
(?:UnderAttack|Hitmarker_3P_.|_Hit)_4  +s60:450
# Training shortens the action and its sound alike.
Footstep_Level(\\d)                                 length*{1-0.14n}
(?:PlaceChange|change|reload|reload1_.*_[AB])(\\d)$  length*{1-0.2n}
# States.
:Behind   pitch*0.75
:Warm     +h4500:90%50
:Hot      +h4500:160

[states]
# A switch or parameter, the events that listen to it, its states; the first holds until one is set.
KQ_Player_Health_SwitchGroup          KQ_PlayerHealthUI*              Healthy Soft Mid Heavy Dead
KQ_Player_GroundMaterial_SwitchGroup  Play_KQ_Player_Footstep_Level*  Concrete Grass Mud Brick Dirt Stone Tile Wood Medal Carpet
KQ_Player_WalkDirection               Play_KQ_Player_Footstep_Level*  Forward Behind
KQ_PlayerHealth_RTPC                  KQ_PlayerHealth                 Well=80 Hurt=60 Weak=40 Bad=20 Dying=0
KQ_CLUE_Deny_RTPC                     KQ_Gun_(Distance|Update|Anniversary)*  Cool=0 Warm=34 Hot=67

[families]
# Events, the parameter that is their volume, their loudness in per cent, and from where on they are silent.
# A menu sounds one thing at a time, so its music and its cues are louder than those of a battle.
(KQ_BGM1|music/)*                         KQ_Volume_BGM_RTPC  80
KQ_BGM*                                   KQ_Volume_BGM_RTPC  45
KQ_GD_AMB_(Beach|Railway|ThunderRain)     KQ_Volume_UI_RTPC   14
KQ_GD_AMB*                                KQ_Volume_UI_RTPC   35
KQ_UI_(Property|DROP|Skill|Gun|Player)*   KQ_Volume_UI_RTPC   60
KQ_UI_*(Slay|Kill|Attack|Enemy|Revive)*   KQ_Volume_UI_RTPC   60
KQ_UI_(Select|Click|Raffle_Click)*        KQ_Volume_UI_RTPC   80
KQ_UI_*                                   KQ_Volume_UI_RTPC   100
UI_Emoji_*                                KQ_Volume_UI_RTPC   120
KQ_Item_Exist                             KQ_Volume_UI_RTPC   60   400
Play_*                                    KQ_Volume_UI_RTPC   50   500
*(Footstep|_Marker|_Exist|_idle)*         KQ_Volume_UI_RTPC   80   500
KQ_(Amb|YY|Map)*                          KQ_Volume_UI_RTPC   50   600
KQ_Gun_*(Distance|Update|Anniversary)*    KQ_Volume_UI_RTPC   170
*_Skills_(ZZZZZ|QQQQQ2)                   KQ_Volume_UI_RTPC  220
*(Boom|_PAO_|_BossA_|_BossB_)*            KQ_Volume_UI_RTPC   150
*                                         KQ_Volume_UI_RTPC   100

[stops]
# An event that silences others on its object, and the object from which it silences them everywhere.
KQ_Stop_ALL                       *                                   4
KQ_Stop_BGM                       KQ_BGM*                             4
KQ_Stop_CG                        KQ_CUE_(Fight|Boss)*                4
KQ_Stop_MAP                       KQ_(GD_AMB|Amb|YY|Map|BGM_MAP)*     4
KQ_CLUE_DistanceAlarm_Far_Stop    KQ_CLUE_DistanceAlarm_Far*          4
KQ_CLUE_DistanceAlarm_Mid_Stop    KQ_CLUE_DistanceAlarm_Mid*          4
KQ_CLUE_DistanceAlarm_Close_Stop  KQ_CLUE_DistanceAlarm_Close*        4
`;
