import { EventHub } from '../events';
import { markChanged } from '../nodes/stage';
import { Pressable } from './pressable';

/**
 * A field for text. Its `edits` bring 'editing-did-began', 'text-changed' and 'editing-did-ended', each with the box.
 * The Enter key arrives as a line break in the text.
 */
export class EditBox extends Pressable {
  readonly edits = new EventHub();
  #text = '';
  #hint = '';
  #isEditing = false;

  get text(): string {
    return this.#text;
  }

  set text(text: string) {
    if (this.#text === text) return;
    this.#text = text;
    markChanged(this.node);
  }

  /** Shown while the field is empty. */
  get hint(): string {
    return this.#hint;
  }

  set hint(hint: string) {
    if (this.#hint === hint) return;
    this.#hint = hint;
    markChanged(this.node);
  }

  /** Whether the keyboard writes into this field. */
  get isEditing(): boolean {
    return this.#isEditing;
  }

  focus(): void {
    if (this.#isEditing) return;
    this.#isEditing = true;
    markChanged(this.node);
    this.edits.emit('editing-did-began', this);
  }

  /** The player has changed the text. */
  type(text: string): void {
    if (this.#text === text) return;
    this.text = text;
    this.edits.emit('text-changed', this);
  }

  /** The keyboard has gone elsewhere. */
  leave(): void {
    if (!this.#isEditing) return;
    this.#isEditing = false;
    markChanged(this.node);
    this.edits.emit('editing-did-ended', this);
  }

  protected override press(): void {
    this.focus();
  }
}
