import { PeopleSkinPanel } from './PeopleSkinPanel';

/** What can be done with the chosen uniform. */
export class PeopleSkinOperationPanel extends PeopleSkinPanel {}
