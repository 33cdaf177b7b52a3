import { expect, it } from "vitest";
import type { ScreenElement } from "../content/screens/kit/ScreenElement";
import { rowsOf } from "../src/data/rows";
import { CTaskGuideStep } from "../src/data/tables";
import { ownWayOf } from "../src/game/guide/ownWays";
import { loadPackage, packageNames } from "./screens/loadPackage";
import { sourceClasses } from "./sourceClasses";
import { loadTables } from "./tables/pack";

const NONE = "0";
/** Targets that are found by code, not by name. */
const searched = [
  "findHideLvlBuildById",
  "findCanAppointBuild",
  "findBestBusiness",
  "farmland",
  "kuojianBtn",
  "miningBtn",
];
/** What floats over the map. */
const bars: Record<string, string> = {
  operationView: "Build/OperationView",
  OperationView2: "Build/OperationView2",
};
const notPanels: Record<string, string> = { OperationFarmView: "Build/OperationFarmView" };

const items = new Map<string, ScreenElement>();
const itemNamed = (name: string, home: string) => items.get(name.includes("/") ? name : `${home}/${name}`);

interface Place {
  element: ScreenElement | undefined;
  home: string;
}

/** The children of an element. Boxes only lay out, so their children count as those of the item around them. */
const childrenOf = (element: ScreenElement): ScreenElement[] =>
  element.children.flatMap((child) => (child.tag === "box" ? [child, ...childrenOf(child)] : [child]));

function childNamed({ element, home }: Place, name: string): Place {
  const child = element && childrenOf(element).find(({ props }) => props.name === name);
  if (child?.tag !== "use") return { element: child, home };
  const [owner = home] = child.props.item.includes("/") ? child.props.item.split("/") : [];
  return { element: itemNamed(child.props.item, home), home: owner };
}

function rowOf(place: Place, list: string, name: string): Place {
  const { element, home } = childNamed(place, list);
  const [item = ""] = element?.tag === "list" ? [element.props.item ?? ""].flat() : [];
  const [owner = home] = item.includes("/") ? item.split("/") : [];
  const row: Place = { element: itemNamed(item, home), home: owner };
  const [, child] = name.split("|");
  return child ? childNamed(row, child) : row;
}

it("points all steps of guides at what is there", async () => {
  loadTables();
  for (const name of await packageNames())
    for (const [item, element] of (await loadPackage(name)).components) items.set(`${name}/${item}`, element);
  const classes = sourceClasses();

  const isThere = (step: Readonly<CTaskGuideStep>): boolean => {
    const { viewName, viewName2, isList, comName, buildId } = step;
    if (step.storyId > 0 || searched.includes(comName)) return true;
    if (viewName === "MainScene" && !bars[viewName2]) return buildId > 0;
    const skin = bars[viewName2] ?? notPanels[viewName] ?? classes.get(viewName)?.item;
    if (!skin) return false;
    if (ownWayOf(step)) return true;
    const [home = ""] = skin.split("/");
    const panel: Place = { element: items.get(skin), home };
    const container = viewName2 === NONE || bars[viewName2] ? panel : childNamed(panel, viewName2);
    return !!(isList === NONE ? childNamed(container, comName) : rowOf(container, isList, comName)).element;
  };
  const lost = rowsOf(CTaskGuideStep).filter((step) => !isThere(step));
  expect(lost.map(({ id, viewName, comName }) => `step ${id}: ${viewName} has no ${comName}`)).toEqual([]);
}, 120_000);
