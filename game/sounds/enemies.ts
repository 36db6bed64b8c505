/**
 * Every kind of enemy by its steps, its presence, its attack and its end. How to read a recipe stands in recipes.ts.
 *
 * The events name the enemies by letters:
 *   BBBBB  soldier    QQQQQ  rider    PPPPP  cannon    ZZZZZ  ninja    TTTTT  tank
 *   HYJJ   the phantom mech, and HYJJFS its copy       ZDR    the bomber, and ZDRZD his bomb
 *   PAO    kinds of cannon, and ZJ kinds of armoured vehicle, for the story
 *   MT     an enemy that no table has yet
 * While a monster waits, its "Marker" is its breath and its "Exist" its call.
 */
export const enemies = `
KQ_Footstep_(Enemy|BossA|BossB)_
  BBBBB  l420-140:90+n1800:30+l380-130:90@250 =520
  QQQQQ  n1300:32x3/95 =420
  ZZZZZ  n3600-1200:170+l280:50@180 =600
  TTTTT  L130:600~13+t520:30x6/95 =640
KQ_(Enemy_Defeated|Defeated_BossA|Defeated_BossB)_
  BBBBB*  W190-90:260+l220:130@290
  QQQQQ*  W480-170:220+n900:60x3/80@230
  PPPPP*  l1200-70:650+t300:300@200
  ZZZZZ*  W320-620:120+W620-120:340@130
  TTTTT*  l420-50:950+t700:70x5/120@250
KQ_(Enemy|BossA|BossB)_Skills_
  BBBBB*  n2200-700:50x3/85+s150-70:60x3/85
  QQQQQ*  n600-3200:190+s700-250:90@180
  PPPPP*  s700-170:330+l900-60:380@330
  ZZZZZ*  h3000:60+t2600:220@10
  TTTTT*  l1000-50:450+s62-30:400
KQ_Enemy_
  BBBBB_Marker       N750-1050:330+N850-500:420@430 /1300
  QQQQQ_Marker       N1700-1300:130x2/190 /800
  PPPPP_Marker       n2200:14x7/70 /1600
  ZZZZZ_Marker       H3800:240x2/330 /1500
  TTTTT_Marker       L300:1000~11 /1000
  BBBBB_Exist        h3500:40+W170-150:150@60+W160-190:220@240 =2500
  QQQQQ_Exist        N1100-500:260+n900:40x2/160@420 =2000
  PPPPP_Exist        W240:500~6+n900:60@520 =3000
  ZZZZZ_Exist        t3100:150x3/90 =2500
  TTTTT_Exist        W48-75:700+W75-48:700@700 =3000
  Skill_PlaneFire    W110-170:600+n2500:25x8/60@200
  Skill_FourShot     l1100-150:120x4/160
  Skill_TripleShot   n1500-400:110x3/130
  Skill_CallDogFace  S900-1400:160+S1400-900:260@180
  Skill_CannonFIre   l700-40:800+s50-25:600
  Zombie_idle_*      W85-110:700~17 =2500
  Zombie_attack_*    W120-330:260~31
  Zombie_death_*     W260-60:800~29
KQ_
  MT_Attack         n2600:40x2/60+W300-200:90
  MT_Footstep       n1100:40x4/75 =380
  MT_Death*         W600-150:420
  MT_Skill          W300-900:260~40
  PAO_*_Attack      s900-200:180+l1000-70:420@160
  PAO_*_Affected    l900-60:520+n3000:40x3/70@80
  ZJ_*_Attack       n1700-500:70x5/75+s120:60x5/75
  ZJ_*_Affected     t880-500:120+l200:130
  ZJ_ZSJ_Footstep   s90-60:120+t1100:60@60 =600
  ZJ_HZJ_Footstep   L90:500~18 =520
  ZJ_*_Death*       l600-50:900+W700-90:600
  HYJJ_Attcak       l1500-200:90x6/60
  HYJJ_Skill        W100-400:700~15+s400:300@700
  HYJJ_Defeated*    l500-40:1200+t500-60:1100
  HYJJ_Footsteps    s70-40:200+t300:80@60 =650
  HYJJ_Marker       W55:900~5 /900
  HYJJFS_Hit*       t1250:90+n900:60
  HYJJFS_Defeated*  W900-200:300~50
  ZDR_Attack        n700-2500:160+l500:140@160
  ZDR_Skill         t1000:50x8/110
  ZDR_Hit*          n500:70+t420:90
  ZDR_Defeated*     l1800-40:1100+W200-40:700
  ZDR_Footsteps     n700:60x2/230+t1900:25@120 =560
  ZDR_Marker        t1000:50x2/300 /600
  ZDRZD_Attack      t1600:40 /400
  ZDRZD_Hit*        n2800:50+t2100:60
  ZDRZD_Defeated*   t2200-200:260+l900:160@200
`;
