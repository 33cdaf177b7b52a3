import type { Common, Hosts } from "../../content/screens/kit/hosts";
import type { ScreenElement, Tag } from "../../content/screens/kit/ScreenElement";
import type { ComponentData, NodeOptions } from "../../src/platform/kit/format";
import { common } from "./commonProps";
import { ScreenError } from "./ScreenError";

type Own<T extends Tag> = Record<Exclude<keyof Hosts[T], keyof Common | "children">, true>;

const arranged = {
  gap: true,
  pad: true,
  align: true,
  justify: true,
  center: true,
  wrap: true,
  art: true,
  flow: true,
} as const satisfies Own<"box">;

const lettered = {
  look: true,
  size: true,
  wrap: true,
  font: true,
  color: true,
  bold: true,
  italic: true,
  align: true,
  valign: true,
  lineSpacing: true,
  outline: true,
  fit: true,
} as const satisfies Own<"text">;

const pictured = { art: true, tint: true, flipX: true, fill: true } as const satisfies Own<"picture">;

const own: { [T in Exclude<Tag, "use">]: Own<T> } = {
  box: arranged,
  component: {
    ...arranged,
    as: true,
    options: true,
    opaque: true,
    clip: true,
    panel: true,
    controllers: true,
    transitions: true,
  },
  text: lettered,
  richtext: lettered,
  input: { ...lettered, prompt: true, maxLength: true, restrict: true, password: true },
  picture: pictured,
  loader: { ...pictured, fit: true, align: true, valign: true },
  list: {
    item: true,
    gap: true,
    pad: true,
    layout: true,
    columns: true,
    rows: true,
    count: true,
    selection: true,
    virtual: true,
    scroll: true,
    snap: true,
    wholeRows: true,
    bounce: true,
    scrollStep: true,
    paged: true,
    pageController: true,
    align: true,
    valign: true,
  },
  shape: { kind: true, fill: true, fillAlpha: true, line: true, lineWidth: true, radius: true },
};

type Options = readonly (keyof NodeOptions)[];
const label: Options = [
  ...(["title", "icon", "font", "fontSize", "color", "bold", "italic", "align", "valign"] as const),
  ...(["lineSpacing", "outline", "fit", "singleLine"] as const),
];
const button: Options = [...label, "mode", "sound", "selectedTitle", "selectedIcon", "selected", "page"];
const bar: Options = [...label, "value", "max", "min"];

/** The options that a used item understands, by its behaviour. One without any may have a class, mostly a button. */
const understood: Record<NonNullable<ComponentData["as"]> | "component", Options> = {
  component: button,
  button,
  label,
  progress: bar,
  slider: bar,
  dropdown: [...button, "choices"],
  scroll: ["scroll", "snap", "bounce", "scrollStep", "paged", "pageController"],
};

/** What the outermost element of an item may set. Its place and look are set where the item is used. */
const outermost = ["width", "height", "minWidth", "minHeight", "touchable"];
/** A box is no object of its own, only what its children have in common. */
const notForBoxes = ["rotation", "scale", "pivot", "anchored", "mask"];

const given = (props: object) =>
  Object.entries(props).flatMap(([key, value]) => (value === undefined || key === "children" ? [] : key));

/** Refuses whatever the compiler would drop. */
export function checkElement(element: ScreenElement, isOutermost = false): void {
  const { tag, props, children, text } = element;
  const refuse = (key: string, why: string) => {
    throw new ScreenError(element, `${props.name ?? tag}: "${key}" ${why}`);
  };
  const holdsElements = tag === "box" || tag === "component";
  if (holdsElements && text.trim()) refuse(text.trim(), "stands in no text; put it into <Text>");
  const [first] = children;
  if (!holdsElements && first) refuse(first.tag, `can't stand in a ${tag}`);
  for (const key of given(props)) {
    if (key in common) {
      if (isOutermost && !outermost.includes(key))
        refuse(key, "does nothing on the outermost element of an item; set it where the item is used");
      if (tag === "box" && notForBoxes.includes(key))
        refuse(key, "does nothing on a box, which is no object; use a <Component>");
    } else if (tag !== "use" && !(key in own[tag])) refuse(key, `is nothing that a ${tag} knows`);
  }
}

const has = (element: ScreenElement, name: string): boolean =>
  element.children.some((child) => child.props.name === name || (child.tag === "box" && has(child, name)));

/** Like `checkElement`, for the options and the text that a used item gets. */
export function checkUse(element: ScreenElement & { tag: "use" }, item: ScreenElement | undefined): void {
  if (item?.tag !== "component") return;
  const { props, text } = element;
  const { as = "component" } = item.props;
  const refuse = (key: string, why: string) => {
    throw new ScreenError(element, `"${props.item}" ${why} "${key}"`);
  };
  for (const key of given(props))
    if (key !== "item" && !(key in common) && !understood[as].includes(key as keyof NodeOptions))
      refuse(key, `is a ${as} and knows no`);
  if ((text || props.title || props.selectedTitle) && !has(item, "title")) refuse("title", "has no child");
  if ((props.icon || props.selectedIcon) && !has(item, "icon")) refuse("icon", "has no child");
}
