/** One basic training: how far it is, what it brings, and the way to start it or to finish it at once. */
import { Sprite } from '../../platform/platform';
import { nameAfterCount } from '../bag/amounts';
import { itemDataModel } from '../bag/itemDataModel';
import { hour, minute } from '../config/numbers';
import { Ladder } from '../config/TaskAchievecfg';
import { Trainingcfg } from '../config/Trainingcfg';
import { taskDataModel } from '../dailyTask/taskDataModel';
import { tooTired } from '../energy/tooTired';
import { touch } from '../framework/touch';
import * as commonUtils from '../Manager/core/commonUtils';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { afterNumber, timesAdded, withUnit } from '../texts/joining';
import { getStringByTag } from '../texts/stringGet';
import { trainersDataModel } from './trainersDataModel';
import { trainersHandler } from './trainersHandler';
import { FOCUS, type KindIndex, typeOf } from './trainingKinds';
import { type ListPlace, trainingPicture } from './trainingsPanel';

/**
 * Shows one kind of training and offers either to start it or to pay for its end. The kind and the
 * list place come in through argsPanelData; levels and the clock are read anew from
 * trainersHandler, prices and texts from trainersDataModel. News of values redraws the whole
 * through setPanel, while progress news and the passing seconds touch only the lower two parts
 * through updatePanelPerScend. What those parts show hangs on secondsLeft, which is 0 while
 * another kind is training.
 */
export class TrainingPanel extends touch {
  protected override isCostly = true;
  private kind: KindIndex = 0;
  private place: ListPlace = {};

  argsPanelData({ type, ...place }: { type: KindIndex } & ListPlace): void {
    this.kind = type;
    this.place = place;
    this.hear(S2CMsgDefine.S2C_TRAINING_LIST_RESPONSE, this.setPanel);
    this.hear(S2CMsgDefine.S2C_TRAINING_INFO_RESPONSE, this.setPanel);
    this.hear(S2CMsgDefine.S2C_TRAINING_PROGRESS_INFO_RESPONSE, this.updatePanelPerScend);
    this.hearOwnAnswer(
      S2CMsgDefine.S2C_TRAINING_PROGRESS_INFO_RESPONSE,
      () => this.tell(2030018),
      () => this.secondsLeft > 0,
    );
    // secondsLeft is reckoned from the server's clock at each call, so this redraw also brings the
    // offer back when the time runs out before any message says so.
    this.everySecond(this.updatePanelPerScend);
    this.setPanel();
    this.show();
  }

  actions = {
    // running() tells of any kind, so a training of another kind also leads to the first branch,
    // and no second one can be started from here.
    demo16: () => (trainersHandler.running() ? this.handleTrainingInProgress() : this.handleStartTraining()),
  };

  back(): void {
    this.go('trainingBase/TrainingBaseMainPanel', this.place);
  }

  private handleTrainingInProgress(): void {
    const { kind, secondsLeft, place } = this;
    const costDiamond = trainersDataModel.trans2CostItemByLeftTime(kind, secondsLeft);
    // 0 means here that another kind is running or that the time has just run out; only the kind
    // on show can be finished early.
    if (secondsLeft > 0) this.go('common/ConfirmPanel2', { trainType: kind, costDiamond, ...place });
    else this.tell(2030019);
  }

  private handleStartTraining(): void {
    // Checked before the server is asked: first the energy, then whether the kind is full, so a
    // tired player is told only of the energy.
    if (itemDataModel.userEnergy < trainersDataModel.getTrainCostItemNum(this.kind)[0]) this.tell(tooTired());
    else if (this.isFull) this.tell(2030041);
    else this.askServer(() => this.begin());
  }

  private begin(): void {
    trainersHandler.C2S_TRAINING_BEGIN_REQUEST(typeOf(this.kind));
    // Counted right after the request is made; the server's answer is not waited for.
    taskDataModel.feedLadder(Ladder.trainings, 1);
  }

