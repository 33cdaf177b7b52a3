/**
 * The format that the screen compiler writes and the kit builds from. Places and sizes are in design pixels.
 *
 * A package is one JSON file "<Package>.json" beside the pages of its atlas, "<Package>_0.webp" and so on. A page is
 * loaded when something shows a picture of it, which appears once the page is there.
 */
export interface PackageData {
  name: string;
  /** Sizes of the atlas pages in pixels. */
  pages: [width: number, height: number][];
  /** By item name; addressed as "ui://Package/Item". */
  items: Record<string, ItemData>;
}

/** The resource key of an atlas page. */
export const pageKey = (packageName: string, page: number) => `${packageName}_atlas${page}`;

export type ItemData = ComponentData | PictureData | ClipData;

/** A rectangle of an atlas page. The characters of a bitmap font "Font" are the pictures "Font:0", "Font:+" … */
export interface PictureData {
  kind: "picture";
  /** 0 when absent. */
  page?: number;
  frame: [x: number, y: number, width: number, height: number];
  /** Atlas pixels per design pixel; 1 when absent. */
  resolution?: number;
  /** Widths of the borders that don't stretch, in design pixels. */
  slice?: [left: number, top: number, right: number, bottom: number];
}

export interface ClipData {
  kind: "clip";
  /** The page that holds all frames; 0 when absent. */
  page?: number;
  frames: PictureData[];
  frameRate: number;
}

export interface ComponentData {
  kind: "component";
  size: [width: number, height: number];
  /**
   * How the component behaves by itself, and the children it works on (all may be missing):
   * - button, label: "title", "icon"; a button's controller "button" has the pages "up", "down",
   *   "selected", "selectedDown" and "off", of which some may be missing
   * - progress: "bar", which is as wide as at the maximum, "title"
   * - slider: "bar" as with progress, "grip", "title"
   * - dropdown: "title"; `options.item` is what opens: a component with a list "list" of buttons or labels
   */
  as?: "button" | "label" | "progress" | "slider" | "dropdown" | "scroll";
  /** Options of that behaviour, as `NodeOptions` of the same type has them. */
  options?: NodeOptions;
  /** Takes touches on its empty area too. */
  opaque?: boolean;
  /** False lets touches through, wherever the component is used. */
  touchable?: boolean;
  /** Children outside its rectangle aren't drawn. */
  clip?: boolean;
  /** The kind of panel that the component is, if it is one. */
  panel?: PanelKind;
  controllers?: ControllerData[];
  transitions?: Record<string, TransitionData>;
  children: NodeData[];
}

/** A screen covers everything; a popup lies over one. */
export type PanelKind = "screen" | "popup";

export interface ControllerData {
  name: string;
  pages: string[];
  selected?: number;
}

export type NodeType =
  "component" | "picture" | "clip" | "text" | "richtext" | "input" | "loader" | "list" | "shape" | "group";

export interface NodeData {
  type: NodeType;
  name?: string;
  box: [x: number, y: number, width: number, height: number];
  /**
   * How much of a growth of the parent's width (x, width) and height (y, height) the child takes over:
   * [0, 0, 0, 0] or absent stays, [1, 0, 0, 0] keeps to the right, [0, 0, 1, 1] stretches, [0.5, …] stays centred.
   */
  follow?: [x: number, y: number, width: number, height: number];
  /** "ui://Package/Item" of a component, picture or clip. */
  source?: string;
  /** Name of the group among the siblings that it belongs to. */
  group?: string;
  visible?: boolean;
  touchable?: boolean;
  /** The child says the same whatever the server will answer, so it shows at once. */
  stays?: boolean;
  grayed?: boolean;
  alpha?: number;
  rotation?: number;
  scale?: [x: number, y: number];
  /** Centre of scale and rotation, 0 to 1; `anchored` makes it the point that stands at x, y. */
  pivot?: [x: number, y: number];
  anchored?: boolean;
  /** Name of the sibling that cuts this child to its shape. */
  mask?: string;
  options?: NodeOptions;
  pages?: PageRule[];
}

