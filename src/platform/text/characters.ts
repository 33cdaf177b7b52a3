const LINE_CANT_START = new Set("、。，．：；！？）］｝〉》」』】〕’”…～·％‰℃,.:;!?)]}%");
const LINE_CANT_END = new Set("（［｛〈《「『【〔‘“([{$￥¥");
/** Each of these UTF-16 units is a character by itself. */
const SINGLE_UNITS = /^[\n -\u02ff\u2010-\u2027\u3000-\u3029\u3030-\u9fff\uff00-\uffef]*$/;

const segmenter = new Intl.Segmenter(undefined, { granularity: "grapheme" });

/** The characters as a reader counts them: an emoji is one. */
export function splitCharacters(text: string): string[] {
  if (SINGLE_UNITS.test(text)) return text.split("");
  return Array.from(segmenter.segment(text), (part) => part.segment);
}

export const cantStartLine = (character: string) => LINE_CANT_START.has(character);

/** Latin breaks after blanks, Chinese anywhere, but closing punctuation stays behind what it closes. */
export function breaksBetween(before: string, after: string): boolean {
  if (after === " " || LINE_CANT_START.has(after) || LINE_CANT_END.has(before)) return false;
  return before === " " || isWide(before) || isWide(after);
}

function isWide(character: string): boolean {
  return character.charCodeAt(0) >= 0x2e80;
}

export const isWidePunctuation = (character = "") =>
  /^[\u3001-\u301f\uff01-\uff0f\uff1a-\uff1f\uff3b-\uff5e]/.test(character);
