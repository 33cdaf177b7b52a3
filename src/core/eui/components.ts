import type { Component } from "../../platform/kit/Component";
import { isKitPart } from "../../platform/kit/KitObject";
import type { List } from "../../platform/kit/list/List";
import { textWidth } from "../../platform/text/metrics";
import { TextField } from "../../platform/text/TextField";
import { ColorUtil } from "../text/ColorUtil";
import { HtmlUtil } from "../text/HtmlUtil";

export function setColorToTxt(text: string | number, color: number): string {
  return HtmlUtil.createColor2(text, ColorUtil.toHex(color));
}

/** Takes colours, sizes, fonts and bold letters out of a text. */
export function filterTxt(text: string): string {
  return text.replace(/\[\/?(color|size|font|b)(=[^\]]*)?\]/g, "");
}

/** A field with a fixed width gets wide enough for its text, never narrower than designed. */
export function setTxtDes(field: TextField & { readonly designWidth: number }, text: string): void {
  setTxtDesAutoW(field, text, field.designWidth);
}

/** A field with a fixed width gets exactly as wide as its text. */
export function setTxtDesAutoW(field: TextField, text: string, leastWidth = 0): void {
  field.text = text;
  if (field.fit === "both") return;
  const { font, fontSize: size, bold, italic } = field;
  field.width = Math.max(leastWidth, textWidth(text, { font, size, bold, italic }));
}

/** The beginning of a text that leaves room for the ellipsis. */
export function cutTxtWidth(
  text: string,
  maxWidth: number,
  size: number,
  bold = false,
  italic = false,
  ellipsis = "...",
): string {
  if (!text) return "";
  const plain = text.replace(/\[color[^\]]*\]/, "").replace("[/color]", "");
  const face = { size, bold, italic };
  const room = maxWidth - textWidth(ellipsis, face);
  if (textWidth(plain, face) < room) return plain;
  const characters = [...plain];
  // At least two characters give way to the ellipsis.
  for (let length = characters.length - 2; length > 0; length--) {
    const start = characters.slice(0, length).join("");
    if (textWidth(start, face) < room) return start + ellipsis;
  }
  return ellipsis;
}

/** Shows this many stars in a list, which gets as wide as they are. */
export function showStar(list: List, count: number, itemUrl = "ui://UILibNew/xiaoxing"): void {
  list.removeRows();
  list.defaultItem = itemUrl;
  let width = 35;
  for (let i = 0; i < count; i++) width = list.addRow().width;
  const { margin, columnGap } = list;
  list.width = margin.left + (width + columnGap) * count - columnGap + margin.right;
}

/** Shows a button grey, by a page of its own if it has one; else its texts and badge keep their colours. */
export function btnToGray(button: Component, gray: boolean, touchable: boolean): void {
  button.touchable = touchable;
  const look = button.getController("c1");
  if (look) {
    look.selectedIndex = gray ? 1 : 0;
    return;
  }
  if (button.getController("button")?.pages.includes("off")) {
    button.grayed = gray;
    return;
  }
  for (const child of button.children) {
    if (isKitPart(child) && !(child instanceof TextField) && child.name !== "redPoint") child.grayed = gray;
  }
}
