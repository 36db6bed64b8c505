import { S2C_PVE_BATTLE_INFO_PACK_RESPONSE } from '../../../game/proto/MessagePve_pb';

type Pack = S2C_PVE_BATTLE_INFO_PACK_RESPONSE;
type List = Exclude<keyof Pack, 'Stime' | 'Frame' | 'Sum'>;
type Stamp = Pick<Pack, 'Stime' | 'Frame'>;

/** What has happened in a battle and hasn't been sent yet. */
export class News {
  private records: [List, object][] = [];

  get isEmpty(): boolean {
    return this.records.length === 0;
  }

  add<Name extends List>(list: Name, record: Partial<Pack[Name][number]> = {}): void {
    this.records.push([list, record]);
  }

  /** All of it as one pack; after that it is no news any more. */
  take(stamp: Stamp): Pack {
    const lists: Partial<Record<List, object[]>> = {};
    for (const [name, record] of this.records) {
      const list = lists[name] ?? [];
      lists[name] = [...list, { ...stamp, Index: list.length + 1, ...record }];
    }
    const Sum = this.records.splice(0).length;
    return S2C_PVE_BATTLE_INFO_PACK_RESPONSE.create({ ...stamp, Sum, ...lists });
  }
}
