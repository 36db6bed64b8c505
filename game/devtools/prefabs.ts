/** The overlay above every scene, the developers' two consoles, and the cheat menu. Their words are the developers' own. */
import type { NodeData, NodeSource } from '../../platform/platform';
import { list } from '../framework/layout/families';
import { type Box, drawn } from '../framework/layout/grid';
import { unseen } from '../framework/layout/item';
import { sampleMaps } from './GmPanel';

/**
 * What players get as it stands. The developers' version is a copy with children, so this object
 * itself stays without any.
 */
const overlay: NodeData = { name: 'GMBTN', drawOrder: 20, components: { GMBTN: {} } };

/**
 * The sources are functions, so the helpers declared further down are first used when a prefab is
 * asked for, after the module has loaded.
 */
export const prefabs: Record<string, NodeSource> = {
  'overlay/GMBTN': () => overlay,
  'overlay/developers/GMBTN': () => ({ ...overlay, children: overlayControls() }),

  'ui/GmPanel': () =>
    consoleOf(
      [
        'obstruction SureOcBtn inputTTSValue SureTTSBtn',
        'testpostEventFun stopAllMusic chines English',
        'openMic closeMic startgvoicemessage stopgvoicemessage',
        'LogBtn ClearPanelBtn LogPanelBtn httpBtn',
      ],
      { slider: slider('音量:0.5', 0.5) },
    ),

  'ui/debugNodePanel': () => list({ labels: ['status'], parts: heardToo }, { slots: 7 }),
  'ui/debugNodeSettingPanel': () => {
    // Starts inactive and is switched on when a key is chosen. The form finds it by this name.
    const inputValue: NodeData = {
      name: 'inputValue',
      x: 160,
      y: 300,
      width: 900,
      height: 70,
      active: false,
      editBox: {},
    };
    // Four slots are enough for the longest form: the three values of addProp and the row that
    // sends them.
    return list({ labels: ['status'], parts: heardToo }, { slots: 4, above: 100, outside: [inputValue] });
  },
};

/**
 * The cheat panels write each row's text into "Label" as well as into "status", so the row needs a
 * part of that name, though it isn't seen.
 */
const heardToo = () => [unseen('Label')];

/**
 * Makes a control for its place in the drawing. The name is left out because consoleOf adds it,
 * and whatever a control returns wins over the box, as with the slider's height.
 */
type Control = (box: Box) => Omit<NodeData, 'name'>;

const caption = (text: string, { width, height }: Box, size = 24): NodeData => ({
  name: 'Label',
  width,
  height,
  label: { text, size, align: 'center' },
});
const button =
  (text: string): Control =>
  (box) => ({ button: true, sprite: { surface: 'item' }, children: [caption(text, box)] });
const field =
  (hint: string): Control =>
  () => ({ editBox: { hint } });
/**
 * The bar lies 20 below the middle of its box. The caption is placed from the bar, so its 30 bring
 * it to 10 above that middle.
 */
const slider =
  (text: string, share: number): Control =>
  (box) => ({
    progress: { share },
    height: 10,
    y: box.y - 20,
    children: [{ ...caption(text, box, 20), y: 30 }],
  });

/**
 * Looked up by the names in a console's drawing. A name that is drawn but has no entry here or
 * among the console's own controls makes consoleOf throw, while an entry that isn't drawn is just
 * left out.
 */
const controls: Record<string, Control> = {
  doublePostNameInputValue: field('event'),
  doubleSwitchSureBtn: button('播放'),
  stopDoubleSwitchSureBtn: button('停止'),
  ...Object.fromEntries(
    [1, 2, 3].flatMap((pair) => [
      [`doubleSwitchInputName${pair}`, field(`switch ${pair}`)],
      [`doubleSwitchInputValue${pair}`, field(`state ${pair}`)],
    ]),
  ),
  objcetValue: field('输入object的value'),
  musicValue: field('输入音量范围10-100'),
  SureBtn: button('确定'),
  speed: field('请输入人物移动速度'),
  closeBtn: button('关闭当前界面'),
  obstruction: field('请输入声障的值0-1间'),
  SureOcBtn: button('确定'),
  inputTTSValue: field('tts声音0-100'),
  SureTTSBtn: button('设置tts音量'),
  testpostEventFun: button('测试音频回调'),
  stopAllMusic: button('停止all声音'),
  chines: button('切换中文'),
  English: button('切换英文'),
  openMic: button('打开麦克风'),
  closeMic: button('关闭麦克风'),
  startgvoicemessage: button('开始录音'),
  stopgvoicemessage: button('结束录音'),
  LogBtn: button('日志上传'),
  ClearPanelBtn: button('清理界面日志'),
  LogPanelBtn: button('关闭界面日志'),
  httpBtn: button('增加道具界面'),
};