/** What a controller's page changes on a node. Pages go by index; one that isn't listed keeps `otherwise`. */
export type PageRule =
  | { controller: string; what: "visible"; pages: number[] }
  | {
      controller: string;
      what:
        | "place"
        | "size"
        | "scale"
        | "alpha"
        | "rotation"
        | "grayed"
        | "color"
        | "text"
        | "icon"
        | "fontSize"
        /** The width of the outline. */
        | "outline";
      values: Record<number, PageValue>;
      otherwise: PageValue;
      /** How long the change takes, in milliseconds; at once when absent. */
      tween?: number;
    };

export type PageValue = number | boolean | string | [number, number];

/** One bag of options: each type reads those it knows. */
export interface NodeOptions {
  // text, richtext, input, and the title of a button or label
  text?: string;
  font?: string;
  fontSize?: number;
  color?: string;
  bold?: boolean;
  italic?: boolean;
  align?: "left" | "center" | "right";
  valign?: "top" | "middle" | "bottom";
  lineSpacing?: number;
  outline?: { color: string; width: number };
  /** "box": fixed size, lines wrap; "shrink": fixed size, text gets smaller; "height": lines wrap, height grows; "both": size by text. */
  fit?: "box" | "shrink" | "height" | "both";
  singleLine?: boolean;
  // input
  prompt?: string;
  maxLength?: number;
  restrict?: string;
  password?: boolean;
  /** How far beyond its box an input takes touches. */
  reach?: [left: number, top: number, right: number, bottom: number];
  // picture, loader, shape
  tint?: string;
  flipX?: boolean;
  fill?: { method: "horizontal" | "vertical" | "ring"; amount: number; clockwise?: boolean };
  /**
   * A loader shows its picture in its own size, fitted into the box, filling the box with its aspect kept, or
   * stretched; with "grow" it takes over the size of the picture.
   */
  loaderFit?: "none" | "contain" | "cover" | "stretch" | "grow";
  shape?: {
    kind: "rect" | "ellipse";
    fill?: string;
    fillAlpha?: number;
    line?: string;
    lineWidth?: number;
    radius?: number;
  };
  // button
  title?: string;
  selectedTitle?: string;
  /** Also what a loader shows at first. */
  icon?: string;
  selectedIcon?: string;
  mode?: "plain" | "check" | "radio";
  selected?: boolean;
  /** The controller page of the parent that the button selects and follows. */
  page?: { controller: string; index: number };
  sound?: string;
  // progress, slider
  value?: number;
  max?: number;
  min?: number;
  // list
  item?: string;
  /** The items that the list's item picker may choose beside `item`. */
  otherItems?: string[];
  /** "flowAcross" fills lines and scrolls down, "flowDown" fills columns and scrolls across, "pages" are grids side by side. */
  layout?: "column" | "row" | "flowDown" | "flowAcross" | "pages";
  columns?: number;
  rows?: number;
  gap?: [column: number, row: number];
  count?: number;
  selection?: "none" | "single" | "multiple";
  virtual?: boolean;
  // list, scrolling component
  scroll?: "none" | "vertical" | "horizontal" | "both";
  margin?: [left: number, top: number, right: number, bottom: number];
  snap?: boolean;
  /** Gaps grow or shrink a little where the view's end would cut a mere strip off a row. */
  wholeRows?: boolean;
  bounce?: boolean;
  scrollStep?: number;
  /** Scrolling stops at whole views; the layout "pages" does so by itself. */
  paged?: boolean;
  /** Controller of the parent that follows the page and turns it. */
  pageController?: string;
  // drop-down
  choices?: { label: string; value: string }[];
}

export interface TransitionData {
  autoPlay?: boolean;
  /** -1 repeats for ever. */
  times?: number;
  steps: TransitionStep[];
}

/** Times in milliseconds from the start of one play. */
export interface TransitionStep {
  at: number;
  /** Name of the child; absent for the component itself. */
  target?: string;
  /** With `relative`, "place" counts from where the child stands when the transition begins. */
  what:
    | "place"
    | "size"
    | "scale"
    | "alpha"
    | "rotation"
    | "color"
    | "visible"
    | "page"
    | "sound"
    | "label"
    | "transition";
  to?: PageValue;
  from?: PageValue;
  relative?: boolean;
  duration?: number;
  ease?: string;
  /** "page": controller name; "label": its name; "transition": name on the target; "sound": its URL. */
  name?: string;
}
