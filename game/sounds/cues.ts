/**
 * The cues of menus, dialogs, rewards and draws, and the chat faces. How to read a recipe stands in recipes.ts.
 * The notes of the menus' cues belong to the music that plays beneath them.
 */
export const cues = `
KQ_UI_
  Select_Left                 t440:70 L
  Select_Right                t659:70 R
  Click_Left                  t440:60+t659:140@55 L
  Click_Right                 t659:60+t988:140@55 R
  Deny                        q131:80x2/105
  Menu_Open                   s440:110+s659:110@60+s880:260@120
  Menu_Close                  s880:110+s659:110@60+s440:260@120
  Interaction                 t659:90x2/140
  Message                     s880:200+s1175:380@120
  Activity                    s740:120x3/120
  Equipment                   s1319:260+s988:380@140
  Broadcast                   s587:360+s440:560@280
  Transport                   l140:700~8+s70:500@700
  Achievement_Normal_Success  t523:160+t659:160@90+t784:420@180
  Achievement_Normal_Fail     t392:200+t311:420@150
  Achievement_Heavy_Success   w262:420+w392:420@180+w523:1100@360+t1047:900@360%50
  Achievement_Heavy_Fail      w196:420+w147:1000@260
  Acquire_Success             s1047:140+s1319:140@60+s1568:160@120+s2093:420@180
  Probacquire_Success         t784:130x2/110+t1175:520@230
  Probacquire_Fail            t587-294:520
  Raffle_Click                t1480:40
  Raffle_Unlock               n2000:50+S600-1800:360@40+t1760:300@380
  Raffle_Unlock_10            t698:90x10/80+S600-2400:480@820+t2349:420@1280
  Raffle_Trophy               t784:220+t988:220@130+t1175:800@260
  Raffle_TrophyMax            w523:300+w659:300@130+w784:300@260+w1047:1400~9@390+t2093:900@390%40
  Raffle_Renovate             n500-4000:380+t988:160@90
  Walkietalkie_Beginning      h3500:60+t1175:140@60
  Walkietalkie_Success        t1175:110+t1568:140@90+h3500:90@190
  Walkietalkie_Fail           t1175:110+t587:260@90+h3500:60@300
  Global_WinOut               t392:220+t523:220@130+t659:220@260+t1047:900@390
  GD_Succes1                  t523:700
  GD_Succes2                  t523:360+t659:800@220
  GD_Succes3                  t523:360+t659:360@220+w784:1200@440
  GD_Rank_Upgrade             t523:150x3/110+w784:1100@340+t1568:700@340%40
  Global_Fail                 w330:500+w262:500@300+w196:1300@600
  Global_Fail2                w262:500+w185:1400@300
  DT_Success                  t659:260+t880:260@160+t1319:800@320
  DT_Upgrade                  S440-1760:480+t1760:520@480
  DT_Degrade                  S1760-440:480+t220:620@480
UI_Emoji_
  Kiss       h2500:40+s900-1500:60@20
  FlyKiss    h2500:40+s900-1500:60@20+n800-3000:500@160
  SILLaugh   W420-330:110x5/150
  BadLaugh   W170-120:170x4/230
  Tired      n900-400:900+W240-150:800
  Cry        W700-480:420~7x2/520
  Shock      n700-2600:280+W500-900:200@40
  Awkward    t330:90x3/320
  Funny      S300-1200:180+S1200-300:180@190
  PK         t1900:400x2/450
  Vomiting   l700-200:600~13
  Heng       n500-300:260+W200-230:200
  Surrender  W500-420:200+W420-300:500@240
  Confuse    W260:260+W260-480:320@280
  Snore      l300:700~24+n1800-900:500@800
  Sigh       n1600-500:900
  Pig        W230:130~45x3/180
  Boom       l3000-100:700+s120-30:600
`;
