import { QuickZone } from '../../battle/input/battleZone';

/** The hand that fights. */
export class RightWarActionPanel extends QuickZone {}
