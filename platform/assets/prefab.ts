/** Turns data into nodes. */
import { componentType } from '../nodes/componentNames';
import { SceneNode } from '../nodes/node';
import type { Atlas, Frame, Prefab } from '../types';
import {
  Animation,
  Button,
  Camera,
  Collider,
  Drawing,
  EditBox,
  Label,
  Layout,
  ProgressBar,
  Sprite,
  TiledMapView,
  Toggle,
  WebView,
} from '../widgets';
import type { AssetField, LabelData, NodeData, SpriteData } from './content';

/** What the data asks for by name; null for what isn't there, which has been logged by then. */
export interface Supplies {
  atlas(path: string): Atlas | null;
  frame(path: string): Frame | null;
  /**
   * Gives the prefab itself, not a node: the component that receives it decides when to call
   * `create`.
   */
  prefab(path: string): Prefab | null;
  textOf(tag: number | string): string;
  log(line: string): void;
}

/** All nodes and components are there before the first of them is told that it is loaded. */
export function createNode(data: NodeData, supplies: Supplies): SceneNode {
  const node = new SceneNode(data.name);
  const { x, y, width, height, angle, opacity, drawOrder, active, group, rest, scale } = data;
  // Without `given`, each field that the data leaves out would be written as undefined over the
  // new node's own value.
  Object.assign(node, given({ x, y, width, height, angle, opacity, drawOrder, active, group, rest }));
  if (scale !== undefined) node.scaleX = node.scaleY = scale;
  addWidgets(node, data, supplies);
  // Children are built completely, with their own components, before this node's game components
  // are added.
  for (const child of data.children ?? []) node.add(createNode(child, supplies));
  for (const [name, fields] of Object.entries(data.components ?? {})) {
    // `addComponent` makes the component with the defaults of its class, then the data's fields go
    // over them. A name that isn't registered is logged and passed over, and the rest of the node
    // is still built.
    if (componentType(name)) Object.assign(node.addComponent(name), filled(fields, supplies));
    else supplies.log(`No component ${name} for the node ${data.name}`);
  }
  return node;
}

function addWidgets(node: SceneNode, data: NodeData, supplies: Supplies): void {
  // An empty object counts as asked for, so `sprite: {}` or `toggle: {}` adds the widget with its
  // defaults, while `button: false` adds nothing.
  if (data.sprite) addSprite(node, data.sprite, supplies);
  // Any given width makes the label wrap, even 0; only a width left out lets it grow.
  if (data.label) addLabel(node, data.label, data.width !== undefined, supplies);
  if (data.button) node.addComponent(Button).scales = true;
  if (data.editBox) Object.assign(node.addComponent(EditBox), given(data.editBox));
  if (data.toggle) Object.assign(node.addComponent(Toggle), given(data.toggle));
  if (data.progress) Object.assign(node.addComponent(ProgressBar), given(data.progress));
  if (data.layout) node.addComponent(Layout).kind = data.layout;
  if (data.webView) node.addComponent(WebView);
  if (data.drawing) node.addComponent(Drawing);
  if (data.tiledMap) node.addComponent(TiledMapView);
  if (data.collider) Object.assign(node.addComponent(Collider), given(data.collider));
  if (data.camera) Object.assign(node.addComponent(Camera), given(data.camera));
  if (data.clips) node.addComponent(Animation).clips = data.clips;
}

function addSprite(node: SceneNode, { frame, surface, trimmed }: SpriteData, supplies: Supplies): void {
  const sprite = node.addComponent(Sprite);
  // A sprite without a frame is no miss, so the supplies aren't asked and nothing is logged. A
  // frame that is named but not there gives null as well, with a line in the log.
  sprite.frame = frame === undefined ? null : supplies.frame(frame);
  sprite.surface = surface ?? null;
  sprite.trimmed = trimmed ?? false;
}

function addLabel(node: SceneNode, data: LabelData, wraps: boolean, supplies: Supplies): void {
  const label = node.addComponent(Label);
  // A tag goes before a text if the data has both, and the tag 0 counts as one.
  const text = data.tag === undefined ? data.text : supplies.textOf(data.tag);
  const { size: fontSize, lineHeight, align, tone } = data;
  // Fields are assigned in the order written here, so the text comes when wrapping, size and
  // alignment are already set.
  Object.assign(label, given({ wraps, fontSize, lineHeight, align, tone, text }));
}

/** What the data leaves out keeps the value of a new node. */
function given<T extends object>(fields: T): Partial<T> {
  // Only undefined is dropped: `{ x: 0, y: undefined }` becomes `{ x: 0 }`, and false and null
  // stay too.
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Partial<T>;
}

/**
 * Looks only at the fields themselves: an asset named deeper within an object or a list stays
 * plain data.
 */
function filled(fields: Record<string, unknown>, supplies: Supplies): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [name, isAsset(value) ? loaded(value, supplies) : value]),
  );
}

function isAsset(value: unknown): value is AssetField {
  if (typeof value !== 'object' || value === null) return false;
  const keys = Object.keys(value);
  // `{ atlas: 'coins' }` is an asset, `{ atlas: 'coins', size: 2 }` is not. A component's plain
  // data therefore can't be an object whose single key is one of these three words.
  return keys.length === 1 && ['atlas', 'prefab', 'frame'].includes(keys[0]);
}

function loaded(field: AssetField, supplies: Supplies): Atlas | Prefab | Frame | null {
  if ('atlas' in field) return supplies.atlas(field.atlas);
  return 'prefab' in field ? supplies.prefab(field.prefab) : supplies.frame(field.frame);
}
