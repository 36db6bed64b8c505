/** The training base. */
import { range } from '../../game/config/rows';
import {
  S2C_TRAINING_ADVANCE_LIST_RESPONSE,
  S2C_TRAINING_LIST_RESPONSE,
  S2C_TRAINING_PROGRESS_INFO_RESPONSE,
} from '../../game/proto/MessageTraining_pb';
import type { Feature } from '../feature';

export const training: Feature = {
  entry(player) {
    const topic = range(1, 8).map((type) => ({ type, level: 1, value: type === 1 ? 50 : 0 }));
    player.send(S2C_TRAINING_LIST_RESPONSE, { topic });
    // The client takes any other type for a training that runs.
    player.send(S2C_TRAINING_PROGRESS_INFO_RESPONSE, { istraining: 0, type: -1 });
    player.send(S2C_TRAINING_ADVANCE_LIST_RESPONSE, { list: range(1, 2).map((tid) => ({ tid, level: 1 })) });
  },
};
