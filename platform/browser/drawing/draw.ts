/** The node tree as plain elements. A frame touches only what has changed in it. */
import type { Ends } from '../../ends';
import { liftedFrom } from '../../input/reach';
import type { SceneNode } from '../../nodes/node';
import type { Size } from '../../types';
import { Camera } from '../../widgets';
import type { DrawingOf } from './looks';
import { NodeElement } from './nodeElement';
import { scaleOf } from './scale';

/** Draws into the view, and keeps the scene as large as the view allows. */
export function createDrawing(view: HTMLElement, drawingOf: DrawingOf): Ends['draw'] {
  const kit = { drawingOf, isArabic: view.matches(':lang(ar)') };
  const elements = new WeakMap<SceneNode, NodeElement>();
  /** Nodes that are drawn above the whole canvas in which they stand. */
  const lifted = new Set<SceneNode>();
  const liftedBoxes = new WeakSet<Node>();
  const cameras = new Set<Camera>();
  const scene = view.appendChild(document.createElement('div'));
  scene.className = 'scene';
  // A browser that translates a text puts another in its place, which would never change again.
  scene.translate = false;
  let design: Size = { width: 0, height: 0 };

  function fit(): void {
    scene.style.scale = String(scaleOf(view, design));
  }
  new ResizeObserver(fit).observe(view);

  function elementOf(node: SceneNode): NodeElement {
    let element = elements.get(node);
    if (!element) {
      element = new NodeElement(node, kit);
      elements.set(node, element);
    }
    return element;
  }

  /**
   * New nodes and those brought to the front stand at the end, so the way back moves the fewest. None may move without
   * need: a field that is moved loses the keyboard, and a page of the web loads again.
   */
  function order(parent: SceneNode): void {
    const { box } = elementOf(parent);
    let next: Element | null = null;
    for (let place = parent.children.length - 1; place >= 0; place -= 1) {
      const child = parent.children[place];
      if (lifted.has(child)) continue;
      const element = elementOf(child).box;
      if (element.parentNode !== box || siblingAfter(element) !== next) box.insertBefore(element, next);
      next = element;
    }
  }

  /** Lifted nodes lie anywhere among the children of their canvas. */
  function siblingAfter({ nextSibling }: Node): Node | null {
    return nextSibling && liftedBoxes.has(nextSibling) ? siblingAfter(nextSibling) : nextSibling;
  }

  function lift(node: SceneNode): void {
    const canvas = canvasOf(node);
    const element = elementOf(node);
    if (!node.isValid || !canvas || !node.parent) {
      element.box.remove();
      if (!node.isValid) lifted.delete(node);
      return;
    }
    const { box } = elementOf(canvas);
    if (element.box.parentNode !== box) box.append(element.box);
    liftedBoxes.add(element.box);
    element.place(canvas.toLocal(node.parent.toWorld(node)), node.isShown);
  }

  /** What is filmed gets a layer of its own, so that a step only shifts it and paints nothing. */
  function film(camera: Camera): void {
    if (!camera.node.isValid) cameras.delete(camera);
    for (const node of camera.filmed) {
      const { x, y } = camera.seenAt(node);
      const element = elementOf(node as SceneNode);
      element.style('will-change', 'transform');
      element.style('scale', String(camera.zoom));
      // The page scales its way as well.
      element.place({ x: x / camera.zoom, y: y / camera.zoom }, node.active);
    }
  }

  return (changed, designSize) => {
    if (design.width !== designSize.width || design.height !== designSize.height) {
      design = designSize;
      fit();
    }
    const parents = new Set<SceneNode>();
    for (const node of changed as ReadonlySet<SceneNode>) {
      const { parent } = node;
      if (!node.isValid) {
        // What dies with its parent leaves the page with it.
        if (!parent || parent.isValid) elements.get(node)?.box.remove();
        continue;
      }
      const element = elementOf(node);
      element.update();
      const camera = node.component(Camera);
      if (camera) cameras.add(camera);
      const isLifted = node.drawOrder >= liftedFrom;
      const isPutDown = !isLifted && lifted.delete(node);
      if (isLifted) lifted.add(node);
      if (isPutDown) {
        liftedBoxes.delete(element.box);
        element.box.remove();
      }
      if (parent) {
        if (element.takeArrival() || isPutDown) parents.add(parent);
      } else if (!node.isShown) element.box.remove();
      else if (element.box.parentNode !== scene) scene.append(element.box);
    }
    parents.forEach(order);
    lifted.forEach(lift);
    cameras.forEach(film);
  };
}

/** The child of the scene's root below which a node stands. */
function canvasOf(node: SceneNode): SceneNode | null {
  let canvas: SceneNode | null = node;
  while (canvas?.parent?.parent) canvas = canvas.parent;
  return canvas === node ? null : canvas;
}
