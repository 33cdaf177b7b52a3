import type { Screens } from "../../../build/types/screens";
import type { Component } from "../../platform/kit/Component";
import { createObject } from "../../platform/kit/Packages";
import { getOrMake } from "../../platform/util/getOrMake";

const tips = new Map<string, Component>();

/** The one tip that is made of an item, to be filled anew each time it shows. */
export function tipOf<Name extends keyof Screens & string>(name: Name): Component<Screens[Name]> {
  return getOrMake(tips, name, () => createObject(name) as Component) as Component<Screens[Name]>;
}
