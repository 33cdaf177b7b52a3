import type { Page, PageLook } from "../../content/screens/kit/hosts";
import type { ScreenElement } from "../../content/screens/kit/ScreenElement";
import type { ControllerData, NodeData, PageRule, PageValue } from "../../src/platform/kit/format";
import { ScreenError } from "./ScreenError";
import type { Surroundings } from "./Surroundings";

type Valued = Exclude<keyof PageLook, "show" | "tween">;

/** An element's values on pages that a rule doesn't list. */
const usual: Record<Valued, (node: NodeData) => PageValue> = {
  move: ({ box }) => [box[0], box[1]],
  size: ({ box }) => [box[2], box[3]],
  scale: ({ scale }) => scale ?? [1, 1],
  alpha: ({ alpha }) => alpha ?? 1,
  rotation: ({ rotation }) => rotation ?? 0,
  grayed: ({ grayed }) => grayed ?? false,
  color: ({ options }) => options?.color ?? options?.tint ?? "#ffffff",
  text: ({ options }) => options?.text ?? options?.title ?? "",
  icon: ({ type, source, options }) => (type === "picture" ? source : options?.icon) ?? "",
  fontSize: ({ options }) => options?.fontSize ?? 26,
  outline: ({ options }) => options?.outline?.width ?? 0,
};

export function pageRules(
  element: ScreenElement,
  node: NodeData,
  controllers: readonly ControllerData[],
  around: Surroundings,
): PageRule[] {
  return Object.entries(element.props.at ?? {}).flatMap(([controller, look]) => {
    const pages = controllers.find(({ name }) => name === controller)?.pages;
    if (!pages) {
      const known = controllers.map(({ name }) => name).join(", ") || "none";
      throw new ScreenError(element, `unknown controller "${controller}"; the component has: ${known}`);
    }
    const index = (page: Page) => {
      const at = pages.indexOf(String(page));
      if (at >= 0) return at;
      if (pages[Number(page)] !== undefined) return Number(page);
      throw new ScreenError(
        element,
        `"${controller}" has no page "${page}"; its pages are: ${pages.join(", ")}`,
      );
    };
    const value = (what: Valued, given: PageValue): PageValue => {
      if (what === "move" && Array.isArray(given)) return [node.box[0] + given[0], node.box[1] + given[1]];
      return what === "icon" && typeof given === "string" && given ? around.art(given).url : given;
    };
    const { show, tween, ...looks } = look;
    const rules: PageRule[] = [];
    if (show !== undefined)
      rules.push({ controller, what: "visible", pages: [show].flat().map((page) => index(page as Page)) });
    for (const [what, values] of Object.entries(looks) as [Valued, Record<Page, PageValue>][])
      rules.push({
        controller,
        what: what === "move" ? "place" : what,
        values: Object.fromEntries(
          Object.entries(values).map(([page, given]) => [index(page), value(what, given)]),
        ),
        otherwise: usual[what](node),
        ...(tween && { tween }),
      });
    return rules;
  });
}