/** What both consoles have, with the rows and controls of one of them between. */
function consoleOf(rows: string[], own: Record<string, Control>): NodeData {
  // The console's own controls come last, so they replace shared ones of the same name.
  const all = { ...controls, ...own };
  const drawing = [
    'doublePostNameInputValue doublePostNameInputValue doubleSwitchSureBtn stopDoubleSwitchSureBtn',
    'doubleSwitchInputName1 doubleSwitchInputName2 doubleSwitchInputName3',
    'doubleSwitchInputValue1 doubleSwitchInputValue2 doubleSwitchInputValue3',
    'objcetValue musicValue SureBtn slider',
    ...rows,
    'speed . closeBtn',
  ];
  // Gives one box for each name, so a name written twice in a row still makes a single control.
  // The dots keep cells empty and have no control.
  const boxes = Object.entries(drawn(drawing, { x: 0, y: -15, width: 1400, height: 630 }));
  const size = { width: 1920, height: 1080 };
  return {
    name: 'GmPanel',
    drawOrder: 20_000,
    components: { GmPanel: {} },
    children: [
      { name: 'ground', ...size, sprite: { surface: 'ground' }, components: { TouchShield: {} } },
      ...boxes.map(([name, box]) => ({ name, ...box, ...all[name](box) })),
    ],
  };
}

function overlayControls(): NodeData[] {
  const small = (name: string, text: string, x: number): NodeData => {
    // The three x values lie 106 apart: a width of 100 and a gap of 6.
    const box = { x, y: 334, width: 100, height: 30 };
    return { name, ...box, button: true, sprite: { surface: 'panel' }, children: [caption(text, box, 18)] };
  };
  // Each map's name serves as the node's name and as the button's text, and the same names make up
  // a row of the drawing below.
  const maps = Object.fromEntries(sampleMaps.map((map) => [map, button(map)]));
  const own = { ...maps, DropDownBox: dropDown, slider: slider('音量:50', 0.5) };
  // The console inside the overlay starts hidden, and its draw order of 0 replaces the 20,000 it
  // has as a panel of its own.
  return [
    small('GmButton', 'GM', 450),
    small('ConsoleButton', '控制台', 556),
    small('upLoadButton', '上传日志', 662),
    { ...consoleOf(['DropDownBox', sampleMaps.join(' '), '.', '.'], own), active: false, drawOrder: 0 },
  ];
}

/** Its list covers the whole console. */
function dropDown(box: Box): ReturnType<Control> {
  const size = { width: 1440, height: 640 };
  const row = { x: 0, y: 0, width: 480, height: 40 };
  const text: NodeData = { ...caption('', row), x: 20, width: 420, label: { size: 20, align: 'left' } };
  // The toggle is required: DropDown refuses a template that has no child with one. The text has
  // to be on the item too.
  const item: NodeData = { name: 'item', ...row, toggle: {}, children: [text] };
  const content: NodeData = { name: 'content', ...size, children: [item] };
  // The template is a child of the box, so the negative y takes back the box's own offset and
  // centres the list on the console's height. It stays inactive, as a pattern for the list that is
  // opened.
  const template: NodeData = { name: 'Template', y: -box.y, width: 1920, height: 1080, active: false };
  return {
    drawOrder: 1,
    sprite: { surface: 'item' },
    components: { DropDown: {} },
    children: [caption('', box), { ...template, sprite: { surface: 'panel' }, children: [content] }],
  };
}
