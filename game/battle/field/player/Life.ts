/** Whether the own player can act. Dead and frozen are kept apart: the end of a freeze wakes nobody from the dead. */
import { gameFBDataModel } from '../../gameFBDataModel';
import type { Death, Revive } from '../../records';
import { Revival } from '../Revival';
import type { playerFBPrefab } from './playerFBPrefab';

export class Life {
  private readonly player: playerFBPrefab;
  private readonly revival: Revival;
  private isDead = false;
  private isFrozen = false;

  constructor(player: playerFBPrefab) {
    this.player = player;
    this.revival = new Revival(player, { place: (record) => this.place(record), rise: () => this.rise() });
  }

  get isStill(): boolean {
    return this.isDead || this.isFrozen;
  }

  begin(): void {
    this.isDead = false;
    this.changed();
    this.player.node.opacity = 255;
    this.player.openPlayerFOV();
  }

  freeze(isFrozen: boolean): void {
    this.isFrozen = isFrozen;
    this.changed();
  }

  /** Who has no life left stays where he fell, until the battle ends. */
  die({ ReviveNum }: Pick<Death, 'ReviveNum'>): void {
    const player = this.player;
    this.isDead = true;
    this.changed();
    player.playerJoyStop(true);
    player.closePlayerFOV();
    if (!ReviveNum) return;
    player.node.opacity = 0;
    player.mapScript.unRegisterInputEvent();
    this.revival.begin((notices) =>
      player.audioScript.playPlayerDieAudio(player.roleMoveData.die_music, notices),
    );
  }

  revive(record: Revive): void {
    this.revival.take(record);
  }

  private place(record: Revive): void {
    const player = this.player;
    player.enter(record);
    player.audioScript.playChangeStatusSwitchAudio(player.roleMoveData.first_person_injury, 100);
    player.mapScript.registerInputEvent();
    player.openPlayerFOV();
  }

  private rise(): void {
    this.begin();
    // No sooner: in hegemony the hits that have killed him are applied after the record of his revival.
    this.player.roleScript.updateHpProgress(100);
  }

  private changed(): void {
    gameFBDataModel.userIsDie = this.isStill;
    if (this.isStill) this.player.mapScript.stopAutoMove();
  }
}
