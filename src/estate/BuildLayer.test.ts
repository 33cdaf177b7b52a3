import { expect, it } from "vitest";
import { ItemDisplay } from "../engine/map/ItemDisplay";
import { TileUtils } from "../engine/map/TileUtils";
import { stage } from "../platform/stage/Stage";
import { BuildLayer } from "./BuildLayer";

it("stacks the displays in sight, and moves only those that come, go or are carried", () => {
  const layer = stage.root.addChild(new BuildLayer());
  const log: string[] = [];
  const house = (name: string, x: number, y: number) => {
    const display = new ItemDisplay();
    display.name = name;
    const place = TileUtils.tileToPixel(x, y);
    display.setXY(place.x, place.y);
    display.on("added", () => log.push(`+${name}`));
    display.on("removed", () => log.push(`-${name}`));
    return display;
  };
  const [back, middle, front, field] = [
    house("back", 4, 10),
    house("middle", 8, 10),
    house("front", 12, 10),
    house("field", 2, 10),
  ];
  field.isDoDepth = false;
  const order = () => layer.children.map(({ name }) => name).join(" ");

  layer.show([front, field, back], null);
  expect(order()).toBe("back front field");
  log.length = 0;
  layer.show([front, middle, field], null);
  expect(order()).toBe("middle front field");
  expect(log.sort()).toEqual(["+middle", "-back"]);
  layer.show([front, middle, field], middle);
  expect(order()).toBe("front field middle");
  expect(log).toHaveLength(2);
});
