/** Turns simplified Chinese into the signs and words of Taiwan. */

/** What the converter gets wrong. It knows these words from computers, or can't tell where they begin. */
const ownWords: Record<string, string> = {
  远程: '遠程', // Long range, not "remote".
  注销: '刪除', // An account is deleted, not logged out.
  刷新: '刷新', // New goods, not a page reloaded.
  类型: '類型',
  不在线: '不在線上',
  在线: '上線',
  充值: '儲值',
  反馈: '回饋',
  当前: '目前',
  手雷: '手榴彈',
  不匹配: '不符',
  匹配: '配對',
  添加: '添加',
  账号: '帳號',
  通过链接: '透過連結',
  通过邮件: '透過郵件',
  回车结束: '，按 Enter 鍵結束',
  回车键: ' Enter 鍵',
  点击: '點擊',
  读屏软件: '螢幕報讀軟體',
  黑屏: '黑畫面',
  道里: '道裡',
  指南里: '指南裡',
  副本里: '副本裡',
  只钟: '隻鐘',
  周卡: '週卡',
  '“': '「',
  '”': '」',
};

export async function traditionalConverter(): Promise<(text: string) => string> {
  const { Converter } = await import('opencc-js/cn2t');
  const convert = Converter({ from: 'cn', to: 'twp' });
  // "Week 4" has a number, or a place for one, before its word.
  const week = /(?<=[\d}])周/g;
  const ownWord = new RegExp(`(${Object.keys(ownWords).join('|')})`);
  return (text) =>
    text
      .replace(week, '週')
      .split(ownWord)
      .map((piece) => ownWords[piece] ?? convert(piece))
      .join('');
}
