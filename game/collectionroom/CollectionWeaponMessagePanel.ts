/** One collector's piece: where it comes from, how it sounds, and whether it is worn. */
import { armscfg } from '../config/armscfg';
import type { CollectionRow } from '../config/Zelvor_armscfg';
import { equipDataModel } from '../equip/equipDataModel';
import { touch } from '../framework/touch';
import { AudioManager } from '../Manager/core/AudioManager';
import { mainHandler } from '../main/mainHandler';
import { S2CMsgDefine } from '../proto/MessageTypeDefine_pb';
import { getAudioByTag } from '../texts/stringGet';

/**
 * Shows one piece, plays its sound and lets its owner put it on or take it off. What is worn lives
 * in equipDataModel, not here, so showWorn can redraw the button both after a press and after the
 * server's list.
 */
const soundObject = 112;

export class CollectionWeaponMessagePanel extends touch {
  private piece!: CollectionRow;

  argsPanelData(piece: CollectionRow): void {
    // Comes before showWorn, which reads the piece through isWorn.
    this.piece = piece;
    AudioManager.getInstance().registerGameObject(soundObject, 'CollectionWeaponMessagePanel');
    // After a refusal the list is not the one that was sent.
    this.hear(S2CMsgDefine.S2C_MEMORIAL_ARMS_LIST_RESPONSE, this.showWorn);
    this.showWorn();
    this.show({
      title: armscfg[piece.id].name,
      demo13: { Label1: 1100026, Label2: piece.obtain },
      demo14: { Label1: 1100027, Label2: piece.use },
      audio: 1100025,
    });
  }

  actions = { audio: () => this.playSample(), equip: () => this.toggle() };

  back = 'collectionroom/CollectionWeaponListPanel';

  close(): void {
    // Pairs with the registration in argsPanelData.
    AudioManager.getInstance().unregisterGameObject(soundObject);
  }

  private playSample(): void {
    const audio = AudioManager.getInstance();
    const shot = getAudioByTag(this.piece.sound_id);
    if (!shot) return;
    // Stopping first makes a second press start the sound again instead of playing over itself.
    audio.stopEvent(shot, soundObject);
    audio.postEvent(shot, soundObject);
  }

  private toggle(): void {
    const { id } = this.piece;
    if (!equipDataModel.getCollectionEquipInfoById(id)) {
      this.tell(1100029);
      return;
    }
    const others = equipDataModel.collectionWeaponList.filter((worn) => worn !== id);
    // With 5 and 8 worn, pressing on 8 sends [5], and pressing on 9 sends [5, 8, 9].
    const equipList = this.isWorn ? others : [...others, id];
    equipDataModel.collectionWeaponList = equipList;
    mainHandler.C2S_MEMORIAL_ARMS_WEAR_REQUEST({ type: 1, equipList });
    // isWorn looks at the new list by now, so its answer is the opposite of the one that built
    // equipList. Moving this above the assignment would swap the two messages.
    this.tell(this.isWorn ? 1100031 : 1100033);
    this.showWorn();
  }

  private showWorn(): void {
    this.write('equip', this.isWorn ? 1100032 : 1100030);
  }

  private get isWorn(): boolean {
    return equipDataModel.collectionWeaponList.includes(this.piece.id);
  }
}
