/** What can be done with the chosen uniform. */
import { PeopleSkinPanel } from './PeopleSkinPanel';

export class PeopleSkinOperationPanel extends PeopleSkinPanel {}
