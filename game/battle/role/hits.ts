/** The server tells an own attack back; this client then says whom it has reached. */
import type { Node } from '../../../platform/platform';
import { WEAPONTYEP } from '../../equip/equipDataModel';
import { gameLog } from '../../Manager/core/log';
import { skillCues } from '../cues';
import { distanceBetween } from '../field/geometry';
import { type Attack, aimedAt, type Weapon } from '../records';
import type { Fighter, Target } from './fighter';

/** Which skill a shot had, and the how-manieth it has hit, from 1. */
interface Shot {
  skillId: number;
  attackIndex: number;
}

export class Hits {
  constructor(private readonly fighter: Fighter) {}

  userAttackConfirm(echo: Attack): void {
    // Only 0 is dropped here. The ids -1 for healing and -2 for navigation pass as a monster's,
    // and resolve and confirm carry them on.
    if (echo.monsterId !== aimedAt.nothing) this.resolve(echo, { kind: 'monster', id: echo.monsterId });
  }

  userAttackOtherConfirm(echo: Attack): void {
    this.resolve(echo, { kind: 'player', id: echo.otherPlayerID });
  }

  private resolve({ weaponId, skillId }: Attack, target: Target): void {
    const { loadout, items } = this.fighter;
    const weapon = loadout.find(weaponId);
    // An unknown weapon ends here: nothing is confirmed and nothing spent.
    if (!weapon) gameLog(`An attack with ${weaponId}, which the player has never held`);
    else if (weapon.message.type === WEAPONTYEP.THROW) {
      if (target.id === aimedAt.navigation) {
        this.confirm(weapon, target, 0);
        items.startRun(weapon);
      } else this.checkEnemyUnderAoe(weapon, target);
      // Both ways of throwing use the item up, even when the target has gone and the blast
      // confirms nobody.
      items.spend(weapon);
    } else if (weapon.message.type === WEAPONTYEP.MEDICAL) this.confirm(weapon, target, 0);
    else this.shot(weapon, target, skillId);
  }

  private shot(gun: Weapon, locked: Target, skillId: number): void {
    const { role, skillScript } = this.fighter;
    const targets = skillScript.targetsOf(skillId, gun, locked);
    if (!targets) {
      gameLog(`There is no weapon skill ${skillId}`);
      return;
    }
    // The first place belongs to the locked target and may be empty, yet it still counts:
    // [undefined, a, b] sends a as attackIndex 2 and b as 3.
    for (const [place, target] of targets.entries()) {
      if (!target) continue;
      // The server knows better, and is told the health with which the monster came.
      const monsterHp = role.monsterById(target.id)?.monsterInfo?.hp ?? 1;
      // monsterHp goes out only with a monster; confirm leaves it off for a player.
      this.confirm(gun, target, monsterHp, { skillId, attackIndex: place + 1 });
    }
    // Once for each shot, however many it hit, even none.
    role.audioScript.playPlayerSKillAudio(skillCues[skillId]);
  }

  /** Walls don't shield from the blast. A grenade whose target has gone hits nobody. */
  private checkEnemyUnderAoe(grenade: Weapon, { kind, id }: Target): void {
    const { roster, mapScript } = this.fighter.role;
    const monster = kind === 'monster' ? roster.monsters.get(id) : undefined;
    const player = kind === 'player' ? roster.others.get(id) : undefined;
    const centre = (monster ?? player)?.node;
    if (!centre) return;
    monster?.enemyUnderAoeAttack(grenade);
    player?.playerUnderAoeAttack(grenade);
    // The edge counts as hit. A grenade without throw_distance has reach 0, which still takes in
    // the target itself, at distance 0 from itself.
    const isHit = (node: Node) => distanceBetween(node, centre) <= (grenade.info.throw_distance ?? 0);
    for (const [id, { node }] of roster.monsters.all()) {
      if (isHit(node)) this.confirm(grenade, { kind: 'monster', id }, node.monsterHp ?? 0);
    }
    // Without canUserPVP the loop gets an empty list, so no player is confirmed, even if one was
    // the target.
    for (const [id, { node }] of mapScript.canUserPVP ? roster.others.all() : []) {
      if (isHit(node)) this.confirm(grenade, { kind: 'player', id }, 0);
    }
  }

  /**
   * hurt goes out as 0, for the damage is the server's to say. Without a shot, as for grenades and
   * medicine, the spread adds nothing, so skillId and attackIndex stay out of the record.
   */
  private confirm({ tid }: Weapon, { kind, id }: Target, monsterHp: number, shot?: Shot): void {
    const { outbox } = this.fighter.role;
    const { playerId, hp } = this.fighter.record;
    const hit = { weaponId: tid, hurt: 0, playerHp: hp, ...shot } as const;
    if (kind === 'monster')
      outbox._playerAttackConfirmData.push({ ...hit, playerId, monsterId: id, monsterHp });
    else
      outbox._playerOtherAttackConfirmData.push({ ...hit, attackPlayerId: playerId, underAttckPlayerId: id });
  }
}
