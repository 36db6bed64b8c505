/** The room of a raid party. Nobody starts the battle: the server does, when the party is full or its time is up. */
import { TeamRoom } from '../lobby/team/teamRoom';
import { globalData } from '../Manager/core/globalData';
import { secondsToHear } from '../Manager/core/speech/speech';
import { getStringByTag } from '../texts/stringGet';
import { raidTeam } from './raidTeam';

const spokenEvery = 5;

export class TeamRaidMatchingTeamPanel extends TeamRoom {
  protected readonly mode = raidTeam;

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
    // It never cuts what the player is hearing, such as who has left.
    if (globalData.GlobalDataTime % spokenEvery === 0 && secondsToHear() === 0) this.say(countdownText());
  }
}

function countdownText(): string {
  return getStringByTag(2070040) + globalData.GlobalDataTime;
}
