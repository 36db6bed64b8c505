/*
 * Opens an announcement in two languages, moves to the copy item and copies twice, comparing both
 * the spoken result and the copied text.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { onPanel } from '../../play/onPanel';
import { globalData } from '../Manager/core/globalData';

test('an announcement is read and copied', async () => {
  const noticeMsg = { text: { english: 'The servers rest tonight', china: '今晚维护' } };
  const player = await onPanel('account/GameNoticeMessagetPanel', { data: { noticeMsg } });
  await player.hears('The servers rest tonight');
  await player.slide('down');
  await player.hears('Copy');
  await player.doubleTap();
  await player.hears('copy success');
  // The language is read at each copy, so the same open panel now yields the Chinese text.
  globalData.GlobalData_Translate = 'china';
  await player.doubleTap();
  await player.hears('已复制');
  assert.deepEqual(player.ends.copied, ['The servers rest tonight', '今晚维护']);
});
