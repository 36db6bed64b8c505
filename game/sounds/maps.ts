/** What stands and lives on the maps, and the weather of the campaign. How to read a recipe stands in recipes.ts. */
export const maps = `
KQ_
  Airdrop_Tank        w58:900~9+l200-60:500@900
  Airdrop_Goods       w1500-400:700+l400:120@720+t1200:160@820
  GD_AMB_ThunderRain  N2600:4000+L120-60:1800@1500 /4000
  GD_AMB_Beach        N500-1800:2200+N1800-500:2600@2200 /4800
  GD_AMB_ForestNight  S4200:90x6/160 /1700
  GD_AMB_None        =0
  GD_AMB_Railway      l300:90x2/170+l300:90x2/170@900 /1800
KQ_Amb_Object_
  TrainAlarm         t660:400+t520:400@450 /1000
  BellTower          t220:2600+t554:2000 /6000
  Church             w262:1400+w330:1400+w392:1400 /4500
  Fountain           N2300:900 /900
  Pond               L500:700+s700:60@200+s950:60@420 /1100
  Frog               w210:110x3/160 /1900
  Wharf              L250:1500+n700:90@900 /2600
  Cicada             H4800:600~45 /700
  Pigeon             S420-380:240x3/330 /2600
  Redio              N1600:900~4+H4500:900 /1300
  Owl                S390:320+S390-330:520@480 /3500
  Signal             t1320:45 /1000
  HorseHouse         w700-350:620~13 /3200
  ChickenHouse       w620-900:80x5/170 /1900
  DogHouse           w330-240:130x2/240 /2100
  GoatHouse          w440-400:620~8 /2900
  PigHouse           w200-160:180~40x3/240 /2000
  CowHouse           w130-105:1300 /4000
  RoadLight1         q100:900 /900
  RoadLight2         q120:900~2 /1000
  CampFire           n2600:14x9/77+L180:700 /750
  Monkey             w750-1250:120x5/150 /2100
  BeeHouse           w215:900~3 /900
  LoggingCamp        n900:60x4/380+L200:90x4/380 /1700
  Jungle             S2600-3400:130x3/190+N3000:900 /1600
  Truck              w62:900~12 /900
  HighVoltage        w100:700~50 /700
  ElectricGenerator  w131:800~23 /800
  SteamEngine        N1900:230x2/420 /900
  Destructor         L320:900~7+n1500:300@300 /1000
  ConveyorBelt       t300:40x6/150 /900
  Dizi               S880:420+S988:260@430+S784:700@700 /4200
KQ_Amb_Bed_
  A               L110:2400~1 /2400
  B               N900:2600+S3000:70x3/400 /2600
  C               w820-640:110x7/260 /2400
  D               L900:1400+N3200:1400 /1400
  ProtectionZone  S180:2000+S270:2000 /2000
KQ_YY_
  Elovator  w124:1400+t1175:260@1500 /2600
  JSB1      w150-210:700 /2400
  JSB2      w260-170:500x2/620 /2700
  JSB3      N1300:240x4/260 /1900
  JSB4      w190:120x6/190 /2200
  JSB5      w330-520:900 /2800
  JSB6      w120-90:900~6 /2300
  BOSS      w75-95:1400~9+t1600:90@500 /2600
  KidCry    w520-390:520~6x2/640 /2700
  KidLaugh  w640-540:100x6/150 /2500
  Piano     t262:500+t392:500@400+t330:700@800 /3200
  MBox      t1047:200x2/230+t1319:200@480+t1568:300@720 /2300
  ToyBox1   s520-1100:160x2/300 /1800
  ToyBox2   t880:70x5/95 /2000
  Phone     t1400:25x16/48 /2600
  ALARM     q620-980:900 /1000
  TV        N1800:1200~3 /1500
  Fan       N500:600~9 /620
  Light     q200:700~25 /800
  Door      N420-760:900~23 /3400
  Window    N300-900:1300 /2200
  Pipe      s900-1300:50 /1100
  Book      n1900-900:130x2/420 /2600
  Cart      n2600:90~60x3/240 /1500
  Typer     n2900:16x7/110+t2300:120@820 /1700
  Dog1      w300-210:140x3/260 /2400
  Dog2      w170-140:900~27 /1900
  Rat       s3300-3900:40x5/90 /1500
  Insects   n5200:14x10/55 /900
KQ_Map
  3_helicopterFlying  L260:900~11+w95:900 /900
  3_helicopterIdle    L200:900~6 /900
  3_DB                t800:70x2/130+t800:190@300 /1100
  3_DDK               w90-300:700+l400:90@700 /2400
  3_Truck             w55:900~9 /900
  3_Rader             S1900:50 /2000
  3_FDJ               w150:800~25 /800
  3_Fire              n2400:16x8/88+L240:700 /800
  3_Fixer             t1700:60x3/280 /1900
  3_Missle            N700-2600:1100 /2900
  3_Trumpet           w523:150x2/170+w784:500@350 /3000
  3_Radio             N1500:500~7x2/620 /1800
  3_Rocket            L700:1400+n2500:900@300 /2600
  4_Helicopter        L300:900~14+w120:900 /900
  4_Sonar             s1500:900 /3000
  4_Missile           N900-3200:900+s200-900:900 /2900
  4_Submarine         w48:1500+s700:60@800 /2200
  4_WarshipCabin      L140:1000~3+t500:120@400 /1600
  4_Whistle           w175:1500+w220:1500 /5000
  4_Ocean             N400-1100:1900+N1100-400:1900@1900 /3800
  5_lab*              S200:500+t900:60@550 /2400
`;
