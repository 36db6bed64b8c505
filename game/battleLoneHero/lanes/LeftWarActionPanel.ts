import { QuickZone } from '../../battle/input/battleZone';

/** The hand that changes lanes. */
export class LeftWarActionPanel extends QuickZone {}
