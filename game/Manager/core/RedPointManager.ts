/** Red dots: small marks on items behind which something waits, each with a note for those who can't see it. */
import { type Component, type Node, platform } from '../../../platform/platform';
import { getStringByTag } from '../../texts/stringGet';

declare module '../../../platform/platform' {
  interface NodeProperties {
    haveRedPoint?: boolean;
    /** What is said about the dot, before (1) or after (2) the item's own text. */
    TTSString?: string;
    TTSPlayType?: 1 | 2;
  }
}

const template = 'prefabs/ui/common/RedPoint';

/** The text tag of what is said while something of a kind waits. */
const notes = {
  WEAPON_EQUIP_LEVEL_UP: 2150031,
  NEW_MESSAGE: 2150043,
  ACHIEVEMENT_REWARD: 2128002,
  DAILYTASK_REWARD: 2128002,
  FRIEND_INVITE: 2150044,
};

type Kind = keyof typeof notes;
/** The base's dot tells of what waits behind it. */
export type RedPointKey = Kind | 'MAIN_WEAPON_PANEL_REDPOINT';

export class RedPointManager {
  private static instance: RedPointManager | undefined;
  private marked: { owner: string; key: RedPointKey; item: Node }[] = [];
  private readonly rules = new Map<Kind, () => boolean>();
  private readonly waiting: Partial<Record<RedPointKey, number>> = {};

  static getInstance(): RedPointManager {
    RedPointManager.instance ??= new RedPointManager();
    return RedPointManager.instance;
  }

  /** A feature says how to find out whether something of its own waits. */
  useRule(kind: Kind, isWaiting: () => boolean): void {
    this.rules.set(kind, isWaiting);
  }

  /** Loads the dot's picture before it is first needed. */
  _initRedPointPrefab(): void {
    platform.assets.prefab(template);
  }

  /** Keeps a mark on this item up to date; an owner has one item of each kind. */
  initRedPointListener(owner: Component, key: RedPointKey, item: Node): void {
    const { name } = owner;
    this.marked = this.marked.filter((mark) => mark.owner !== name || mark.key !== key);
    this.marked.push({ owner: name, key, item });
    this.updateAllRedPoint();
  }

  _unregistRedPoint(owner: Component): void {
    this.marked = this.marked.filter((mark) => mark.owner !== owner.name);
  }

  /** For whoever has changed something that a dot tells of. */
  updateRedPointByEvent(_key: RedPointKey): void {
    this.updateAllRedPoint();
  }

  updateAllRedPoint(): void {
    const { waiting } = this;
    for (const [kind, isWaiting] of this.rules) waiting[kind] = isWaiting() ? notes[kind] : 0;
    waiting.MAIN_WEAPON_PANEL_REDPOINT = waiting.WEAPON_EQUIP_LEVEL_UP || waiting.DAILYTASK_REWARD;
    // An item may stand for several kinds: the first that waits is told.
    const told = new Map<Node, number>();
    for (const { key, item } of this.marked) told.set(item, told.get(item) || waiting[key] || 0);
    for (const [item, note] of told) {
      if (item.isValid) this.refreshRedPoint(item, note > 0, getStringByTag(note));
    }
  }

  /** What the last update has found; false before the first. */
  getRedPointIsShowByTag(key: RedPointKey): boolean {
    return Boolean(this.waiting[key]);
  }

  /** Marks an item once: the note can be heard at once, the dot is seen as soon as its picture is there. */
  refreshRedPoint(item: Node, shown: boolean, note = '', place: 1 | 2 = 2): void {
    item.haveRedPoint = shown;
    item.TTSString = note;
    item.TTSPlayType = place;
    drawDot(item);
  }
}

async function drawDot(item: Node): Promise<void> {
  const prefab = await platform.assets.prefab(template);
  if (!item.isValid) return;
  let dot = item.find('redPoint');
  if (!dot && item.haveRedPoint && prefab) {
    dot = prefab.create();
    dot.name = 'redPoint';
    dot.x = item.width / 2 - 5;
    dot.y = item.height / 2 - 5;
    item.add(dot);
  }
  if (dot) dot.active = item.haveRedPoint ?? false;
}
