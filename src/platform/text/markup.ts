import { parseColor } from "./color";
import { RunBuilder, type RunStyle, type TextRun } from "./TextRun";

/** What each tag changes; undefined when its value makes no sense, so that it stays text. */
const TAGS: Record<string, (value: string | undefined) => RunStyle | undefined> = {
  b: (value) => (value === undefined ? { bold: true } : undefined),
  i: (value) => (value === undefined ? { italic: true } : undefined),
  u: (value) => (value === undefined ? { underline: true } : undefined),
  color: (value = "") => {
    const color = parseColor(value);
    return color === undefined ? undefined : { color };
  },
  size: (value = "") => (/^\d{1,3}$/.test(value) && Number(value) > 0 ? { size: Number(value) } : undefined),
  font: (value) => (value ? { font: value } : undefined),
  url: (value) => (value ? { link: linkOf(value) } : undefined),
};

const LITERAL_BRACKET = "[lb]";
const PARTS =
  /\[(\/?)(b|i|u|color|size|font|url)(?:=([^[\]]*))?\]|\[img\]([uU][iI]:\/\/[^[\]]+)\[\/img\]|\[lb\]/g;

/** What a link raises: "event:buy|3" raises "buy|3". */
export const linkOf = (address: string) => address.replace(/^event:/, "");

/**
 * Bracket markup: `[color=#40AD66]done[/color]`, and the same with `b`, `i`, `u`, `size=24`, `font=name`,
 * `url=event:name`, and `[img]ui://Package/Item[/img]`. Any other bracket is text.
 */
export function parseMarkup(text: string): TextRun[] {
  const builder = new RunBuilder();
  let from = 0;
  for (const match of text.matchAll(PARTS)) {
    const [whole, slash, tag, value, picture] = match;
    const style = tag && !slash ? TAGS[tag]?.(value) : undefined;
    if (tag && (slash ? value !== undefined : !style)) continue;
    builder.text(text.slice(from, match.index));
    from = match.index + whole.length;
    if (style && tag) builder.begin(tag, style);
    else if (tag) builder.end(tag);
    else if (picture) builder.picture(picture);
    else builder.text("[");
  }
  builder.text(text.slice(from));
  return builder.runs;
}

/** Makes any text show literally in a rich field. */
export function escapeMarkup(text: string): string {
  return text.replaceAll("[", LITERAL_BRACKET);
}

const HARMLESS = ["b", "color", "size"];

/** For lines that a server has put together, players' names included: only colours, sizes and bold stay markup. */
export function harmlessMarkup(text: string): string {
  return text.replace(PARTS, (whole: string, _slash, tag?: string) =>
    whole === LITERAL_BRACKET || (tag && HARMLESS.includes(tag)) ? whole : escapeMarkup(whole),
  );
}

/** The text that shows, without its markup. */
export function withoutMarkup(text: string): string {
  if (!text.includes("[")) return text;
  return parseMarkup(text)
    .map((run) => run.text)
    .join("");
}
