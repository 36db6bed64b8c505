import type { Ends } from '../../ends';

/** Measures with the letters in which the view writes, whatever font it's asked for; most of them are bold. */
export function createRuler(view: HTMLElement): Ends['textWidth'] {
  const { fontFamily } = getComputedStyle(view);
  const pen = document.createElement('canvas').getContext('2d');
  if (pen) pen.textRendering = 'geometricPrecision';
  let lastFont = '';
  return (text, font) => {
    if (!pen) return 0;
    // Breaking a text into lines asks for every word, and setting a font costs more than measuring one.
    if (font !== lastFont) pen.font = `600 ${Number.parseFloat(font)}px ${fontFamily}`;
    lastFont = font;
    return pen.measureText(text).width;
  };
}
