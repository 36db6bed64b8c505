/** One player as others may know him. */
import { GdCampaigncfg } from '../config/GdCampaigncfg';
import { GdStagecfg } from '../config/GdStagecfg';
import { regionalcfg } from '../config/regionalcfg';
import { equipDataModel } from '../equip/equipDataModel';
import { weaponIconIn } from '../equip/icons/placeIcon';
import { type Texts, touch } from '../framework/touch';
import { getStringByTag } from '../texts/stringGet';
import type { PlayerProfile } from './players';
import { showRanks } from './ranks';
import { goBackToOpener } from './wayBack';

export class FriendPeoplePanel extends touch {
  argsPanelData(profile: PlayerProfile): void {
    const { id, name, sex, city, stage_id } = profile;
    // A city of 0 is shown as entry 1 of regionalcfg. showArms and showRanks also change the icons
    // under their items while the texts are put together.
    this.show({
      demo13: { Label1: name, Label2: `id:${id}` },
      demo14: { Label1: sex, Label2: getStringByTag(regionalcfg[city || 1]?.describe) },
      demo15: progressInWords(stage_id),
      demo16: { Label1: this.showArms(profile) },
      demo17: { Label2: this.showRanks(profile) },
    });
  }

  back(): void {
    goBackToOpener(this);
  }

  private showArms({ equipData }: PlayerProfile): string {
    // Places count from 1 in the node names and in the placeholders num1 to num4, but from 0 in
    // equipData. A place without a known arm has its slot hidden and still gives an empty text, so
    // that each placeholder gets a value.
    const names = [1, 2, 3, 4].map((place) => {
      const { id = 0, score = 0 } = equipData[place - 1] ?? {};
      const arm = equipDataModel.getEquipMessageById(id);
      const slot = this.find(`demo16/WeaponIcon${place}`);
      this.reveal(slot, arm !== null);
      if (arm) weaponIconIn(slot)?.initSpecialData({ id, score, friendDisplay: true });
      return [`num${place}`, arm ? getStringByTag(arm.name) : ''];
    });
    return getStringByTag(1200027, Object.fromEntries(names));
  }

  private showRanks(profile: PlayerProfile): string {
    const item = this.find('demo17');
    // Where the panel has no demo17 item, title and tier are empty and the sentence is still
    // built.
    const { title = '', tier = '' } = item ? showRanks(this, item, profile) : {};
    return getStringByTag(1200028, { num1: title, num2: tier });
  }
}

/** A stage's id is its chapter's with two more digits, and a chapter's ends with its number. */
function progressInWords(stageId: number): Texts {
  // Someone without a stage is shown at chapter 1, stage 1, with no chapter name.
  if (stageId <= 0) return { Label2: '', Label3: getStringByTag(1500044, { num1: 1, num2: 1 }) };
  // For example, 10203 gives chapterId 102, shown as chapter 2, and stage 3. A remainder of 0 is
  // shown as stage 1. A chapter that the table lacks only leaves Label2 empty.
  const chapterId = Math.floor(stageId / 100);
  const chapter = GdCampaigncfg[chapterId];
  return {
    Label2: chapter
      ? getStringByTag(2800013, { num1: chapterId % 100, num2: getStringByTag(chapter.name) })
      : '',
    Label3: getStringByTag(2800014, {
      num1: stageId % 100 || 1,
      num2: getStringByTag(GdStagecfg[stageId]?.name),
    }),
  };
}
