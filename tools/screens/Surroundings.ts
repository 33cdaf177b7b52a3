import type { ScreenElement } from "../../content/screens/kit/ScreenElement";
import type { ComponentData } from "../../src/platform/kit/format";
import type { Size } from "./flex";

export interface Found {
  url: string;
  size: Size;
  /** What an item was written as. */
  element?: ScreenElement;
}

/** What a component needs to know of the packages around it. Missing names throw. */
export interface Surroundings {
  /** "Item" of this package or "Package/Item". */
  item(name: string): Found;
  /** A picture, by part or item name. */
  art(name: string): Found;
  /** Adds an item for a component that stands inside another one; answers its address. */
  inner(name: string, data: ComponentData): string;
  warn(message: string): void;
}
