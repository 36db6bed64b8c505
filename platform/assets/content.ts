/**
 * What the game hands to the loader: scenes, prefabs and pictures as plain data,
 * and the classes that the data names. A start file passes it in.
 */
import type { Component } from '../nodes/component';
import type { ComponentType, Group, Point, Rest, Size } from '../types';

/** One node of a scene or prefab. Whatever is left out has the value of a new node. */
export interface NodeData {
  name: string;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  scale?: number;
  angle?: number;
  opacity?: number;
  drawOrder?: number;
  active?: boolean;
  group?: Group;
  rest?: Rest;
  label?: LabelData;
  /** A picture; an empty frame shows nothing until the game gives it one. */
  sprite?: SpriteData;
  button?: boolean;
  editBox?: { hint?: string };
  toggle?: { checked?: boolean };
  progress?: { share?: number };
  layout?: 'row' | 'column';
  webView?: boolean;
  drawing?: boolean;
  tiledMap?: boolean;
  collider?: { radius?: number; enabled?: boolean };
  camera?: { films: string[]; zoom?: number };
  /** Clips by name; the first is the default one, which plays as soon as the node is shown. */
  clips?: Record<string, ClipData>;
  /**
   * The game's own components, by class name, with the fields that the data sets on them.
   * A field that is an `AssetField` holds the loaded thing itself before the first hook runs.
   */
  components?: Record<string, Record<string, unknown>>;
  children?: NodeData[];
}

/** A component's field that the loader fills: an `Atlas`, a `Prefab` or a `Frame`. */
export type AssetField = { atlas: string } | { prefab: string } | { frame: string };

/** Text wraps within the node's width, if the data gives one; else the node grows with its text. */
export interface LabelData {
  text?: string;
  /** A text tag, shown in the player's language. */
  tag?: number | string;
  size?: number;
  lineHeight?: number;
  align?: 'left' | 'center' | 'right';
  tone?: 'plain' | 'quiet' | 'accent' | 'warning';
}

/** A picture or a plain surface. */
export interface SpriteData {
  /** "<atlas path>#<frame>", or a path of its own. */
  frame?: string;
  /** A plain surface in one of the game's colours, in place of a picture. */
  surface?: 'ground' | 'panel' | 'item' | 'accent' | 'shade' | 'dark' | 'frame' | 'wall' | 'door';
  trimmed?: boolean;
}

/** A short change of scale or opacity; the call names a method of a component on the same node. */
export interface ClipData {
  seconds: number;
  loop?: boolean;
  /** Even as the default clip it plays only when it is told to. */
  waits?: boolean;
  opacity?: [from: number, to: number];
  scale?: [from: number, to: number];
  /** Counted from the place at which the node stands. */
  y?: [from: number, to: number];
  calls?: { at: number; method: string }[];
}

/** The ground of a battle as its makers draw it: everything counts from the upper left corner. */
export interface TiledMapData {
  columns: number;
  rows: number;
  /** The length of a tile's side. */
  tile: number;
  /** Each layer as rectangles of tiles; a later one covers an earlier one. */
  layers: Record<string, (Point & Size & { tileset: string })[]>;
  /** Named places by their group, in pixels. */
  objects: Record<string, (Point & { name: string })[]>;
}

/** Prefabs and scenes are made when first asked for, so that no table is read while modules load. */
export type NodeSource = () => NodeData;

/** All of the game that the platform has to know. */
export interface Content {
  /** By path below "prefabs/", for instance "ui/friend/FriendMainPanel". */
  prefabs: Record<string, NodeSource>;
  /** The size of a scene's root is the one for which it was laid out; without it, 1450 x 700. */
  scenes: Record<string, NodeSource>;
  /** By path, for instance "map/10001". */
  tiledMaps?: Record<string, () => TiledMapData>;
  /** Frame names by atlas path, for instance "image/message/mailPlist"; for single pictures, by their folder. */
  atlases: Record<string, readonly string[]>;
  /** By class name: bundlers rename classes, so `name` can't be asked. */
  components: Record<string, ComponentType<Component>>;
  /** The recipes from which every sound is made. */
  sounds: string;
  /** The text behind a tag, for labels that name one. */
  textOf(tag: number | string): string;
  /** What the first scene does without. It is fetched while that one is on, and whoever needs it waits. */
  rest?(): Promise<Pick<Content, 'components' | 'prefabs' | 'scenes' | 'tiledMaps'>>;
}
