/** The regions that a player can belong to, by the id that the server knows them by. */
import { byId, wordsOf } from './rows';

export interface RegionRow {
  id: number;
  /** The two-letter country code. */
  des: string;
  /** The text tag of its name. */
  describe: number;
}

/** In the order of their ids, which begin with 1. */
const codes = `
CN AL DZ AF AR AE OM AZ EG ET IE EE AD AO AG AT AU BB PG BS PK PY PS BH PA BR BY BG MK BJ
BE IS BA PL BO BZ BW BT BF BI KP GQ DK DE TL TG DO DM RU EC ER FR VA PH FJ FI CV GM CG CD
CO CR GD GE CU GY KZ HT KR NL ME HN KI DJ KG GN GW CA GH GA KH CZ ZW CM QA KM CI KW HR KE
CK LV LS LA LB LT LR LY LI LU RW RO MG MV MT MW MY ML MH MU MR US MN BD PE FM MM MD MA MC
MZ MX NA ZA SS NR NI NP NE NG NU NO PW PT JP SE CH SV WS RS SL SN CY SC SA ST KN LC SM VC
LK SK SI SZ SD SR SB SO TJ TH TZ TO TT TN TV TR TM VU GT VE BN UG UA UY UZ ES GR SG NZ HU
SY JM AM YE IQ IR IL IT IN ID GB JO VN ZM TD CL CF
`;

export const regionalcfg: Record<number, RegionRow> = byId(
  wordsOf(codes).map((des, place) => {
    const id = place + 1;
    return { id, des, describe: id === 1 ? 1000231 : 1000002 + id };
  }),
);
