/** What can be used up in a battle. */
import { byId, range } from './rows';

export const ConsumingPropscfg = byId(
  [...range(10001, 10005), 20001, 20002].map((id) => ({
    id,
    type: id < 20000 ? 1 : 2,
    name: id,
    backpack: 1,
    cd: 300,
    icon: 0,
    skillid: 0,
  })),
);
