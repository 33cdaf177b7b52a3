import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { CSystemOpen } from "../../data/tables";
import type { BagDetailView } from "../../game/bag/BagDetailView";
import { NetMsg } from "../../net/NetMsg";
import { Component } from "../../platform/kit/Component";
import type { Controller } from "../../platform/kit/Controller";
import { List } from "../../platform/kit/list/List";
import { bindClass, createObject } from "../../platform/kit/Packages";
import { root } from "../../platform/kit/Root";
import { component, givePackage, node } from "../../platform/kit/testPackage";
import { App } from "../App";
import { questions } from "../module/questions";
import { NotificationMgr } from "../notice/NotificationMgr";
import { BaseItemView } from "./BaseItemView";
import { BaseSimpleView } from "./BaseSimpleView";
import { BaseView } from "./BaseView";
import { PanelStack, type TabPage } from "./PanelStack";
import type { Skin } from "./skin";
import { pass, startTrial } from "./trial";

const FEATURE = 7;
const HELP = [[1, 2, 3]];
const log: string[] = [];

class Page extends BaseSimpleView {
  label: string;
  override initSkin(): void {
    log.push("made");
  }
  override initData(): void {
    log.push(`${this.label} shows`);
  }
  override onDispose(): void {
    log.push(`${this.label} left`);
  }
}

const pages = ["One", "Two"].map((item) => ({
  cls: class extends Page {
    static override readonly skin = `Trial/${item}` as Skin;
  },
  param: { label: item },
})) satisfies TabPage[];

class FullPanel extends BaseView {
  static override readonly skin = "Trial/Panel" as Skin;
  static override readonly FuncId = FEATURE;
  override initSkin(): void {
    this.setTitleStr("商會");
  }
}

class Question extends BaseView {
  static override readonly skin = "Trial/Popup" as Skin;
  override initSkin(): void {
    this.outTouchAndClose = false;
  }
}

beforeAll(async () => {
  await startTrial({ FullPanel }, []);
  const titleBar = component([
    node("text", "title"),
    node("component", "Btn_Tips", { source: "ui://Trial/blank" }),
  ]);
  await givePackage("Trial", {
    row: component([], { as: "button" }),
    One: component([]),
    Two: component([]),
    blank: component([]),
    board: component(
      [
        node("text", ""),
        node("text", "caption", { stays: true }),
        node("text", "txt_place"),
        node("text", "second", { pages: [{ controller: "tabs", what: "visible", pages: [1] }] }),
      ],
      { controllers: [{ name: "tabs", pages: ["first", "second"] }] },
    ),
    titleBar,
    frame: component([
      node("component", "Btn_Title", { source: "ui://Trial/titleBar" }),
      node("group", "group_top", { box: [0, 5, 10, 10] }),
    ]),
    Popup: component([], { panel: "popup" }),
    Panel: component([
      node("component", "frame", { source: "ui://Trial/frame" }),
      node("component", "group_up", { source: "ui://Trial/blank", box: [0, 20, 10, 10] }),
    ]),
  });
});

it("a row of a list keeps listening while it is off the stage, until it is disposed, but counts no time", async () => {
  let heard = 0;
  let ticks = 0;
  class Row extends BaseItemView {
    override addEvent(): void {
      this.onNotices({ UPDATE_ITEM: () => heard++ });
      this.addTimer(10, -1, this.tick, this);
    }
    private tick(): void {
      ticks++;
    }
  }
  bindClass("Trial/row", Row);
  const row = createObject("Trial/row") as Row;
  const hears = () => {
    heard = 0;
    NotificationMgr.sendNotification("UPDATE_ITEM");
    return heard;
  };
  for (let i = 0; i < 2; i++) {
    App.stage.root.addChild(row);
    await pass(10);
    row.removeFromParent();
    await pass(10);
  }
  expect(ticks).toBe(2);
  expect(hears()).toBe(1);
  row.dispose();
  expect(hears()).toBe(0);
});

it("tabs make their page when they are first chosen, and show one at a time, which fits its place", () => {
  const parent = App.stage.root.addChild(new Component());
  const tabs = new List();
  tabs.apply({ item: "ui://Trial/row" });
  tabs.count = 2;
  const stack = new PanelStack(parent, tabs, pages);
  for (const index of [1, 1, 0]) {
    tabs.selectedIndex = index;
    stack.changedView();
  }
  parent.setSize(750, 900);
  App.stage.emit("resize");
  expect(stack.getViewClz(0)?.height).toBe(900);
  stack.dispose();
  expect(log).toEqual([
    "made",
    "One shows",
    "One left",
    "made",
    "Two shows",
    "Two left",
    "One shows",
    "One left",
  ]);
});

it("a panel finds the children of its frame, clears the notch and offers help", () => {
  vi.spyOn(App, "getBarHeight").mockReturnValue(50);
  CSystemOpen.hash.put(FEATURE, { id: FEATURE, help: JSON.stringify(HELP) } as never);
  const panel = new FullPanel();
  panel.show();
  panel.onResize();
  const { contentPane, Btn_Title, Btn_Tips } = panel;
  expect(Btn_Title?.getChild("title")).toHaveProperty("text", "商會");
  expect([contentPane?.getChild("group_up")?.y, contentPane?.getChild("group_top")?.y]).toEqual([70, 55]);
  expect(Btn_Tips?.visible).toBe(true);
  const open = vi.spyOn(App.ViewMgr, "openPanel").mockImplementation(() => {});
  Btn_Tips?.emit("tap", {} as never);
  expect(open).toHaveBeenCalledWith("ComViewHelpDialog", [HELP]);
  panel.hideImmediately();
  vi.restoreAllMocks();
});

