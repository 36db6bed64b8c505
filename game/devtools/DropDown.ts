/** A choice that unfolds at a touch. Its list is a copy of a template, with a copy of the template's row for each option. */
import { Component, type Frame, Label, type Node, platform, Sprite, Toggle } from '../../platform/platform';
import { clamp } from '../config/numbers';

export interface DropDownOptionData {
  optionString: string;
  optionSf?: Frame;
}

/** Where an option is shown: in a row, which has a toggle, or as the caption. */
interface DropDownItem {
  label?: Label | null;
  sprite?: Sprite | null;
  toggle?: Toggle | null;
}

const notValid = 'The dropdown template is not valid.';

export class DropDown extends Component {
  /** The names of nodes below this one; a layout may give others, and an empty one for what it lacks. */
  template = 'Template';
  labelCaption = 'Label';
  spriteCaption = '';
  /** The same below the template. */
  labelItem = 'Label';
  spriteItem = '';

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
    this.hide();
    this.list = this.setUpTemplate()?.clone() ?? null;
    const pattern = this.list && rowIn(this.list);
    if (!this.list || !pattern?.parent) return;
    this.node.add(Object.assign(this.list, { name: 'DropDown List', active: true }));
    const rows = this.optionDatas.map((option, index) => this.createItem(pattern, option, index));
    pattern.active = false;
    fit(rows, pattern.parent);
  }

  hide(): void {
    this.list?.destroy();
    this.list = null;
  }

  /** The template, unless something is wrong with it: the log then says what. */
  private setUpTemplate(): Node | null {
    const template = this.node.find(this.template);
    const fault = template
      ? this.faultOf(template)
      : 'The dropdown template is not assigned. The template needs to be assigned and must have a child GameObject with a Toggle component serving as the item';
    if (fault) platform.log(fault);
    return fault ? null : template;
  }

  private faultOf(template: Node): string | undefined {
    const row = rowIn(template);
    if (!row || row === template)
      return `${notValid} The template must have a child Node with a Toggle component serving as the item.`;
    const astray = Object.entries({ Label: this.labelItem, Sprite: this.spriteItem }).find(
      ([, name]) => name && !named(row, name),
    );
    return astray && `${notValid} The Item ${astray[0]} must be on the item Node or children of it.`;
  }

  private createItem(pattern: Node, option: DropDownOptionData, index: number): Node {
    const row = pattern.clone();
    const item: DropDownItem = {
      label: named(row, this.labelItem)?.component(Label),
      sprite: named(row, this.spriteItem)?.component(Sprite),
      toggle: row.component(Toggle),
    };
    row.name = `item_${option.optionString}`;
    pattern.parent?.add(row);
    showOption(item, option);
    if (item.toggle) item.toggle.checked = index === this.selected;
    item.toggle?.touches.on('toggle', this, () => {
      this.selectedIndex = index;
      platform.systemEvents.emit('updateClickClick', option.optionString);
      this.hide();
    });
    return row;
  }

  /** Before any choice it shows the first option. */
  private refreshShownValue(): void {
    const option = this.optionDatas[clamp(this.selected, 0, this.optionDatas.length - 1)];
    const label = this.node.find(this.labelCaption)?.component(Label);
    const sprite = this.node.find(this.spriteCaption)?.component(Sprite);
    if (option) showOption({ label, sprite }, option);
  }
}

function showOption({ label, sprite }: DropDownItem, { optionString, optionSf }: DropDownOptionData): void {
  if (label) label.text = optionString;
  if (sprite) sprite.frame = optionSf ?? null;
}

function rowIn(list: Node): Node | undefined {
  return withAllBelow(list).find((node) => node.component(Toggle));
}

function named(row: Node, name: string): Node | undefined {
  return withAllBelow(row).find((node) => node.name === name);
}

function withAllBelow(node: Node): Node[] {
  return [node, ...node.children.flatMap(withAllBelow)];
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
