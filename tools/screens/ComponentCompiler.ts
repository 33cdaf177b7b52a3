import type { BoxProps, ComponentProps } from "../../content/screens/kit/hosts";
import type { ScreenElement } from "../../content/screens/kit/ScreenElement";
import type { ComponentData, ControllerData, NodeData } from "../../src/platform/kit/format";
import { checkElement, checkUse } from "./checkElement";
import { compact, ownProps } from "./commonProps";
import { alignAlone, arrange, type Flex, flexOf, flows, layOut, liftOut, measure, type Size } from "./flex";
import { kinds, type Leaf } from "./nodes";
import { pageRules } from "./pageRules";
import { remarkOn, ScreenError } from "./ScreenError";
import type { Surroundings } from "./Surroundings";

type ComponentElement = ScreenElement & { tag: "component" };
type Four = [number, number, number, number];

/** An element in the layout. */
interface Spot {
  element: ScreenElement;
  flex: Flex;
  /** The box it stands in; none directly in the component. */
  within?: Spot;
  /** Name of the group it belongs to. */
  group?: string;
  /** Name of the group it is. */
  asGroup?: string;
}

/** How many pixels a component grows to see how its children follow. */
const growth = 120;
const rounded = (value: number) => Math.round(value * 1000) / 1000;

function boxOf({ flex, within }: Spot): Four {
  const [left, top] = within ? boxOf(within) : ([0, 0] as const);
  return [
    left + flex.getComputedLeft(),
    top + flex.getComputedTop(),
    flex.getComputedWidth(),
    flex.getComputedHeight(),
  ];
}

const SMALLEST_LETTERS = 22;

/** A box needs a group of its own when it can be found, hidden or changed. */
function groupName({ name, at, visible, alpha, grayed }: BoxProps, index: number): string | undefined {
  return name ?? (at || visible === false || alpha !== undefined || grayed ? `group_${index}` : undefined);
}

/** What stands in an untouchable box is untouchable, too. */
function touchableIn({ element, within }: Spot): boolean | undefined {
  return within && touchableIn(within) === false ? false : element.props.touchable;
}

function staysIn({ element, within }: Spot): boolean | undefined {
  return element.props.stays ?? (within && staysIn(within));
}

/** Lays out a component at its own size and at larger ones: the differences tell how each child follows. */
export class ComponentCompiler {
  private spots: Spot[] = [];
  private readonly props: ComponentProps;
  private readonly controllers: ControllerData[];

  constructor(
    private readonly root: ComponentElement,
    private readonly name: string,
    private readonly around: Surroundings,
  ) {
    this.props = root.props;
    this.controllers = Object.entries(this.props.controllers ?? {}).map(([name, given]) =>
      "pages" in given ? given : { name, pages: [...given] },
    );
  }

  /** The size it states, or what its content needs. */
  size(): Size {
    const [width, height] = [this.props.width, this.props.height].map((length) =>
      typeof length === "number" ? length : undefined,
    );
    if (width !== undefined && height !== undefined) return { width, height };
    const root = this.plant();
    const size = layOut(root, width, height);
    root.freeRecursive();
    return { width: Math.ceil(size.width), height: Math.ceil(size.height) };
  }

  /** Compiles the component as an item of its own, or for its place in another one. */
  compile(place?: Size): ComponentData {
    const { width, height } = place ?? this.size();
    checkElement(this.root, !place);
    const root = this.plant();
    const boxesAt = (w: number, h: number) => {
      layOut(root, w, h);
      return this.spots.map(boxOf);
    };
    const boxes = boxesAt(width, height);
    this.checkRoom(boxes, width, height);
    const wider = boxesAt(width + growth, height);
    const taller = boxesAt(width, height + growth);
    root.freeRecursive();

    const children = this.spots.flatMap((spot, i) => {
      const [box, wide, high] = [boxes[i], wider[i], taller[i]] as [Four, Four, Four];
      const follow: Four = [wide[0] - box[0], high[1] - box[1], wide[2] - box[2], high[3] - box[3]];
      const node = this.node(spot, box, follow.map((grown) => grown / growth) as Four, i);
      if (node?.type === "input") this.reachFrame(node, spot, boxes, [0, 0, width, height]);
      return node ?? [];
    });
    this.checkNames(children);
    const { as, opaque, clip, panel, transitions, touchable } = this.props;
    // Unless its options say otherwise, a scrolling component scrolls down.
    const options =
      as === "scroll" ? { scroll: "vertical" as const, ...this.props.options } : this.props.options;
    return compact<ComponentData>({
      kind: "component",
      size: [width, height],
      ...{ as, options, opaque, clip, transitions },
      ...(place ? {} : { touchable, panel }),
      controllers: this.controllers.length > 0 ? this.controllers : undefined,
      children,
    });
  }

