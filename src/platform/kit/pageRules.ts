import { parseColor } from "../text/color";
import { type Tween, tween } from "../time/Tween";
import type { Component } from "./Component";
import type { PageRule, PageValue } from "./format";
import type { KitPart } from "./KitObject";

type ValueRule = Exclude<PageRule, { what: "visible" }>;
type Values = Record<string, number>;

/** What pages may set, as far as an object has it. Code uses the same setters. */
interface Dressed {
  title?: string;
  text?: string;
  icon?: string;
  url?: string;
  color?: number | string;
  fontSize?: number;
  outline?: { color: string; width: number } | undefined;
}

/** How far a designed place or size has moved on with the component that has grown around it. */
export function designOffset(what: string, { follow }: KitPart, owner: Component): [number, number] {
  if (!follow || (what !== "place" && what !== "size")) return [0, 0];
  const at = what === "place" ? 0 : 2;
  return [(follow[at] as number) * owner.grownWidth, (follow[at + 1] as number) * owner.grownHeight];
}

/** Numbers that pages set, at once or over time. */
const numbers: { [what in ValueRule["what"]]?: readonly [string, string?] } = {
  place: ["x", "y"],
  size: ["width", "height"],
  scale: ["scaleX", "scaleY"],
  alpha: ["alpha"],
  rotation: ["rotation"],
};

const setters: { [what in ValueRule["what"]]?: (child: KitPart & Dressed, value: PageValue) => void } = {
  grayed: (child, value) => {
    child.grayed = !!value;
  },
  color: setColor,
  text: (child, value) => {
    if ("title" in child) child.title = String(value);
    else child.text = String(value);
  },
  icon: (child, value) => {
    if ("icon" in child) child.icon = String(value);
    else child.url = String(value);
  },
  fontSize: (child, value) => {
    child.fontSize = Number(value);
  },
  outline: (child, value) => {
    if (child.outline) child.outline = { ...child.outline, width: Number(value) };
  },
};

/** Sets the colour of a text's letters; other objects are tinted as a whole. */
export function setColor(child: KitPart & Dressed, value: PageValue): void {
  const color = typeof value === "number" ? value : (parseColor(String(value)) ?? 0xffffff);
  if ("color" in child) child.color = color;
  else child.tint = color;
}

export const colorOf = (child: KitPart & Dressed) => ("color" in child ? Number(child.color) : child.tint);

function numbersOf(
  { what }: ValueRule,
  value: PageValue,
  child: KitPart,
  owner: Component,
): Values | undefined {
  const [first, second] = numbers[what] ?? [];
  if (!first) return undefined;
  if (!second) return { [first]: Number(value) };
  const offset = designOffset(what, child, owner);
  const [a, b] = value as [number, number];
  return { [first]: a + offset[0], [second]: b + offset[1] };
}

/** Ties a child to its component's controllers. On pages that a rule doesn't list, it only undoes its own change. */
export function tiePages(owner: Component, child: KitPart, rules: readonly PageRule[]): void {
  const conditions: (() => boolean)[] = [];
  const showOrHide = () => {
    child.onPage = conditions.every((allows) => allows());
  };
  for (const rule of rules) {
    const controller = owner.getController(rule.controller);
    if (!controller) continue;
    if (rule.what === "visible") {
      child.isPaged = true;
      conditions.push(() => rule.pages.includes(controller.shownIndex));
      controller.tie(showOrHide);
      continue;
    }
    let running: Tween | undefined;
    let changed = true; // so that the first page applies, whatever it is
    /** The colour that code had given the child before a page changed it. */
    let colorBefore: number | undefined;
    let page = -1;
    controller.tie((animated) => {
      if (page === controller.shownIndex) return;
      page = controller.shownIndex;
      const given = rule.values[page];
      if (given === undefined && !changed) return;
      running?.stop();
      if (rule.what === "color" && !changed) colorBefore = colorOf(child);
      changed = given !== undefined;
      const value = given ?? colorBefore ?? rule.otherwise;
      const to = numbersOf(rule, value, child, owner);
      if (!to) setters[rule.what]?.(child, value);
      else if (rule.tween && animated && owner.onStage)
        running = tween(child as unknown as Values).to(to, rule.tween, "quadOut");
      else Object.assign(child, to);
    });
  }
}
