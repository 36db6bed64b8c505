/** One advanced track: this level and the next, the price, and the upgrade. */
import { canPay } from '../bag/amounts';
import { clamp } from '../config/numbers';
import { amountsOf, levelKey } from '../config/rows';
import { TrainingAdvancedcfg } from '../config/TrainingAdvancedcfg';
import { type TrackLevelRow, TrainingAdvancedLevelcfg } from '../config/TrainingAdvancedLevelcfg';
import { showPrice } from '../framework/icons/showPrice';
import { touch } from '../framework/touch';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import { trainersHandler } from './trainersHandler';
import { type ListPlace, trainingPicture } from './trainingsPanel';

/** Text tags, by the numbers that the table has for battles and for what a track raises. */
const battles = [0, 1100013, 1100014, 1100015, 1100016];
/**
 * The table counts from 1, so place 0 is only a filler, and its tag 0 gives the empty text. A type
 * of 2 reads 2110003.
 */
const attributes = [0, 2110002, 2110003, 2110007, 2110008, 2110009, 2110010];
const topLevel = 100;

export class TrainingBaseLvPanel extends touch {
  private trainId = 0;
  private place: ListPlace = {};
  /**
   * The row on the screen, replaced by each `initPanel`. The upgrade takes its price and level
   * from here, so the player pays for what he was told.
   */
  private shown!: TrackLevelRow;

  /**
   * All arguments but the id are the place in the list, kept untouched for `back`.
   */
  argsPanelData({ id, ...place }: { id: number } & ListPlace): void {
    this.trainId = id;
    this.place = place;
    this.hear(S2CMsgDefine.S2C_TRAINING_ADVANCE_LIST_RESPONSE, this.initPanel);
    this.hear(S2CMsgDefine.S2C_TRAINING_ADVANCE_INFO_RESPONSE, this.levelChanged);
    this.hear(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, this.initPanel);
    this.initPanel();
    this.show();
  }

  actions = {
    levelup: () => {
      const { shown } = this;
      // The last level is ruled out first, so that nobody is told of a lack of goods for a level
      // that doesn't exist. The request carries the present level, not the wanted one.
      if (!shown.next) this.tell(2100020);
      else if (!amountsOf(shown).every(canPay)) this.tell(900060);
      else this.askServer(() => trainersHandler.C2S_TRAINING_ADVANCE_UPGRADE_REQUEST(shown.train, shown.lv));
    },
  };

  back(): void {
    this.go('trainingBase/TrainingBaseMain1Panel', this.place);
  }

  private levelChanged(): void {
    // Must be read before `initPanel` replaces the row. Going from 4 to 5 is announced; an answer
    // that leaves the level at 4 only repaints.
    const before = this.shown.lv;
    this.initPanel();
    if (this.shown.lv > before) this.tell(2800008);
  }

  private initPanel(): void {
    const { id, name, icon } = TrainingAdvancedcfg[this.trainId];
    // The table is read from level 1 to 100, so a track at level 0 is shown with the row of level
    // 1.
    const level = clamp(trainersHandler.trackLevel(id), 1, topLevel);
    const row = TrainingAdvancedLevelcfg[levelKey(id, level)];
    // Without a next level the row stands in for its own successor, and both descriptions read the
    // same.
    const [now, next] = [row, TrainingAdvancedLevelcfg[row.next ?? row.id]].map(getLevelInfoString);
    const price = showPrice(this.find('levelNeed/itembg'), amountsOf(row));
    this.shown = row;
    this.paint('weaponMessage/icon', trainingPicture(`${icon}icon`));
    this.write('weaponMessage', {
      show1: name,
      string2: now,
      string4: next,
      Label: `${getStringByTag(name)},${getStringByTag(2030035)}${now}${getStringByTag(2030036)}${next}`,
    });
    // The empty last part ends the spoken list with a comma: two prices become "a,b,".
    this.write('levelNeed', { Label: 2030071, Label1: [...price, ''].join(','), price: price.join('\n') });
  }
}

/**
 * The three columns run in parallel: place 0 of each makes the first line. Battle 2, type 1 and
 * value 5 give the texts 1100014 and 2110002, then 5.
 */
function getLevelInfoString({ battle_id, type, value }: TrackLevelRow): string {
  const line = (place: number) =>
    getStringByTag(battles[battle_id[place]]) + getStringByTag(attributes[type[place]]);
  return value.map((amount, place) => `${line(place)}${amount}\n`).join('');
}
