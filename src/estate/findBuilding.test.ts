import { expect, it } from "vitest";
import { BuildData } from "../game/buildings/BuildData";
import { ProductVo } from "../game/buildings/ProductVo";
import { Build } from "./Build";
import { findBuilding } from "./findBuilding";

function building(kind: number, level: number, y: number): Build {
  const display = new Build();
  const data = new BuildData();
  data.buildId = kind;
  data.getBuildLv = () => level;
  display.data = data;
  display.y = y;
  return display;
}

function goods(id: number): Build {
  const display = new Build();
  display.data = Object.assign(Object.create(ProductVo.prototype), { buildId: id });
  return display;
}

const town = [
  building(1, 3, 100),
  building(1, 2, 200),
  building(1, 2, 150),
  building(2, 2, 300),
  building(2, 2, 400),
  goods(3),
];

it.each([
  ["the highest one", [1], 100],
  ["the upper one of two that can merge", [1, true], 150],
  ["one of a level", [1, false, 2], 150],
  ["the lower one, of later kinds", [2], 400],
  ["none", [3], undefined],
] as const)("finds %s", (_, [kind, wantsPair, level], y) => {
  expect(findBuilding(town, kind, wantsPair, level)?.y).toBe(y);
});
