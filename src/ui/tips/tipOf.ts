import type { Screens } from "../../../build/types/screens";
import type { Component } from "../../platform/kit/Component";
import { createObject } from "../../platform/kit/Packages";
import { root } from "../../platform/kit/Root";
import { getOrMake } from "../../platform/util/getOrMake";

const tips = new Map<string, Component>();

/** The one instance of a tip from the screens, to be filled anew each time it shows. */
export function tipOf<Name extends keyof Screens & string>(name: Name): Component<Screens[Name]> {
  return getOrMake(tips, name, () => createObject(name) as Component) as Component<Screens[Name]>;
}

/** Shows a tip over what was tapped, in the middle of the screen's width, until the next touch. */
export function showAbove(tip: Component, target: Component): void {
  root.popups.show(tip, target, "above");
  tip.x = (root.width - tip.width) / 2;
}
