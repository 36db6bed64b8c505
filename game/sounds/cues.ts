/** The cues of menus, dialogs, rewards and draws, and the chat faces. How to read a recipe stands in recipes.ts. */
export const cues = `
KQ_UI_
  Select_Left                 t480:35 L
  Select_Right                t720:35 R
  Click_Left                  t480:30+t720:60@45 L
  Click_Right                 t720:30+t1080:60@45 R
  Deny                        q130:60x2/95
  Menu_Open                   s350-900:150
  Menu_Close                  s900-350:150
  Interaction                 t660:60x2/130
  Message                     s880:90+s1175:170@110
  Activity                    s740:70x3/110
  Equipment                   s1320:120+s990:170@130
  Broadcast                   s587:260+s440:420@280
  Transport                   l140:700~8+s70:500@700
  Achievement_Normal_Success  t523:90+t659:90@90+t784:240@180
  Achievement_Normal_Fail     t392:130+t311:260@140
  Achievement_Heavy_Success   w262:200+w392:200@180+w523:600@360
  Achievement_Heavy_Fail      w196:260+w147:600@260
  Acquire_Success             s1047:60+s1319:60@60+s1568:60@120+s2093:280@180
  Probacquire_Success         t784:80x2/100+t1175:360@210
  Probacquire_Fail            t587-294:420
  Raffle_Click                t1500:22
  Raffle_Unlock               n2000:40+s600-1800:400@40
  Raffle_Unlock_10            t700:70x10/80+s600-2400:500@820
  Raffle_Trophy               t784:130+t988:130@130+t1175:500@260
  Raffle_TrophyMax            w523:130+w659:130@130+w784:130@260+w1047:900~9@390
  Raffle_Renovate             n500-4000:350+t990:80@350
  Walkietalkie_Beginning      h3500:60+t1200:90@60
  Walkietalkie_Success        t1200:70+t1600:70@80+h3500:90@160
  Walkietalkie_Fail           t1200:70+t600:180@80+h3500:60@260
  Global_WinOut               t392:130+t523:130@130+t659:130@260+t1047:500@390
  GD_Succes1                  t523:500
  GD_Succes2                  t523:200+t659:500@220
  GD_Succes3                  t523:200+t659:200@220+w784:700@440
  GD_Rank_Upgrade             t523:90x3/110+w784:600@340
  Global_Fail                 w330:300+w262:300@300+w196:800@600
  Global_Fail2                w262:300+w185:900@300
  DT_Success                  t659:160+t880:160@160+t1319:500@320
  DT_Upgrade                  s440-1760:500+t1760:300@500
  DT_Degrade                  s1760-440:500+t220:300@500
UI_Emoji_
  Kiss       h2500:40+s900-1500:60@20
  FlyKiss    h2500:40+s900-1500:60@20+n800-3000:500@160
  SILLaugh   w420-330:110x5/150
  BadLaugh   w170-120:170x4/230
  Tired      n900-400:900+w240-150:800
  Cry        w700-480:420~7x2/520
  Shock      n700-2600:280+w500-900:200@40
  Awkward    t330:90x3/320
  Funny      s300-1200:180+s1200-300:180@190
  PK         t1900:400x2/450
  Vomiting   l700-200:600~13
  Heng       n500-300:260+w200-230:200
  Surrender  w500-420:200+w420-300:500@240
  Confuse    w260:260+w260-480:320@280
  Snore      l300:700~24+n1800-900:500@800
  Sigh       n1600-500:900
  Pig        w230:130~45x3/180
  Boom       n2500-300:500+s120-30:600
`;
