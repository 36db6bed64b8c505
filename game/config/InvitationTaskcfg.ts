/** Rewards for invited players: five tiers on each of the days. */
import { InvitationTaskTimecfg } from './InvitationTaskTimecfg';
import { byId, type Triples, triples } from './rows';

export interface InvitationTaskRow extends Triples {
  id: number;
  /** The day it belongs to. */
  task_id: number;
  invitation_num: number;
}

const rewards = [
  '1:5x15 2:200018x2 1:1x5',
  '1:5x15 2:200018x3 1:1x5',
  '1:3x20000 2:200019x3 1:1x5',
  '1:3x20000 2:200019x3 1:1x5',
  '1:3x20000 2:200019x4 1:1x5',
].map((reward) => triples(reward));

export const InvitationTaskcfg: Record<number, InvitationTaskRow> = byId(
  Object.values(InvitationTaskTimecfg).flatMap((day) =>
    rewards.map((reward, tier) => ({
      id: 501 + (day.id - 101) * rewards.length + tier,
      task_id: day.id,
      invitation_num: tier + 1,
      ...reward,
    })),
  ),
);
