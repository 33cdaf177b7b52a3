import { expect, it } from "vitest";
import { bindComponents } from "../boot/bindings";
import { addClasses } from "../core/registry/classes";
import { List } from "../platform/kit/list/List";
import { stage } from "../platform/stage/Stage";
import { useScreens } from "../ui/widgets/trial";
import { ListPageComp } from "./ListPageComp";

const tap = { stop() {} } as never;

it("turns the pages of a list", async () => {
  await useScreens("Spare");
  addClasses({ ListPageComp });
  bindComponents();
  const list = stage.root.addChild(new List());
  list.apply({ layout: "pages", columns: 1, rows: 3, item: "ui://UILibNew/xiaoxing", scroll: "horizontal" });
  list.setSize(100, 120);
  list.count = 7;
  const pages = stage.root.addChild(ListPageComp.make());
  const { txt_page, btn_left, btn_right } = pages.parts;
  const look = () => [txt_page.text, btn_left.enabled, btn_right.enabled];
  pages.setPageData(list);
  expect(look()).toEqual(["1/3", false, true]);
  for (let i = 0; i < 2; i++) btn_right.emit("tap", tap);
  expect(look()).toEqual(["3/3", true, false]);
});
