/** The trainings that make the player stronger. He never asks how they stand: the server tells it. */
import { TrainingAdvancedcfg } from '../config/TrainingAdvancedcfg';
import { heartbeatHandler } from '../net/heartbeatHandler';
import { receive, request } from '../net/messages';
import {
  C2S_TRAINING_ACCELERATE_REQUEST,
  C2S_TRAINING_ADVANCE_UPGRADE_REQUEST,
  C2S_TRAINING_BEGIN_REQUEST,
  S2C_TRAINING_ADVANCE_INFO_RESPONSE,
  S2C_TRAINING_ADVANCE_LIST_RESPONSE,
  S2C_TRAINING_INFO_RESPONSE,
  S2C_TRAINING_LIST_RESPONSE,
  S2C_TRAINING_PROGRESS_INFO_RESPONSE,
} from '../proto/MessageTraining_pb';
import { type KindIndex, type TrainingType, typeOf } from './trainingKinds';

interface Training {
  trainType: number;
  /** What all trainings of this kind have added up to. */
  trainValue: number;
  trainLevel: number;
}

/** The training that runs. */
interface TrainingProgress {
  isTraining: number;
  /** -1 when none runs. */
  type: number;
  /** In seconds of the server's clock. */
  endTime: number;
}

interface Track {
  id: number;
  trainLevel: number;
}

export const trainersHandler = {
  /** All three are empty until the server has told of them. */
  trainData: [] as Training[],
  progressTrainData: {} as Partial<TrainingProgress>,
  trainAdvanceData: [] as Track[],

  registAll(): void {
    receive(S2C_TRAINING_LIST_RESPONSE, ({ topic }) => {
      trainersHandler.trainData = topic.map(recordOf).sort((one, other) => one.trainType - other.trainType);
      return trainersHandler.trainData;
    });
    receive(S2C_TRAINING_PROGRESS_INFO_RESPONSE, ({ istraining, type, endtime }) => {
      trainersHandler.progressTrainData = { isTraining: istraining, type, endTime: endtime };
      return trainersHandler.progressTrainData;
    });
    receive(S2C_TRAINING_INFO_RESPONSE, (training) => {
      const known = trainersHandler.trainData.find(({ trainType }) => trainType === training.type);
      if (known) Object.assign(known, recordOf(training));
      return trainersHandler.trainData;
    });
    receive(S2C_TRAINING_ADVANCE_LIST_RESPONSE, ({ list }) => {
      trainersHandler.trainAdvanceData = [];
      return raiseTracks(list);
    });
    receive(S2C_TRAINING_ADVANCE_INFO_RESPONSE, (track) => raiseTracks([track]));
  },

  /** A kind of which the server has said nothing is untrained. */
  trainingOf(kind: KindIndex): Training {
    const trainType = typeOf(kind);
    const known = trainersHandler.trainData.find((training) => training.trainType === trainType);
    return known ?? { trainType, trainValue: 0, trainLevel: 0 };
  },

  trackLevel(id: number): number {
    return trainersHandler.trainAdvanceData.find((track) => track.id === id)?.trainLevel ?? 1;
  },

  /** A training ends by the clock, also before the server says so. */
  running(): { type: number; secondsLeft: number } | null {
    const { isTraining, type = -1, endTime = 0 } = trainersHandler.progressTrainData;
    const secondsLeft = endTime - heartbeatHandler._stime;
    return isTraining && secondsLeft > 0 ? { type, secondsLeft } : null;
  },

  C2S_TRAINING_BEGIN_REQUEST(type: TrainingType): void {
    request(C2S_TRAINING_BEGIN_REQUEST, { type });
  },

  /** Finishes the running training for diamonds. */
  C2S_TRAINING_ACCELERATE_REQUEST(type: TrainingType): void {
    request(C2S_TRAINING_ACCELERATE_REQUEST, { type });
  },

  /** The level is the one to rise from. */
  C2S_TRAINING_ADVANCE_UPGRADE_REQUEST(tid: number, level: number): void {
    request(C2S_TRAINING_ADVANCE_UPGRADE_REQUEST, { tid, level });
  },
};

function recordOf({ type, value, level }: S2C_TRAINING_INFO_RESPONSE): Training {
  return { trainType: type, trainValue: value, trainLevel: level };
}

function raiseTracks(news: S2C_TRAINING_ADVANCE_INFO_RESPONSE[]): Track[] {
  const levels = new Map(news.map(({ tid, level }) => [tid, level]));
  trainersHandler.trainAdvanceData = Object.values(TrainingAdvancedcfg).map(({ id }) => ({
    id,
    trainLevel: levels.get(id) ?? trainersHandler.trackLevel(id),
  }));
  return trainersHandler.trainAdvanceData;
}