  private setPanel(): void {
    const { kind } = this;
    const { trainLevel: level, trainValue: value } = trainersHandler.trainingOf(kind);
    // The level is clamped to the table, so level 0 already has level 1's mark to reach.
    const mark = trainersDataModel.getUpdateLevelExp(kind, level);
    const { name, icon } = Trainingcfg[typeOf(kind)];
    const worth = trainersDataModel.getTrainValueReduce(kind);
    const isFelt = kind <= FOCUS;
    const status = this.isFull
      ? getStringByTag(isFelt ? 2030014 : 2030063, { num1: level, num2: value, num3: worth })
      : getStringByTag(isFelt ? 2030013 : 2030062, {
          num1: level,
          num2: value,
          num3: mark - value,
          num4: worth,
        });
    const bar = this.find('demo13/jingyantiaojindu')?.component(Sprite);
    // Both numbers count from the very first training, so 150 of 200 fills 0.75, and a next level
    // with mark 400 begins at 200 / 400, half full.
    if (bar) bar.fill = value / mark;
    this.paint('demo13/tineng', trainingPicture(`${icon}icon`));
    this.write('demo13', {
      name,
      show1: getStringByTag(2030030, { num1: level }),
      show2: `${value}/${mark}`,
      show3: isFelt ? getStringByTag(2030034, { num1: worth }) : '',
      Label1: status,
    });
    // At the top level both labels read alike, since a level past the last is read as the last.
    this.write('demo14', {
      Label2: trainersDataModel.getCurLevelAttributeText(kind, level),
      Label4: trainersDataModel.getCurLevelAttributeText(kind, level + 1),
    });
    this.updatePanelPerScend();
  }

  private updatePanelPerScend(): void {
    const { secondsLeft } = this;
    const isRunning = secondsLeft > 0;
    this.reveal('demo15/offer', !isRunning);
    this.reveal('demo15/countdown', isRunning);
    this.reveal('demo16/price', isRunning);
    this.reveal('demo16/kaishi', !isRunning);
    this.reveal('demo16/jiasu', isRunning);
    if (isRunning) this.showCountdown(secondsLeft);
    else this.showOffer();
  }

  private showOffer(): void {
    const { kind } = this;
    const [[type], [id]] = [
      trainersDataModel.getTrainCostItemType(kind),
      trainersDataModel.getTrainCostItemId(kind),
    ];
    const num1 = trainersDataModel.getTrainProficiency(kind);
    const num2 = transTime(trainersDataModel.getTrainTimeSecond(kind));
    const [num4] = trainersDataModel.getTrainCostItemNum(kind);
    const num3 = nameAfterCount({ type, id, count: num4 });
    this.write('demo15', {
      'offer/show1': withUnit(num1, 2030037),
      'offer/show2': num2,
      'offer/price': `${num4} ${num3}`,
      Label: getStringByTag(2030016, { num1, num2, num3, num4 }),
    });
    this.write('demo16', { Label: 2030017, Label2: '' });
  }

  private showCountdown(seconds: number): void {
    // Blocks that have begun count whole: at a price of 2 for ten minutes, 601 seconds cost 2 * 2
    // = 4, and 600 seconds cost 2.
    const num1 = trainersDataModel.trans2CostItemByLeftTime(this.kind, seconds);
    const num2 = afterNumber(num1, trainersDataModel.getAccelerateItemId(this.kind)[0]);
    this.write('demo15', {
      'countdown/show4': commonUtils.formatTimeToHHMMSS(seconds),
      Label: getStringByTag(2030042, { num1: commonUtils.leftTimeFormatCurTime(seconds) }),
    });
    const price = getStringByTag(2030021, { num1, num2 });
    this.write('demo16', { Label: 2030040, Label2: price, price });
  }

  /** 0 unless this very kind is being trained. */
  private get secondsLeft(): number {
    const running = trainersHandler.running();
    return running?.type === typeOf(this.kind) ? running.secondsLeft : 0;
  }

  private get isFull(): boolean {
    return trainersDataModel.isOverExpMax(this.kind, trainersHandler.trainingOf(this.kind).trainValue);
  }
}

/** Hours and minutes, each where there are any. */
function transTime(seconds: number): string {
  // 5400 seconds give 1 hour and 1800 / 60 = 30 minutes; a bare 3600 leaves 0 minutes, whose part
  // becomes empty.
  const [hours, minutes] = [Math.floor(seconds / hour), Math.round((seconds % hour) / minute)];
  const part = (tag: number, num1: number) => (num1 > 0 ? getStringByTag(tag, { num1 }) : '');
  return timesAdded(part(1400003, hours), part(1400004, minutes));
}