  private plant(): Flex {
    this.spots = [];
    const { minWidth, minHeight } = this.props;
    const flex = flexOf({ minWidth, minHeight });
    this.fill(flex, this.root);
    return flex;
  }

  private fill(flex: Flex, box: ScreenElement & { tag: "box" | "component" }, within?: Spot) {
    const { props, children, source } = box;
    const group = within?.asGroup ?? within?.group;
    const add = (element: ScreenElement) => {
      const own = this.told(element, () => flexOf(element.props));
      const spot: Spot = { element, flex: own, within, group };
      flex.insertChild(spot.flex, flex.getChildCount());
      this.spots.push(spot);
      return spot;
    };
    this.told(box, () => arrange(flex, props));
    if (props.art)
      add({ tag: "picture", props: { art: props.art, cover: true }, children: [], text: "", source });
    children.forEach((child, i) => {
      const spot = add(child);
      if (props.flow === "stack" && i > 0) liftOut(spot.flex);
      if (child.tag === "box") {
        spot.asGroup = groupName(child.props, this.spots.length);
        this.fill(spot.flex, child, spot);
        return;
      }
      const inColumn = props.flow !== "row" && !props.align && !child.props.self;
      if (inColumn && child.tag !== "component" && !kinds[child.tag].stretches) alignAlone(spot.flex);
      measure(spot.flex, this.natural(child));
    });
  }

  private natural(element: ComponentElement | Leaf): (maxWidth: number) => Size {
    const size =
      element.tag === "component"
        ? new ComponentCompiler(element, this.name, this.around).size()
        : this.told(element, () =>
            kinds[element.tag].size(ownProps(element.props) as never, element.text, this.around),
          );
    return (maxWidth) => (typeof size === "function" ? this.told(element, () => size(maxWidth)) : size);
  }

  private node(spot: Spot, [x, y, width, height]: Four, follow: Four, index: number): NodeData | undefined {
    const { element, group, asGroup } = spot;
    checkElement(element);
    if (element.tag === "use")
      this.told(element, () => checkUse(element, this.around.item(element.props.item).element));
    if (element.tag === "box" && !asGroup) return undefined;
    const { name, visible, grayed, alpha, rotation, pivot, anchored, mask } = element.props;
    const scale =
      typeof element.props.scale === "number"
        ? [element.props.scale, element.props.scale]
        : element.props.scale;
    const node = {
      ...this.content(element, { width: Math.round(width), height: Math.round(height) }, index),
      ...{
        name: asGroup ?? name,
        group,
        visible,
        touchable: touchableIn(spot),
        stays: staysIn(spot),
        grayed,
        alpha,
        rotation,
        scale,
        pivot,
        anchored,
        mask,
      },
      box: [x, y, width, height],
    } as NodeData;
    if (element.tag === "text" || element.tag === "richtext") this.fitText(element, node, width);
    if (node.anchored && node.pivot)
      for (const [side, length] of [
        [0, 2],
        [1, 3],
      ] as const) {
        node.box[side] += node.box[length] * node.pivot[side];
        follow[side] += follow[length] * node.pivot[side];
      }
    node.box = node.box.map(Math.round) as Four;
    const follows = follow.map(rounded) as Four;
    // A group that moved would take its members along, which follow by themselves.
    if (element.tag !== "box" && follows.some((share) => share !== 0)) node.follow = follows;
    const pages = this.told(element, () => pageRules(element, node, this.controllers, this.around));
    if (pages.length > 0) node.pages = pages;
    return compact(node);
  }

