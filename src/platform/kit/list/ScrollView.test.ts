import { expect, it } from "vitest";
import { stage } from "../../stage/Stage";
import { Component } from "../Component";
import { ScrollView } from "./ScrollView";

it("scrolls designed children both ways, and fingers find them where they show", () => {
  const map = new ScrollView();
  map.setSize(200, 200);
  map.apply({ scroll: "both", scrollStep: 10, margin: [5, 5, 5, 5] });
  const house = new Component();
  house.opaque = true;
  house.setSize(50, 50);
  house.setXY(400, 300);
  map.addChild(house);
  stage.root.addChild(map);

  const { scrollPane } = map;
  expect([scrollPane.contentWidth, scrollPane.contentHeight]).toEqual([450, 350]);
  scrollPane.scrollBySteps(50, 12);
  expect([scrollPane.x, scrollPane.y]).toEqual([450 - 190, 120]);
  expect(house.toStage()).toEqual({ x: 145, y: 185 });
  expect(stage.root.hitTest(150, 190)).toBe(house);
  expect(stage.root.hitTest(150, 180)).toBe(map);
  expect(stage.root.hitTest(150, 198)).not.toBe(house);
});
