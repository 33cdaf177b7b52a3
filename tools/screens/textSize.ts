const narrow = new Set("ijlI.,:;'|!()[]· ");
const wide = new Set("mwMW@%");

/** Widths in ems: the fonts of phones differ, so a rough table does. */
function advance(char: string): number {
  if (char > "\u2e7f") return 1;
  if (narrow.has(char)) return 0.32;
  if (wide.has(char)) return 0.88;
  return char >= "A" && char <= "Z" ? 0.67 : 0.57;
}

const lineHeight = 1.3;

/** Room that a text takes; longer lines wrap at `maxWidth`. Bracket markup doesn't count. */
export function textSize(
  text: string,
  fontSize: number,
  lineSpacing = 0,
  maxWidth = Number.POSITIVE_INFINITY,
) {
  let width = 0;
  let lines = 0;
  for (const line of text.replace(/\[\/?(?:color|size|font|b|u|i|url)[^\]]*\]/g, "").split("\n")) {
    let at = 0;
    lines++;
    for (const char of line) {
      const step = advance(char) * fontSize;
      if (at > 0 && at + step > maxWidth) {
        lines++;
        at = 0;
      }
      at += step;
      width = Math.max(width, at);
    }
  }
  return {
    width: Math.ceil(width),
    height: Math.ceil(lines * fontSize * lineHeight + (lines - 1) * lineSpacing),
  };
}
