import { QuickZone } from './battleZone';

/** The hand that fights. */
export class RightWarPVPActionPanel extends QuickZone {}