  private content(
    element: ScreenElement,
    size: Size,
    index: number,
  ): Pick<NodeData, "type" | "source" | "options"> {
    if (element.tag === "box") return { type: "group" };
    if (element.tag === "component") {
      const name = `${this.name}.${element.props.name ?? index}`;
      const data = new ComponentCompiler(element, name, this.around).compile(size);
      return { type: "component", source: this.around.inner(name, data) };
    }
    const made = this.told(element, () =>
      kinds[element.tag].node(ownProps(element.props) as never, element.text, this.around),
    );
    const options = compact(made.options ?? {});
    if ((options.fontSize ?? SMALLEST_LETTERS) < SMALLEST_LETTERS)
      this.around.warn(remarkOn(element, `letters of ${options.fontSize} px are too small for a phone`));
    return { ...made, options: Object.keys(options).length > 0 ? options : undefined };
  }

  /** A text that got room of its own keeps to it; one that was as wide as its letters grows with them. */
  private fitText(element: Leaf & { tag: "text" | "richtext" }, node: NodeData, width: number): void {
    const options = node.options;
    if (!options || options.fit) return;
    if (Math.abs(width - this.natural(element)(Number.POSITIVE_INFINITY).width) > 1) {
      options.fit = "shrink";
      return;
    }
    options.fit = "both";
    const middle = { left: 0, center: 0.5, right: 1 }[options.align ?? "left"];
    if (middle && !node.pivot) Object.assign(node, { pivot: [middle, 0], anchored: true });
  }

  /** Lets the player touch a field wherever its frame is drawn, not only where its letters stand. */
  private reachFrame(node: NodeData, spot: Spot, boxes: readonly Four[], whole: Four): void {
    let frame = spot.within;
    while (frame && !(frame.element.props as BoxProps).art) frame = frame.within;
    if (!frame && !this.props.art) return;
    const boxAt = (one: Spot) => boxes[this.spots.indexOf(one)] as Four;
    const [left, top, width, height] = frame ? boxAt(frame) : whole;
    const [x, y, w, h] = boxAt(spot);
    const reach = [x - left, y - top, left + width - x - w, top + height - y - h].map(Math.round) as Four;
    node.options = { ...node.options, reach };
  }

  /** Warns of elements that don't fit into their box. With `left`, `top` … they may stand anywhere. */
  private checkRoom(boxes: readonly Four[], width: number, height: number): void {
    const ends = boxes.map(([x, y, w, h]) => ({ right: x + w, bottom: y + h }));
    this.spots.forEach(({ element, flex, within }, i) => {
      const end = ends[i];
      const room = within ? ends[this.spots.indexOf(within)] : { right: width, bottom: height };
      if (!end || !room || !flows(flex)) return;
      const wide = Math.round(end.right - room.right);
      const high = Math.round(end.bottom - room.bottom);
      if (wide > 1 || high > 1)
        this.around.warn(
          remarkOn(
            element,
            `${element.props.name ?? element.tag} needs ${Math.max(wide, high)} px more ${wide > 1 ? "width" : "height"} than its box has`,
          ),
        );
    });
  }

  /** Names of children and controllers that something refers to must be there, and only once. */
  private checkNames(children: readonly NodeData[]): void {
    const names = children.flatMap(({ name }) => name ?? []);
    const pages = this.controllers.map(({ name }) => name);
    const twice = names.find((name, i) => names.indexOf(name) < i);
    if (twice) throw new ScreenError(this.root, `two children of ${this.name} are called "${twice}"`);
    const steps = Object.values(this.props.transitions ?? {}).flatMap(({ steps }) => steps);
    const meant: [string, readonly string[], (string | undefined)[]][] = [
      ["child", names, [...children.map(({ mask }) => mask), ...steps.map(({ target }) => target)]],
      [
        "controller",
        pages,
        children.flatMap(({ options }) => [options?.page?.controller, options?.pageController]),
      ],
    ];
    for (const [kind, known, used] of meant)
      for (const name of used)
        if (name && !known.includes(name))
          throw new ScreenError(this.root, `${this.name} has no ${kind} "${name}"`);
  }

  /** Runs a step whose errors don't know where the element was written, and adds that. */
  private told<T>(element: ScreenElement, step: () => T): T {
    try {
      return step();
    } catch (error) {
      if (error instanceof ScreenError) throw error;
      throw new ScreenError(element, (error as Error).message, error as Error);
    }
  }
}
