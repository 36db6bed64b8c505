/** What panels are opened with whose pictures are taken without the way there. */
import { illustratecfg } from '../../game/config/illustratecfg';

const leaving = { identity: 1, grouid: 1, des: 'Leave? The team will be dissolved.' };
const rows = Object.values(illustratecfg);

export const samples: Record<string, unknown> = {
  BanExitGame: ['0', '90000', '2200003'],
  ConfirmPanel: { type: 1, message: 'Delete Anna from your friends?', backname: '' },
  ConfirmPanel2: { costDiamond: 24 },
  ConfirmPanel3: leaving,
  ConfirmPanel4: leaving,
  ErrorPanel: 'Already logged in. This account is playing on another device.',
  GameNoticeMessagetPanel: { noticeMsg: { text: { english: 'The servers rest tonight from two to four.' } } },
  HelpMainPanel: illustratecfg[10001],
  IllustrateAudioPanel: rows.filter(({ types }) => types === 2),
  NewbiehelpInstructionsPanel: { type: 1 },
};
