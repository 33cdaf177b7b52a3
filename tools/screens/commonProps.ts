import type { Common } from "../../content/screens/kit/hosts";

export const common: Record<keyof Common, true> = {
  width: true,
  height: true,
  minWidth: true,
  minHeight: true,
  grow: true,
  self: true,
  margin: true,
  left: true,
  right: true,
  top: true,
  bottom: true,
  over: true,
  cover: true,
  at: true,
  name: true,
  visible: true,
  touchable: true,
  stays: true,
  grayed: true,
  alpha: true,
  rotation: true,
  scale: true,
  pivot: true,
  anchored: true,
  mask: true,
};

/** The properties of one kind of element, without those that all of them have. */
export function ownProps<P extends Common>(props: P): Omit<P, keyof Common> {
  return Object.fromEntries(Object.entries(props).filter(([key]) => !(key in common))) as Omit<
    P,
    keyof Common
  >;
}

/** The record without what isn't set. */
export function compact<T extends object>(record: T): T {
  return Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined)) as T;
}
