import { beforeAll, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { ColorUtil } from "../../core/text/ColorUtil";
import { CItem } from "../../data/tables";
import { bindClass, createObject } from "../../platform/kit/Packages";
import { component, givePackage, node } from "../../platform/kit/testPackage";
import { BagDataMgr } from "./BagDataMgr";
import { BagGridItem } from "./BagGridItem";
import { createDto } from "./records";

const GOOD = 4;
const LEGEND = 5;
const PEERLESS = 6;

let cell: BagGridItem;

beforeAll(async () => {
  const loaders = ["icon", "loadQuaBg", "loader_bosomType"].map((name) => node("loader", name));
  const texts = ["num", "txt_itemName"].map((name) => node("text", name));
  const others = ["group_num", "img_sel", "redPoint"].map((name) => node("group", name));
  await givePackage("UILibNew", {
    GridItem: component(
      [...loaders, ...texts, ...others, node("component", "effContent", { source: "ui://UILibNew/box" })],
      {
        as: "button",
      },
    ),
    box: component([]),
  });
  bindClass("UILibNew/GridItem", BagGridItem);
  for (const quality of [GOOD, LEGEND, PEERLESS]) {
    CItem.hash.put(quality, { id: quality, Icon: 0, quality, itemName: `第${quality}` } as CItem);
  }
  cell = App.stage.root.addChild(createObject("UILibNew/GridItem") as BagGridItem);
});

it("glows for the best items only, and while it can be seen", () => {
  const played = vi.spyOn(MovieClipBase.prototype, "playMC").mockImplementation(() => {});
  const glows = () => cell.parts.effContent.children.length;
  const seen = [LEGEND, GOOD, PEERLESS].map((id) => {
    cell.setData(createDto(id));
    return glows();
  });
  expect(seen).toEqual([1, 0, 1]);
  expect(played.mock.calls.map(([url]) => url.split("/").at(-1))).toEqual(["goldEff", "redEff"]);
  cell.removeFromParent();
  expect(glows()).toBe(0);
  App.stage.root.addChild(cell);
  expect(glows()).toBe(1);
  vi.restoreAllMocks();
});

it("writes counts short, and what is needed in full and in colour", () => {
  const { num, txt_itemName } = cell.parts;
  cell.isShowName = true;
  cell.setData(createDto(GOOD, 0, 10_000));
  expect([num.text, txt_itemName.text]).toEqual(["x10K", "第4"]);
  BagDataMgr.getInstance().initBagData([{ baseId: GOOD, objId: 1, count: 12_000 }]);
  cell.setOtherNum(3);
  expect([num.text, num.color]).toEqual(["12000/3", ColorUtil.C_40ad66]);
  cell.setOtherNum(12_001);
  expect([num.text, num.color]).toEqual(["12000/12001", ColorUtil.C_ea3f3f]);
});

it("is empty for an item that no table knows, whatever it showed before", () => {
  cell.setData(createDto(GOOD));
  cell.setData(createDto(99));
  expect([cell.dto, cell.parts.icon.url, cell.parts.txt_itemName.text]).toEqual([null, "", ""]);
  expect(cell.parts.group_num.visible).toBe(false);
});
