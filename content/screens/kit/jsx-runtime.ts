import type { ScreenElement, Source } from "./ScreenElement";

export function jsx<P>(type: (props: P) => ScreenElement, props: P): ScreenElement {
  return type(props);
}
export const jsxs = jsx;

/** Notes where an element was written: in the screen's own file, not in that of a shared piece. */
export function jsxDEV<P>(
  type: (props: P) => ScreenElement,
  props: P,
  _key: unknown,
  _static: boolean,
  source: Source,
): ScreenElement {
  if (typeof type !== "function")
    throw new Error(
      `${source.fileName}:${source.lineNumber}: unknown element: ${type} (imported under that name?)`,
    );
  return { ...type(props), source };
}

export declare namespace JSX {
  type Element = ScreenElement;
  interface ElementChildrenAttribute {
    children: unknown;
  }
  interface IntrinsicAttributes {
    key?: string;
  }
}
