/** What a battle tells the player: hits, kills, targets, warnings. How to read a recipe stands in recipes.ts. */
export const battle = `
KQ_UI_
  Property_CD      q220:40x3/60 %170
  DROP             s1661-300:260+l350:90@260
  Skill_Get        S220-880:300+t1760:420@290
  Skill_Lost       S880-220:420+t110:300@380
  Slay             n1200-3000:60+t1400:140@50
  Gun_HESH         W2400-500:260
  Gun_Shrapnel     n3500:30x6/40
  Gun_Ricochet     s1500-3400:90+s3400-1800:260@80
  ALLKill_Success  n1600:50+t880:80@60+t1320:340@140
  UnderAttack*     n900-300:80+W170-120:170~28
  Enemy_HitBottom  l300-50:500+q70:500~16
  Slay_Low         l500-60:300
  Slay_Mid         l500-60:300x2/170
  Slay_High        l500-60:300x3/170
  Player_Fall      s900-150:600+l300:120@600 =1000
  Global_Revive    W300-60:900+s200-800:700@1000+t1568:300@1700 =2000 Revive@1000
KQ_
  CLUE_DistanceAlarm_Far(_Oneshot)?    s330:110 =900
  CLUE_DistanceAlarm_Mid(_Oneshot)?    t660:60x2/90 =600
  CLUE_DistanceAlarm_Close(_Oneshot)?  t990:50x3/75 =350
  CLUE_DistanceAlarm_Disappear         t660-220:250
  CLUE_Deny                            h5200-1600:300+q115:160
  CUE_Fight_Strat                      W196:250x2/300+W392:900@600
  CUE_Boss_Showup                      W98:1200~6+l200:900
  CUE_Target_Switch                    t1320:25+t990:35@45
  CUE_Target_Showup                    t990:30+t1480:90@40
  CUE_idle*                            n1500:18+n1100:22@130
  Item_Exist                           s1245:130+s1661:200@170 /1400
  Countdown                            q440:90x5/900
  Hitmarker_3P_P*                      n1300:35+q330:70@20
  Hitmarker_3P_V*                      t1700:130+n3200:25
`;
