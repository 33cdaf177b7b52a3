import Yoga, {
  Align,
  Direction,
  Edge,
  type Node as Flex,
  FlexDirection,
  Gutter,
  Justify,
  MeasureMode,
  PositionType,
  Wrap,
} from "yoga-layout";
import type { BoxProps, Edges, Placed } from "../../content/screens/kit/hosts";

export type { Flex };
export interface Size {
  width: number;
  height: number;
}

const config = Yoga.Config.create();
config.setPointScaleFactor(0);

const aligns = { start: Align.FlexStart, center: Align.Center, end: Align.FlexEnd, stretch: Align.Stretch };
const justifies = {
  start: Justify.FlexStart,
  center: Justify.Center,
  end: Justify.FlexEnd,
  between: Justify.SpaceBetween,
  around: Justify.SpaceAround,
  even: Justify.SpaceEvenly,
};
const sides = [Edge.Top, Edge.Right, Edge.Bottom, Edge.Left];

/** Top, right, bottom, left. */
export function edges(value: Edges = 0): [number, number, number, number] {
  if (typeof value === "number") return [value, value, value, value];
  return value.length === 2 ? [value[0], value[1], value[0], value[1]] : [...value];
}

/** Places an element in its parent. */
export function flexOf(props: Placed): Flex {
  const flex = Yoga.Node.create(config);
  if (props.width !== undefined) flex.setWidth(props.width);
  if (props.height !== undefined) flex.setHeight(props.height);
  if (props.minWidth !== undefined) flex.setMinWidth(props.minWidth);
  if (props.minHeight !== undefined) flex.setMinHeight(props.minHeight);
  if (props.grow !== undefined) {
    flex.setFlexGrow(props.grow);
    flex.setFlexShrink(1);
    flex.setFlexBasis(0);
  }
  if (props.self) flex.setAlignSelf(aligns[props.self]);
  const margin = edges(props.margin);
  sides.forEach((edge, i) => {
    if (margin[i]) flex.setMargin(edge, margin[i]);
  });
  const inset = [props.top, props.right, props.bottom, props.left].map(
    (side) => side ?? (props.cover ? 0 : undefined),
  );
  if (props.over || inset.some((side) => side !== undefined)) flex.setPositionType(PositionType.Absolute);
  sides.forEach((edge, i) => {
    const side = inset[i];
    if (side === undefined) return;
    const [share, pixels] = typeof side === "string" ? side.split(" ") : [side];
    flex.setPosition(edge, share as `${number}%`);
    if (pixels) flex.setMargin(edge, Number(pixels));
  });
  return flex;
}

/** Arranges the children of a box. */
export function arrange(flex: Flex, props: BoxProps): void {
  const centred = props.center || props.flow === "stack";
  flex.setFlexDirection(props.flow === "row" ? FlexDirection.Row : FlexDirection.Column);
  flex.setAlignItems(aligns[centred ? "center" : (props.align ?? "stretch")]);
  flex.setJustifyContent(justifies[props.justify ?? (centred ? "center" : "start")]);
  if (props.wrap) flex.setFlexWrap(Wrap.Wrap);
  if (props.gap) flex.setGap(Gutter.All, props.gap);
  const padding = edges(props.pad);
  sides.forEach((edge, i) => {
    if (padding[i]) flex.setPadding(edge, padding[i]);
  });
}

export function liftOut(flex: Flex): void {
  flex.setPositionType(PositionType.Absolute);
}

export const flows = (flex: Flex) => flex.getPositionType() !== PositionType.Absolute;

/** Gives a leaf the size of its content. */
export function measure(flex: Flex, natural: (maxWidth: number) => Size): void {
  flex.setMeasureFunc((width, mode) =>
    natural(mode === MeasureMode.Undefined ? Number.POSITIVE_INFINITY : width),
  );
}

export function layOut(root: Flex, width?: number, height?: number): Size {
  if (width !== undefined) root.setWidth(width);
  if (height !== undefined) root.setHeight(height);
  root.calculateLayout(undefined, undefined, Direction.LTR);
  return { width: root.getComputedWidth(), height: root.getComputedHeight() };
}

/** In a column that doesn't say how its children stand, those with a size of their own stand in the middle. */
export function alignAlone(flex: Flex): void {
  flex.setAlignSelf(Align.Center);
}
