import { allClasses, findClass } from "../core/registry/classes";
import { BaseView } from "../core/view/BaseView";
import type { Component } from "../platform/kit/Component";
import { bindClass } from "../platform/kit/Packages";

/** Shared components that have a class of their own wherever a package uses them. */
const bindings: readonly [item: string, className: string][] = [
  ["UILibNew/com_Slider", "SliderComp"],
  ["UILibNew/com_Slider_1", "SliderComp"],
  ["UILibNew/GridItem", "BagGridItem"],
  ["UILibNew/GridItem_1", "BagIcontem"],
  ["UILibNew/headCircle", "CircleHead"],
  ["UILibNew/HeadItem", "PersonHeadItem"],
  ["UILibNew/HeadItem_1", "PersonHeadItem"],
  ["UILibNew/RoleHeadInfo", "RoleHeadInfo"],
  ["UILibNew/btnResAdd", "ResCostComp"],
  ["UILibNew/btnResCost", "ResCostComp"],
  ["UILibNew/btnResCostNoBG", "ResCostComp"],
  ["UILibNew/btnResCostNew", "ResCostCompNew"],
  ["UILibNew/comp_selCheck", "CompCheckSel"],
  ["Tips/comp_goodsTips", "GoodsTips"],
  ["UILibNew/lab_align", "ComLabelAlign"],
  ["UILibNew/JobTypeItem", "ComServantJobItem"],
  ["UILibNew/titleCom", "TitleCom"],
  ["UILibNew/RankInfoItem0", "RankdetailItem"],
  ["UILibNew/item_hero_bg", "ServantBgItem"],
];

/** Every component with a class of its own is made of that class from now on. */
export function bindComponents(): void {
  for (const Class of allClasses()) {
    const skin = itemOf(Class);
    if (skin) bindClass(skin, Class as new () => Component<object>);
  }
  for (const [item, className] of bindings) {
    const Class = findClass<new () => Component<object>>(className);
    if (Class) bindClass(item, Class);
  }
}

/** The item that a class was declared with by `.of(item)`; a panel makes its item itself. */
function itemOf(Class: object & { prototype: unknown }): string | undefined {
  const Base = Object.getPrototypeOf(Class);
  return Object.hasOwn(Base, "skin") && !(Class.prototype instanceof BaseView) ? Base.skin : undefined;
}
