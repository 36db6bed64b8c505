/** Shots, reloads, and what else the player uses. How to read a recipe stands in recipes.ts. */
export const weapons = `
KQ_Gun_(TPP_)?
  Distance_Far_*            l5000-120:420%180+s95-38:260%60+h2500:20%80
  Distance_Mid_*            l6000-300:190%180+s170-60:110%60+h3500:14%80
  Distance_Close_*          l8000-1200:75%200+s420-160:60%50
  Anniversary80_*           l1400-150:220+t1568:120@30+t2093:160@90
  Update_(Close|Far)_2510   W1900-180:160+l900-100:200
  Update_Mid_2511Christmas  n1500-500:110+h6500:30x4/55
  Update_Close_2511Snowman  n900:40x3/28+s260-620:130
  Update_Victory_*          t523:110+t659:110@110+t784:110@220+t1047:420@330
  (amsr_)?reload*           n2500:30+n900-1600:140@230+s190:60@620+n3200:35@620
  (amsr_)?change*           n700-1700:170+n3600:25@210+s260:50@210
  (asmr_)?Fire_Dry          n4200:14+n2600:16@38
  Harm_Low                  S500-100:180+l260:70
KQ_Property_
  (asmr_)?Grenade_Use        t2800:40+n600-1500:260@60
  Grenade_Boom               l1200-50:900+s75-28:700
  (asmr_)?FPV_Use            W180-420:700~40
  FPV_Boom                   W600-250:300+l1800-60:800@280
  ScanFPV_Takeoff            W140-520:900~33
  ScanFPV_Land               W520-130:900~33+l300:80@880
  (asmr_)?MedicalKit_[uU]se  n2200:220x2/300+t660:60@620
  MedicalKit_recover         s392:500+s494:500@160+s587:700@320
  (asmr_)?Needle_[uU]se      h5000:140+t1900:25@170
  Needle_recover             s60:90x4/190+s500-1000:500@200
  HealthPoints               s300-900:240+s900:160@240
`;
