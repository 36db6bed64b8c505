/** Raising an arm or one of its parts by a level: what it does now and then, what that costs, and the request. */
import type { Node } from '../../platform/platform';
import { heldOf, nameAndCount, nameOf } from '../bag/amounts';
import { amountsOf } from '../config/rows';
import { showPrice } from '../framework/icons/showPrice';
import { touch } from '../framework/touch';
import { AudioManager } from '../Manager/core/AudioManager';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getStringByTag } from '../texts/stringGet';
import type { Equip, LevelRow } from './arms';
import { getNextDetalStringByData } from './armTexts';
import { equipDataModel } from './equipDataModel';

/** What is raised, as it stands just now. */
export interface Rising {
  row: LevelRow | null;
  /** None at the top. */
  next: LevelRow | null;
  /** The level that the arm must have for it. */
  armLevel: number;
  /** The text tag for whoever tries at the top. */
  atTop: number;
  describe(level: LevelRow | null): string;
  /** The words around what the next level changes. */
  preview(changes: string): string;
  draw(place: Node | null): void;
  request(): void;
}

const [successCue, failureCue] = [200010, 200011];

export abstract class LevelUpPanel extends touch {
  protected override isCostly = true;
  protected arm!: Equip;
  private shown!: Rising;

  protected abstract risingOf(arm: Equip): Rising;

  protected open(arm: Equip): void {
    this.arm = arm;
    this.hear(S2CMsgDefine.S2C_ARMS_RESPONSE, this.armChanged);
    this.hear(S2CMsgDefine.S2C_NUMBER_CHANGE_RESPONSE, this.redraw);
    this.redraw();
    this.show();
  }

  back(): void {
    this.go('equip/EquipDetailPanel', this.arm);
  }

  protected levelUp(): void {
    const { row, next, armLevel, atTop, request } = this.shown;
    if (!row || !next) this.tell(atTop);
    else if (armLevel > this.arm.level) this.tell(2100018, { num1: armLevel });
    else if (lacking(row) === '') this.askServer(request);
    else {
      this.tell(getStringByTag(900060) + lacking(row));
      AudioManager.getInstance().playCue(failureCue);
    }
  }

  protected redraw(): void {
    this.arm = equipDataModel.getEquipInfoById(this.arm.id) ?? this.arm;
    this.shown = this.risingOf(this.arm);
    const { row, next, armLevel, describe, preview, draw } = this.shown;
    const price = showPrice(this.find('levelNeed/itembg'), row && next ? amountsOf(row) : []);
    const demand = armLevel > this.arm.level ? `\n${getStringByTag(2100018, { num1: armLevel })}` : '';
    draw(this.find('weaponMessage/icon'));
    this.reveal('weaponMessage/jiantou', next !== null);
    this.write('weaponMessage', {
      show1: getStringByTag(row?.name),
      string2: describe(row),
      string3: next ? 2030036 : '',
      string4: next ? describe(next) : '',
      Label: next ? preview(getNextDetalStringByData(row, next)) : describe(row),
    });
    this.write('levelNeed', {
      Label: next ? getStringByTag(2100013, { num1: '' }) + demand : 2100020,
      Label1: ['', ...price, ''].join(','),
      price: price.join('\n'),
    });
  }

  private armChanged(): void {
    const { row: before, next } = this.shown;
    this.redraw();
    if (!before || this.shown.row !== next) return;
    const paid = amountsOf(before).map(nameAndCount);
    this.tell(2100019, { num1: getNextDetalStringByData(before, next), num2: paid.join(', ') });
    AudioManager.getInstance().playCue(successCue);
  }
}

/** What the player still lacks for the next level; empty when he can pay. */
function lacking(row: LevelRow): string {
  const lines = amountsOf(row).map((price) => {
    const num2 = price.count - heldOf(price).count;
    return num2 > 0 ? `${getStringByTag(2100017, { num1: nameOf(price), num2 })},` : '';
  });
  return lines.join('');
}
