import { Component } from '../nodes/component';

/** Makes its node something that stops others and is hit by rays. Radius 0: a box of the node's size. */
export class Collider extends Component {
  accessor tag = 0;
  accessor radius = 0;
}
