/** What battles read of the player's training. */
import { trainersDataModel } from './trainersDataModel';
import { trainersHandler } from './trainersHandler';
import { AGILITY, FOCUS, type KindIndex, STRENGTH } from './trainingKinds';

interface TrainingBonuses {
  /** Milliseconds off a change of weapons, a reload, and a change of lanes. */
  change: number;
  reload: number;
  lane: number;
  /** Added to the speed in the field. */
  speed: number;
}

export function trainingBonuses(): TrainingBonuses {
  const of = (kind: KindIndex) => trainersDataModel.getTrainAttribute(kind, trainedLevel(kind)).Attribute;
  const [speed, lane] = of(FOCUS);
  return { change: of(STRENGTH)[0], reload: of(AGILITY)[0], lane, speed };
}

/** 0 without a training; the sounds of changes, reloads and steps go by it. */
export function trainedLevel(kind: KindIndex): number {
  return trainersHandler.trainingOf(kind).trainLevel;
}
