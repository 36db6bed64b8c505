/** Text fields and pages of the web: real ones, for no drawing can take what the player types. */
import type { EditBox, WebView } from '../../widgets';
import type { NodeElement } from './nodeElement';

export function showField(element: NodeElement, editBox: EditBox): void {
  const field = element.part('field', () => createField(editBox));
  if (field.value !== editBox.text) field.value = editBox.text;
  field.placeholder = editBox.hint;
  field.ariaLabel = editBox.hint;
  // Until the game lets the player write, fingers and keys are its own.
  element.mark('editing', editBox.isEditing ? '' : null);
  if (editBox.isEditing && document.activeElement !== field) field.focus();
  if (!editBox.isEditing && document.activeElement === field) field.blur();
}

/** Of several lines, so that Enter arrives as a line break. */
function createField(editBox: EditBox): HTMLTextAreaElement {
  const field = document.createElement('textarea');
  field.tabIndex = -1;
  field.rows = 1;
  field.addEventListener('input', () => editBox.type(field.value));
  field.addEventListener('blur', () => editBox.leave());
  return field;
}

export function showPage(element: NodeElement, webView: WebView): void {
  const frame = element.part('page', () => createFrame(webView));
  if (element.mark('address', webView.address)) frame.src = webView.address;
}

function createFrame(webView: WebView): HTMLIFrameElement {
  const frame = document.createElement('iframe');
  frame.title = 'Web page';
  // So that a page within knows what the address has asked of the game.
  frame.name = location.search;
  // Without the keyboard the page could be used by mouse only.
  frame.addEventListener('load', () => frame.focus());
  const receive = ({ source, data, origin }: MessageEvent) => {
    if (!webView.node.isValid) window.removeEventListener('message', receive);
    else if (source === frame.contentWindow && typeof data === 'string') webView.receive(data, origin);
  };
  window.addEventListener('message', receive);
  return frame;
}
