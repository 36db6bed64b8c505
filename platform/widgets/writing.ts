/** How a text is written down, and where its lines may break. */

/** A comma or a colon that touches a word, as in "Gold:20,Mira"; not those of "11:53" and "0,99". */
const tightSign = /(?<=\p{L}|[A-Za-z]\d+)[,:](?=[\p{L}\d])|(?<=\d)[,:](?=\p{L})/gu;

/** A comma that only makes the voice pause; that of a sentence which goes on in the next line has its blank. */
const pause = /(?<=\S)[,،](?=\n| *$)/g;

/** A number stays with what it tells of: at the end of a line, and behind a colon. */
const beforeValue = / (?=\d+$)|(?<=:) (?=\d)/gm;

/** They take the room of a Chinese sign, and look lost among letters. */
const wideSigns: Record<string, string> = { '：': ': ', '，': ', ', '、': ', ' };

/** Texts are joined for a voice, which minds neither the shape of a sign nor the blanks around it; the eye does. */
export function forTheEye(text: string): string {
  const isChinese = /\p{Script=Han}/u.test(text);
  return (isChinese ? text : text.replace(/ ?([：，、]) ?/g, (_, sign) => wideSigns[sign]))
    .replace(tightSign, '$& ')
    .replace(pause, '')
    .replace(/^ +| +$/gm, '')
    .replace(beforeValue, '\u00a0');
}

/** Scripts without blanks, which break between any two signs. */
const wide = '\\u2e80-\\ud7ff\\uf900-\\ufaff\\uff00-\\uffef';
/** Only a plain blank parts words: the others keep a number, or a French sign, to its word. */
const piece = new RegExp(`[${wide}] *|[^ ${wide}]+ *| +`, 'g');

/** Words with the blanks behind them, and their parts up to a hyphen. */
export function pieces(line: string): string[] {
  return (line.match(piece) ?? []).flatMap((word) => word.split(/(?<=\p{L}-)(?=\p{L})/u));
}
