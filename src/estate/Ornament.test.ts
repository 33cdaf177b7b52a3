import { expect, it } from "vitest";
import { testTown } from "../../tools/map/testTown";
import { ItemDisplay } from "../engine/map/ItemDisplay";
import { ItemModeData } from "../engine/map/ItemModeData";
import { MainSceneData } from "../engine/map/MainSceneData";
import { Ornament } from "./Ornament";

it("a tree takes no room, gives way to a house and is back when that has gone", () => {
  const estate = new MainSceneData();
  estate.initGridData(testTown("...", "...", "..."));
  const tree = new Ornament(Object.assign(new ItemModeData(), { modeId: "tree" }), estate.getGrid(1, 1));
  const house = new ItemDisplay();
  house.setItemModeData(Object.assign(new ItemModeData(), { px: 0, py: 120 }));
  expect(estate.hasRoom(house)).toBe(true);
  estate.place(house);
  expect(tree.isFelled).toBe(true);
  estate.del(house);
  expect(tree.isFelled).toBe(false);
});
