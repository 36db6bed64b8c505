/** A choice that unfolds at a touch. Its list is a copy of the child "Template", with a copy of "item" for each option. */
import { Component, type Frame, Label, type Node, platform, Sprite, Toggle } from '../../platform/platform';

export interface DropDownOptionData {
  optionString: string;
  optionSf?: Frame;
}

export class DropDown extends Component {
  private optionDatas: DropDownOptionData[] = [];
  private selected = -1;
  private list: Node | null = null;

  get isShow(): boolean {
    return this.list !== null;
  }

  get selectedIndex(): number {
    return this.selected;
  }

  set selectedIndex(index: number) {
    this.selected = index;
    this.refreshShownValue();
  }

  override onLoad(): void {
    this.node.touch.on('end', this, this.onClick);
  }

  addOptionDatas(options: readonly DropDownOptionData[]): void {
    this.optionDatas.push(...options);
    this.refreshShownValue();
  }

  clearOptionDatas(): void {
    this.optionDatas = [];
  }

  onClick(): void {
    if (this.isShow) this.hide();
    else this.show();
  }

  show(): void {
    const list = this.node.find('Template')?.clone();
    const pattern = list?.find('content/item');
    if (!list || !pattern?.component(Toggle)) {
      platform.log(
        'The dropdown template is not valid. The template must have a child Node with a Toggle component serving as the item.',
      );
      return;
    }
    this.hide();
    this.list = Object.assign(list, { name: 'DropDown List', active: true });
    this.node.add(list);
    const rows = this.optionDatas.map((option, index) => this.createItem(pattern, option, index));
    pattern.active = false;
    if (pattern.parent) fit(rows, pattern.parent);
  }

  hide(): void {
    this.list?.destroy();
    this.list = null;
  }

  private createItem(pattern: Node, option: DropDownOptionData, index: number): Node {
    const row = Object.assign(pattern.clone(), { name: `item_${option.optionString}` });
    pattern.parent?.add(row);
    showOption(row, option);
    const toggle = row.component(Toggle);
    if (toggle) toggle.checked = index === this.selected;
    toggle?.touches.on('toggle', this, () => {
      this.selectedIndex = index;
      platform.systemEvents.emit('updateClickClick', option.optionString);
      this.hide();
    });
    return row;
  }

  /** Before any choice it shows the first option. */
  private refreshShownValue(): void {
    const option = this.optionDatas[Math.max(0, Math.min(this.selected, this.optionDatas.length - 1))];
    if (option) showOption(this.node, option);
  }
}

function showOption(node: Node, { optionString, optionSf }: DropDownOptionData): void {
  const label = node.find('Label')?.component(Label);
  const sprite = node.find('Sprite')?.component(Sprite);
  if (label) label.text = optionString;
  if (sprite) sprite.frame = optionSf ?? null;
}

/** Nothing scrolls here: the rows stand in columns, and shrink until all are seen. */
function fit(rows: readonly Node[], { width, height }: Node): void {
  const [first] = rows;
  if (!first) return;
  const room = (scale: number, side: number, of: number) => Math.floor(side / (of * scale));
  let scale = 1;
  while (room(scale, width, first.width) * room(scale, height, first.height) < rows.length) scale *= 0.9;
  const inColumn = room(scale, height, first.height);
  for (const [place, row] of rows.entries()) {
    row.x = (Math.floor(place / inColumn) + 0.5) * row.width * scale - width / 2;
    row.y = height / 2 - ((place % inColumn) + 0.5) * row.height * scale;
    row.scaleX = scale;
    row.scaleY = scale;
  }
}
