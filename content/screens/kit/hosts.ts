import type {
  ControllerData,
  NodeOptions,
  PanelKind,
  TransitionData,
} from "../../../src/platform/kit/format";
import type { texts } from "../../art/look";
import type { Children } from "./ScreenElement";

export type Edges =
  | number
  | readonly [vertical: number, horizontal: number]
  | readonly [top: number, right: number, bottom: number, left: number];
type Length = number | `${number}%`;
/** Distance from an edge of the parent: "40% -100" is 40% of the parent's size, less 100 pixels. */
type Inset = Length | `${number}% ${number}`;
/** A page by name or index. */
export type Page = string | number;

/** What one controller's pages change on an element. */
export interface PageLook {
  /** Pages on which it shows. */
  show?: Page | readonly Page[];
  /** Offset from its place in the layout. */
  move?: Record<Page, [x: number, y: number]>;
  size?: Record<Page, [width: number, height: number]>;
  scale?: Record<Page, [x: number, y: number]>;
  alpha?: Record<Page, number>;
  rotation?: Record<Page, number>;
  grayed?: Record<Page, boolean>;
  color?: Record<Page, string>;
  text?: Record<Page, string>;
  icon?: Record<Page, string>;
  fontSize?: Record<Page, number>;
  /** Width of the letters' outline. */
  outline?: Record<Page, number>;
  /** Duration of the change in milliseconds; without it, the element jumps. */
  tween?: number;
}

/** How an element stands in its parent. `left`, `right`, `top` or `bottom` take it out of the flow. */
export interface Placed {
  width?: Length;
  height?: Length;
  minWidth?: number;
  minHeight?: number;
  /** Share of the room left over. */
  grow?: number;
  self?: "start" | "center" | "end" | "stretch";
  margin?: Edges;
  left?: Inset;
  right?: Inset;
  top?: Inset;
  bottom?: Inset;
  /** Out of the flow, where the parent's alignment puts it. */
  over?: boolean;
  /** Out of the flow, as large as the parent. */
  cover?: boolean;
}

export interface Common extends Placed {
  name?: string;
  visible?: boolean;
  touchable?: boolean;
  grayed?: boolean;
  alpha?: number;
  rotation?: number;
  scale?: number | [x: number, y: number];
  pivot?: [x: number, y: number];
  anchored?: boolean;
  /** Name of the sibling, usually a shape, that masks the element. */
  mask?: string;
  /** Shows at once, with its children, since no answer of the server changes it. */
  stays?: boolean;
  /** What changes with the pages of the surrounding component's controllers, by controller name. */
  at?: Record<string, PageLook>;
}

export interface Arranged {
  gap?: number;
  pad?: Edges;
  /** Across the direction of flow. */
  align?: "start" | "center" | "end" | "stretch";
  /** Along the direction of flow. */
  justify?: "start" | "center" | "end" | "between" | "around" | "even";
  /** Centred both ways. */
  center?: boolean;
  wrap?: boolean;
  /** Picture behind the content, stretched to the box. */
  art?: string;
  children?: Children;
}

/** Only arranges its children; with a name it is a group that can be hidden and moved. */
export interface BoxProps extends Common, Arranged {
  flow?: "row" | "column" | "stack";
}

type ComponentKind = "button" | "label" | "progress" | "slider" | "dropdown" | "scroll";

/** An item of the package. A component that is written inside another one becomes an item of its own, too. */
export interface ComponentProps extends BoxProps {
  as?: ComponentKind;
  options?: NodeOptions;
  opaque?: boolean;
  clip?: boolean;
  /** The kind of panel, which sets its defaults; the panel's class names only what differs. */
  panel?: PanelKind;
  /** Page names by controller; the first page shows. */
  controllers?: Record<string, readonly string[] | ControllerData>;
  transitions?: Record<string, TransitionData>;
}

/** A place for another item: "Item" of this package or "Package/Item". */
export interface UseProps extends Common, Omit<NodeOptions, "item" | "margin"> {
  item: string;
  children?: Children;
}

type TextOptions = Pick<
  NodeOptions,
  "font" | "color" | "bold" | "italic" | "align" | "valign" | "lineSpacing" | "outline" | "fit"
>;

export interface TextProps extends Common, TextOptions {
  look?: keyof typeof texts;
  size?: number;
  /** Wraps long lines; other texts shrink to fit. Text with markup wraps by default. */
  wrap?: boolean;
  children?: Children;
}

export interface InputProps
  extends TextProps,
    Pick<NodeOptions, "prompt" | "maxLength" | "restrict" | "password"> {}

interface PictureProps extends Common, Pick<NodeOptions, "tint" | "flipX" | "fill"> {
  /** Name of a part or of a picture item. */
  art: string;
}

export interface LoaderProps extends Common, Pick<NodeOptions, "tint" | "flipX" | "fill"> {
  /** The initial picture: a part, "Package/Item" or the path of an image. */
  art?: string;
  fit?: NodeOptions["loaderFit"];
  align?: NodeOptions["align"];
  valign?: NodeOptions["valign"];
}

export interface ListProps
  extends Common,
    Pick<
      NodeOptions,
      | "layout"
      | "columns"
      | "rows"
      | "count"
      | "selection"
      | "virtual"
      | "scroll"
      | "snap"
      | "wholeRows"
      | "bounce"
      | "scrollStep"
      | "paged"
      | "pageController"
      | "align"
      | "valign"
    > {
  /** "Item" of this package or "Package/Item"; all kinds of rows, where the view picks them. */
  item?: string | readonly string[];
  gap?: number | [column: number, row: number];
  pad?: Edges;
}

export interface ShapeProps extends Common, Omit<NonNullable<NodeOptions["shape"]>, "kind"> {
  kind?: "rect" | "ellipse";
}

export interface Hosts {
  box: BoxProps;
  component: ComponentProps;
  use: UseProps;
  text: TextProps;
  richtext: TextProps;
  input: InputProps;
  picture: PictureProps;
  loader: LoaderProps;
  list: ListProps;
  shape: ShapeProps;
}