it("a panel fits the window before it is filled, even if that has changed since it closed", () => {
  const heights: number[] = [];
  class Shop extends FullPanel {
    override initData(): void {
      heights.push(this.height);
    }
  }
  const shop = Shop.make();
  const { height } = App.stage;
  for (const now of [height, 1624, height]) {
    App.stage.height = now;
    shop.show();
    shop.hideImmediately();
  }
  expect(heights).toEqual([height, 1624, height]);
});

it("a panel has the settings of the kind that its drawing names, unless its class sets others", () => {
  const { modal, default_show_hide_animation, outTouchAndClose, isFullScene } = Question.make();
  expect([modal, default_show_hide_animation]).toEqual([true, true]);
  expect([outTouchAndClose, isFullScene]).toEqual([false, false]);
});

describe("what draws itself", () => {
  let drawn = 0;
  let board = 1;
  class Board extends BaseSimpleView.of("Trial/board" as Skin) {
    override addEvent(): void {
      this.asksByTab("tabs" as never);
      this.drawnOn("UPDATE_ITEM", "Rank_Update_Info");
    }
    override askServer(): void {
      questions.ask(NetMsg.CSgetRankMessage, { rankType: board });
    }
    draw(): void {
      drawn++;
    }
  }
  let view: Board;
  /** How often it was drawn, and which of its children show. */
  const look = () => {
    const seen = view.children.filter(({ onStage, visible }) => onStage && visible).map(({ name }) => name);
    return [drawn, seen.join(" ")];
  };

  beforeEach(() => {
    bindClass("Trial/board", Board);
    view = createObject("Trial/board") as Board;
    drawn = 0;
    board++;
    questions.onLineLost();
    App.stage.root.addChild(view);
  });
  afterEach(() => view.dispose());

  it("waits for answers that never came, then draws at once, and once a frame after its notices", async () => {
    const tell = () => NotificationMgr.sendNotification("UPDATE_ITEM");
    tell();
    await pass(20);
    expect(look()).toEqual([0, " caption"]);
    questions.onMessage(NetMsg.SCGetRankMessage);
    await pass(20);
    expect(look()).toEqual([1, " caption txt_place"]);
    tell();
    tell();
    expect(drawn).toBe(1);
    await pass(20);
    await pass(20);
    expect(drawn).toBe(2);
    view.removeFromParent();
    tell();
    await pass(20);
    App.stage.root.addChild(view);
    expect(look()).toEqual([3, " caption txt_place"]);
    view.removeFromParent();
    questions.onLineLost();
    App.stage.root.addChild(view);
    expect(look()).toEqual([3, " caption"]);
  });

  it("keeps the old tab in sight, but ignores taps on it, until the new one is known", async () => {
    questions.onMessage(NetMsg.SCGetRankMessage);
    await pass(20);
    const tabs = view.getController("tabs") as Controller;
    const deaf = () => view.children.filter((child) => root.isDeaf(child)).map(({ name }) => name);
    const turn = (page: number) => {
      board += page ? 100 : -100;
      tabs.selectedIndex = page;
    };
    turn(1);
    expect([...look(), deaf()]).toEqual([1, " caption txt_place", ["txt_place", "second"]]);
    turn(0);
    expect(look()).toEqual([2, " caption txt_place"]);
    await pass(300);
    expect(deaf()).toEqual([]);
    turn(1);
    questions.onLineLost();
    await pass(20);
    expect(drawn).toBe(2);
    view.inquire();
    questions.onMessage(NetMsg.SCGetRankMessage);
    await pass(20);
    expect([...look(), deaf()]).toEqual([3, " caption txt_place second", ["txt_place", "second"]]);
    await pass(300);
    expect(deaf()).toEqual([]);
  });

  it("asks again when the connection is restored, and doesn't wait for what the server passes over", async () => {
    questions.onLineLost();
    questions.onMessage(NetMsg.SCGetRankMessage);
    await pass(20);
    expect(drawn).toBe(0);
    view.inquire();
    questions.ask(NetMsg.CSHeartBeat, {});
    questions.onMessage(NetMsg.SCHeartBeat);
    await pass(20);
    expect(drawn).toBe(1);
  });
});

/** Never called: the compiler checks that each of these is a mistake. */
void mistakes;
function mistakes(detail: BagDetailView): void {
  // @ts-expect-error: there is no such page
  detail.pages.c_use.selectedPage = "sell";
  // @ts-expect-error: there is no such child
  detail.onTaps({ btn_sell: detail.hide });
  // @ts-expect-error: this notification carries a boolean
  detail.onNotices({ HIDE_TOPUI: (place: string) => detail.setTitleStr(place) });
  // @ts-expect-error: it carries nothing
  detail.sendNotification("UPDATE_ITEM", 5);
  // @ts-expect-error: it has no way to draw itself
  detail.drawnOn("UPDATE_ITEM");
  // @ts-expect-error: it needs an item
  App.ViewMgr.openPanel("BagDetailView");
  // @ts-expect-error: a tab is a number
  App.ViewMgr.openPanel("BagMainPanel", ["items"]);
}
