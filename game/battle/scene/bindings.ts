/** What the player's two hands do in a battle. */
import { sendEvent } from '../../Manager/core/event';
import { messageDataModel } from '../../message/messageDataModel';
import type { Cue } from '../field/GamePVPBattleShowController';
import { actions } from '../field/player/Legs';
import { say } from '../field/speech';
import { gameFBDataModel } from '../gameFBDataModel';
import type { LeftGesture, RightGesture, ZoneListener } from '../input/battleZone';
import type { BattleRole } from '../role/BattleRole';
import type { Fighter } from '../role/fighter';
import { playerOpenBattleMenu } from '../role/menu';
import { playerPickUp } from '../role/picking';

type Deed = (fighter: Fighter) => void;

export function leftHand(role: BattleRole): ZoneListener<LeftGesture> {
  /** Whoever uses his own feet is no longer led. */
  const step = (deed: Deed, cue: Cue) =>
    whileAlive(
      role,
      (fighter) => {
        deed(fighter);
        role.mapScript.stopAutoMove();
      },
      cue,
    );
  return {
    onTouchStart: () => role.fighter?.actor.legs.beginStroke(),
    onDoubleClick: step(playerPickUp, 'pickup'),
    onGestureUpDown: step(({ actor }) => actor.playerTurnBack(), 'turnBack'),
    // A roll is named for the stroke that begins it, and goes where the finger ends.
    onGestureLeftRight: step(({ actor }) => actor.playerJumpLeft(), 'jumpRight'),
    onGestureRightLeft: step(({ actor }) => actor.playerJumpRight(), 'jumpLeft'),
    // The dead may still talk, and who is led stays so.
    onGestureDownUp: () => {
      if (role.mode.voice) messageDataModel.switchMicSpeakerState(say);
      sendEvent('keepAutoMove');
    },
  };
}

export function rightHand(role: BattleRole): ZoneListener<RightGesture> {
  const act = (deed: Deed, ...cues: Cue[]) => whileAlive(role, deed, ...cues);
  const tapCues: Cue[] = role.mode.animatesEveryTap ? ['fire'] : [];
  return {
    onSingleClick: act(({ trigger }) => trigger.playerOpenfire(), ...tapCues),
    onPressHoldStart: act(({ trigger }) => trigger.playerholdfire()),
    onPressHoldEnd: () => role.fighter?.trigger.release(),
    onSlideLeft: act(({ handling }) => handling.playerChangeArms('previous'), 'armLast'),
    onSlideRight: act(({ handling }) => handling.playerChangeArms('next'), 'armNext'),
    onSlideUp: act(({ handling }) => handling.playerReload(), 'reload'),
    onSlideDown: act(({ actor }) => actor.updatePlayerLook(true), 'changeEnemy'),
    onGestureDownUp: act(({ items }) => items.playerUseGesture(), 'grenade'),
    onGestureUpDown: act(({ items }) => items.playerUseHealing(), 'healing', 'zhiliao'),
    onGestureLeftRight: act(playerOpenBattleMenu),
  };
}

export function joystick(role: BattleRole): (angle: number | null) => void {
  return (angle) => {
    const actor = living(role)?.actor;
    if (angle !== null) actor?.playerJoyMove(angle);
    // A thumb that only rests ends nothing.
    else if (actor?.playerAction === actions.walking) actor.playerJoyStop();
  };
}

/** The signs show what was asked for, also when it is refused. */
function whileAlive(role: BattleRole, deed: Deed, ...cues: Cue[]): () => void {
  return () => {
    const fighter = living(role);
    if (!fighter) return;
    deed(fighter);
    role.display.flash(...cues);
  };
}

function living({ fighter }: BattleRole): Fighter | null {
  return gameFBDataModel.userIsDie ? null : fighter;
}
