import type { Hosts } from "./hosts";
import type { Children, ScreenElement, Tag } from "./ScreenElement";

function split(children: Children, elements: ScreenElement[]): string {
  if (Array.isArray(children)) return children.map((child) => split(child, elements)).join("");
  if (children === null || children === undefined || typeof children === "boolean") return "";
  if (typeof children !== "object") return String(children);
  elements.push(children as ScreenElement);
  return "";
}

function host<T extends Tag>(tag: T, preset?: Partial<Hosts[T]>) {
  return (props: Hosts[T]): ScreenElement => {
    const { children, ...rest } = props as Hosts[T] & { children?: Children };
    const elements: ScreenElement[] = [];
    const text = split(children, elements);
    return { tag, props: { ...preset, ...rest }, children: elements, text } as unknown as ScreenElement;
  };
}

/** Children side by side, centred vertically. */
export const Row = host("box", { flow: "row", align: "center" });
/** Children one below the other, as wide as the column. */
export const Column = host("box", { flow: "column" });
/** Children on top of each other; the first one gives the size. */
export const Stack = host("box", { flow: "stack" });
export const Component = host("component");
export const Use = host("use");
export const Text = host("text");
/** Text with bracket markup. Never for names of players. */
export const RichText = host("richtext");
export const Input = host("input");
export const Picture = host("picture");
export const Loader = host("loader");
const list = host("list");
export const List = (props: Hosts["list"]): ScreenElement =>
  list(props.scroll === "vertical" ? { wholeRows: true, ...props } : props);
export const Shape = host("shape");

/** An empty box that takes the room left over. */
export const Spring = ({ grow = 1 }: { grow?: number }) => Row({ grow });
