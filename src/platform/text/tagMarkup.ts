import { cssColor, parseColor } from "./color";
import { linkOf, parseMarkup } from "./markup";
import { RunBuilder, type RunStyle, type TextRun } from "./TextRun";

const ENTITIES: Record<string, string> = {
  "&": "&amp;",
  "<": "&lt;",
  ">": "&gt;",
  '"': "&quot;",
  "'": "&#39;",
};
const CHARACTERS = new Map(Object.entries(ENTITIES).map(([character, entity]) => [entity, character]));
const TAG = /<(\/?)(font|a|b|i|u|br|img)((?:\s[^<>]*)?)\/?>/g;
const ATTRIBUTE = /([a-z]+)\s*=\s*(?:'([^']*)'|"([^"]*)"|([^\s'"]+))/gi;

export const escapeTags = (text: string) =>
  text.replace(/[&<>"']/g, (character) => ENTITIES[character] ?? "");

const unescapeTags = (text: string) =>
  text.replace(/&(?:amp|lt|gt|quot|#39);/g, (entity) => CHARACTERS.get(entity) ?? entity);

/** Tag markup: `<font color='#40AD66' size='24'>`, `<b>`, `<i>`, `<u>`, `<a href='event:name'>`, `<br>`. */
export function parseTags(text: string): TextRun[] {
  const builder = new RunBuilder();
  let from = 0;
  for (const match of text.matchAll(TAG)) {
    const [whole, slash, tag = "", attributes = ""] = match;
    builder.text(unescapeTags(text.slice(from, match.index)));
    from = match.index + whole.length;
    if (slash) builder.end(tag);
    else if (tag === "br") builder.text("\n");
    else if (tag === "img") {
      const { src = "" } = attributesOf(attributes);
      if (/^ui:\/\//i.test(src)) builder.picture(src);
    } else builder.begin(tag, styleOf(tag, attributesOf(attributes)));
  }
  builder.text(unescapeTags(text.slice(from)));
  return builder.runs;
}

/** Turns bracket markup into tag markup. */
export function markupToTags(text: string): string {
  return parseMarkup(text).map(toTags).join("");
}

function toTags(run: TextRun): string {
  let text = run.picture ? `<img src='${escapeTags(run.picture)}'/>` : escapeTags(run.text);
  if (run.underline) text = `<u>${text}</u>`;
  if (run.italic) text = `<i>${text}</i>`;
  if (run.bold) text = `<b>${text}</b>`;
  const font = [
    run.color !== undefined && ` color='${cssColor(run.color)}'`,
    run.size !== undefined && ` size='${run.size}'`,
    run.font !== undefined && ` face='${escapeTags(run.font)}'`,
  ]
    .filter(Boolean)
    .join("");
  if (font) text = `<font${font}>${text}</font>`;
  return run.link === undefined ? text : `<a href='event:${escapeTags(run.link)}'>${text}</a>`;
}

function attributesOf(text: string): Record<string, string> {
  const found: Record<string, string> = {};
  for (const [, name = "", single, double, bare] of text.matchAll(ATTRIBUTE)) {
    found[name.toLowerCase()] = unescapeTags(single ?? double ?? bare ?? "");
  }
  return found;
}

function styleOf(tag: string, attributes: Record<string, string>): RunStyle {
  if (tag === "b") return { bold: true };
  if (tag === "i") return { italic: true };
  if (tag === "u") return { underline: true };
  if (tag === "a") return attributes.href ? { link: linkOf(attributes.href) } : {};
  const style: RunStyle = {};
  const color = parseColor(attributes.color ?? "");
  const size = Number(attributes.size);
  const font = attributes.face ?? attributes.fontfamily;
  if (color !== undefined) style.color = color;
  if (size > 0) style.size = size;
  if (font) style.font = font;
  return style;
}
