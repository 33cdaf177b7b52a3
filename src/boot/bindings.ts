import { allClasses, findClass } from "../core/registry/classes";
import { BaseView } from "../core/view/BaseView";
import type { Component } from "../platform/kit/Component";
import { bindClass } from "../platform/kit/Packages";
import { sharedItems } from "./sharedItems";

/** Every component with a class of its own is made of that class from now on. */
export function bindComponents(): void {
  for (const Class of allClasses()) {
    const skin = itemOf(Class);
    if (skin) bindClass(skin, Class as new () => Component<object>);
  }
  for (const [item, className] of sharedItems) {
    const Class = findClass(className);
    if (Class) bindClass(item, Class);
  }
}

/** The item that a class was declared with by `.of(item)`; a panel makes its item itself. */
function itemOf(Class: object & { prototype: unknown }): string | undefined {
  const Base = Object.getPrototypeOf(Class);
  return Object.hasOwn(Base, "skin") && !(Class.prototype instanceof BaseView) ? Base.skin : undefined;
}
