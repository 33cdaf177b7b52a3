import type { ScreenElement, Source } from "./ScreenElement";

export function jsx<P>(type: (props: P) => ScreenElement, props: P): ScreenElement {
  return type(props);
}
export const jsxs = jsx;

/** The place in a drawing that uses the shared piece which is being made. */
let user: Source | undefined;

/** Notes where an element was written, and if that is in a shared piece, also where a drawing uses it. */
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
  if (/screens.kit/.test(source.fileName)) return { ...type(props), source: { ...source, user } };
  const outer = user;
  user = source;
  const element = type(props);
  user = outer;
  return { ...element, source };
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
