/** Cuts a long text into pages that can be read, or heard, one by one. */
import { platform } from '../../platform/platform';

const widestLine = 880;
const linesOnPage = 12;

/** The lines of a page are joined by line breaks. */
export function pagesOf(text: string): string[] {
  const lines = linesOf(text);
  const pages: string[] = [];
  while (lines.length > 0) pages.push(lines.splice(0, linesOnPage).join('\n'));
  return pages;
}

function linesOf(text: string): string[] {
  const lines: string[] = [];
  let line = '';
  for (const sign of text) {
    if (line !== '' && platform.view.textWidth(line + sign, '20px Arial') > widestLine) {
      // A word that is cut in two can't be understood by ear. Some languages have no blanks, and no need of them.
      const end = line.lastIndexOf(' ') + 1 || line.length;
      lines.push(line.slice(0, end));
      line = line.slice(end);
    }
    line += sign;
  }
  return line === '' ? lines : [...lines, line];
}
