/** The room of a raid party. Nobody starts the battle: the server does, when the party is full or its time is up. */
import { TeamRoom } from '../lobby/team/teamRoom';
import { globalData } from '../Manager/core/globalData';
import { justSaid, secondsToHear } from '../Manager/core/speech/speech';
import { getStringByTag } from '../texts/stringGet';
import { raidTeam } from './raidTeam';

const spokenEvery = 5;

export class TeamRaidMatchingTeamPanel extends TeamRoom {
  protected readonly mode = raidTeam;
  /** The seconds are to be told as soon as nothing else is being said. */
  private isCountDue = false;

  actions = this.commonActions;

  protected openOwnItems() {
    this.everySecond(this.countDown);
    return { demo19: countdownText() };
  }

  private countDown(): void {
    if (globalData.GlobalDataTime <= 0) {
      this.refresh({ demo19: null });
      return;
    }
    globalData.GlobalDataTime -= 1;
    this.write('demo19', countdownText());
    this.tellCount();
  }

  private tellCount(): void {
    const toHear = secondsToHear();
    if (globalData.GlobalDataTime % spokenEvery === 0) this.isCountDue = true;
    // Whoever is hearing them, be it on their own item, needs them no second time.
    if (toHear > 0 && justSaid().text.includes(getStringByTag(2070040))) this.isCountDue = false;
    // They never cut what he is hearing, such as who has left. But they come in the second that he has to understand
    // it: whoever looks around leaves no longer pause.
    if (!this.isCountDue || toHear > 1) return;
    this.isCountDue = false;
    this.say(countdownText());
  }
}

function countdownText(): string {
  return getStringByTag(2070040) + globalData.GlobalDataTime;
}
