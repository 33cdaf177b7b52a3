import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { Component } from "../../platform/kit/Component";
import { root } from "../../platform/kit/Root";
import { stage } from "../../platform/stage/Stage";
import { App } from "../App";
import { NotificationMgr } from "../notice/NotificationMgr";
import type { PanelName } from "../registry/PanelResCfg";
import { BasePopupCDView } from "./BasePopupCDView";
import { BaseView } from "./BaseView";
import type { LayerName } from "./LayerMgr";
import { pass, startTrial } from "./trial";
import { ViewExclusionEnum } from "./ViewExclusion";

const log: string[] = [];

abstract class Trial extends BaseView {
  override initData(): void {
    log.push(`${this.clsName} ${this.extraParams ?? ""}`.trim());
  }
  override onDispose(): void {
    log.push(`-${this.clsName}`);
  }
}

const popup = (exclusion: ViewExclusionEnum) =>
  class extends Trial {
    constructor() {
      super();
      this.exclusion = exclusion;
    }
  };

const full = (layer: LayerName) =>
  class extends Trial {
    override initSkin(): void {
      this.isFullScene = true;
    }
    constructor() {
      super();
      this.layer = layer;
    }
  };

const panels = {
  AwardView: class AwardView extends popup(ViewExclusionEnum.com_AwardView) {},
  ServantGetPanel: class ServantGetPanel extends popup(ViewExclusionEnum.ServantGetPanel) {},
  PetGetView: class PetGetView extends popup(ViewExclusionEnum.pet_get_view) {},
  SenateNewTiltleView: class SenateNewTiltleView extends popup(ViewExclusionEnum.bosom_get_panel) {
    override initSkin(): void {
      this.isFullScene = true;
    }
  },
  MainView: class MainView extends full("LAYER_MAIN_UI") {},
  ServantMainView: class ServantMainView extends Trial {},
  PassMainView: class PassMainView extends full("LAYER_VIEW") {},
  MailMain: class MailMain extends full("LAYER_VIEW") {
    override keepsChat = true;
  },
  ShopMain: class ShopMain extends full("LAYER_VIEW_TOP") {},
  RankMainView: class RankMainView extends full("LAYER_VIEW") {},
  GuildMainView: class GuildMainView extends full("LAYER_VIEW") {},
  MarketMainView: class MarketMainView extends full("LAYER_VIEW") {
    override get hidesBar(): boolean {
      return true;
    }
  },
  MailDetailsPanel: class MailDetailsPanel extends Trial {
    override initSkin(): void {
      this.modal = true;
      this.default_show_hide_animation = true;
    }
    override onShown(): void {
      log.push("shown");
    }
  },
  /** Finds that it has nothing to show. */
  ShopExchagenView: class ShopExchagenView extends full("LAYER_VIEW") {
    override initData(): void {
      this.hide();
    }
  },
  ShopDoExchangeView: class ShopDoExchangeView extends Trial {
    override onResize(): void {
      throw new Error("no place");
    }
    override onShown(): void {
      throw new Error("nothing to show");
    }
  },
  RewardSmallPanel: class RewardSmallPanel extends BasePopupCDView {
    override initSkin(): void {
      this.clickClose = true;
      this.locktime = 1000;
    }
  },
};

const open = (name: PanelName, params?: unknown[]) => App.ViewMgr.openPanel(name, params);
const bring = (name: PanelName, params?: unknown[]) => App.ViewMgr.bringPanel(name, params);
const names = Object.keys(panels) as PanelName[];
const visible = () => names.filter((name) => App.ViewMgr.isShowAndVisible(name));

beforeAll(() =>
  startTrial(panels, [
    ...["preload", "Servant", "Pass", "Pet", "Mail"],
    ...["Shop", "Rank", "Guild", "Market", "Reward", "Senate"],
  ]),
);
beforeEach(() => {
  for (const name of names) App.ViewMgr.viewClzObj(name)?.hideImmediately();
  log.length = 0;
});

describe("opening", () => {
  it("shows the panel that the player asked for last, and those that come by themselves", async () => {
    open("MailMain", ["old"]);
    open("MailMain", ["new"]);
    await pass();
    expect(log.splice(0)).toEqual(["MailMain new"]);
    open("PetGetView");
    open("ShopMain");
    bring("ServantGetPanel", ["new"]);
    await pass();
    expect(log).toEqual(["ShopMain", "ServantGetPanel new"]);
  });

  it("doesn't happen any more when the panel is closed while it loads", async () => {
    open("MailMain");
    bring("ShopMain");
    App.ViewMgr.closePanel("MailMain");
    App.ViewMgr.closePanel("ShopMain");
    await pass();
    expect(visible()).toEqual([]);
  });

  it("doesn't happen any more when the player goes elsewhere meanwhile; what comes by itself comes", async () => {
    bring("SenateNewTiltleView");
    open("RewardSmallPanel");
    App.ViewMgr.cleanAndShowScene();
    await pass();
    expect(visible()).toEqual(["SenateNewTiltleView"]);
  });

  it("of panels that come by themselves keeps their order, whichever loads longer", async () => {
    for (const name of ["ShopMain", "SenateNewTiltleView"] as const) {
      open(name);
      await pass();
      App.ViewMgr.closePanel(name);
    }
    for (const name of ["RankMainView", "ShopMain", "SenateNewTiltleView"] as const) bring(name);
    await pass();
    expect([log.at(-1), visible()]).toEqual(["RankMainView", ["SenateNewTiltleView"]]);
    App.ViewMgr.closePanel("SenateNewTiltleView");
    expect(visible()).toEqual(["ShopMain"]);
    App.ViewMgr.closePanel("ShopMain");
    expect(visible()).toEqual(["RankMainView"]);
  });

  it("of a panel that comes by itself shows it above a tab that loads sooner", async () => {
    open("PassMainView");
    await pass();
    App.ViewMgr.closePanel("PassMainView");
    bring("GuildMainView");
    bring("PassMainView");
    await pass();
    expect([log.at(-1), visible()]).toEqual(["GuildMainView", ["GuildMainView"]]);
  });

  it("of a panel below another one leaves the bottom bar alone until the panel is uncovered", async () => {
    const bar = { setVisible: true };
    Object.assign(App, { mainDownView: bar });
    open("GuildMainView");
    await pass();
    App.ViewMgr.closePanel("GuildMainView");
    bring("MarketMainView");
    bring("GuildMainView");
    await pass();
    expect([log.at(-1), visible(), bar.setVisible]).toEqual(["MarketMainView", ["GuildMainView"], true]);
    App.ViewMgr.closePanel("GuildMainView");
    expect([visible(), bar.setVisible]).toEqual([["MarketMainView"], false]);
    Object.assign(App, { mainDownView: undefined });
  });

  it("of a scene doesn't happen any more on another tab", async () => {
    bring("PassMainView");
    App.ViewMgr.cleanAllScene();
    await pass();
    expect(visible()).toEqual([]);
  });

  it("opens afresh a panel that is just closing", async () => {
    open("MailDetailsPanel", [1]);
    await pass(400);
    App.ViewMgr.closePanel("MailDetailsPanel");
    await pass(100);
    open("MailDetailsPanel", [2]);
    await pass(100);
    expect(log).toEqual(["MailDetailsPanel 1", "shown", "-MailDetailsPanel", "MailDetailsPanel 2"]);
    // Closed while it still opens, a panel is gone at once, and its `onShown` isn't called later.
    App.ViewMgr.closePanel("MailDetailsPanel");
    await pass(1000);
    expect([visible(), log.at(-1)]).toEqual([[], "-MailDetailsPanel"]);
  });

  it("gives a panel that shows already its new parameters at once, and leaves it alone without any", async () => {
    open("MailMain", ["a hero"]);
    open("ShopMain");
    await pass();
    open("MailMain", ["another"]);
    open("MailMain");
    await pass();
    expect(log).toEqual(["MailMain a hero", "ShopMain", "-MailMain", "MailMain another"]);
    expect(visible()).toEqual(["MailMain"]);
    App.ViewMgr.closePanel("MailMain");
    expect(visible()).toEqual(["ShopMain"]);
  });

  it("isn't undone by closing what wasn't open", async () => {
    open("MailDetailsPanel");
    await pass(400);
    App.ViewMgr.closePanel("MailDetailsPanel");
    await pass(400);
    App.ViewMgr.closePanel("MailDetailsPanel");
    open("MailDetailsPanel");
    await pass(1000);
    expect(visible()).toEqual(["MailDetailsPanel"]);
  });

  it("of a view that closes itself at once leaves everything as it was", async () => {
    open("MainView");
    await pass();
    open("ShopExchagenView");
    await pass();
    expect(visible()).toEqual(["MainView"]);
  });
});

describe("announcements", () => {
  const announce = async (...names: (keyof typeof panels & PanelName)[]) => {
    for (const [index, name] of names.entries()) bring(name, [index]);
    await pass();
  };
  /** Closes one after the other and tells which they were. */
  const closeAll = () => {
    const seen: string[] = [];
    for (let names = visible(); names.length; names = visible()) {
      expect(names).toHaveLength(1);
      const [name] = names as [PanelName];
      seen.push(`${name} ${App.ViewMgr.viewClzObj(name)?.extraParams}`);
      App.ViewMgr.closePanel(name);
    }
    return seen;
  };

  it("take turns by their weight", async () => {
    await announce("ServantGetPanel", "AwardView", "PetGetView");
    expect(closeAll()).toEqual(["AwardView 1", "PetGetView 2", "ServantGetPanel 0"]);
    // The interrupted popup was only hidden, not opened again.
    expect(log.filter((line) => line === "ServantGetPanel 0")).toHaveLength(1);
  });

  it("of one class show one after the other", async () => {
    await announce("PetGetView", "PetGetView", "AwardView", "PetGetView");
    expect(closeAll()).toEqual(["AwardView 2", "PetGetView 0", "PetGetView 1", "PetGetView 3"]);
  });

  it("that fill the screen come back when another one has covered them", async () => {
    await announce("SenateNewTiltleView");
    open("ShopMain");
    await pass();
    expect(visible()).toEqual(["ShopMain"]);
    App.ViewMgr.closePanel("ShopMain");
    expect(closeAll()).toEqual(["SenateNewTiltleView 0"]);
  });

  it("that fill the screen stay above the scene of a tab that comes late", async () => {
    await announce("SenateNewTiltleView");
    bring("PassMainView");
    await pass();
    expect(closeAll()).toEqual(["SenateNewTiltleView 0", "PassMainView "]);
  });

  it("close a tooltip, but not news that hasn't been read", async () => {
    const [news, tip] = [new Component(), new Component()];
    root.popups.show(news);
    root.popups.show(tip, root);
    bring("AwardView");
    await pass();
    expect([news.onStage, tip.onStage]).toEqual([true, false]);
    root.popups.close();
  });

  it("stay above a screen that opens meanwhile", async () => {
    open("AwardView");
    await pass();
    open("ShopMain");
    await pass();
    expect(App.LayerMgr.viewTopLayer.children.at(-1)).toBe(App.ViewMgr.getView("AwardView"));
  });

  it("survive a jump that clears the screen, but for the one that shows", async () => {
    await announce("ServantGetPanel", "PetGetView", "PetGetView");
    App.ViewMgr.cleanAndShowScene();
    expect(closeAll()).toEqual(["PetGetView 2", "ServantGetPanel 0"]);
  });
});

it("keeps the way back out of a screen that fails to place itself", async () => {
  const reported = vi.spyOn(globalThis, "reportError").mockImplementation(() => {});
  open("ShopDoExchangeView");
  await pass();
  const view = App.ViewMgr.viewClzObj("ShopDoExchangeView") as BaseView;
  expect([view.hasListener("tap"), reported.mock.calls.length]).toEqual([true, 3]);
  reported.mockRestore();
});

it("lowers a popup on a low screen, as long as that is low", async () => {
  open("MailDetailsPanel");
  await pass();
  const popup = App.ViewMgr.viewClzObj("MailDetailsPanel") as BaseView;
  const heightOn = (screen: number) => {
    App.stage.height = screen;
    popup.onResize();
    return popup.height;
  };
  popup.contentPane = new Component();
  popup.height = 960;
  expect([heightOn(1334), heightOn(1000), heightOn(1334)]).toEqual([960, 880, 960]);
});

it("draws only the topmost of the views that cover everything", async () => {
  const seen: string[] = [];
  const bar = {
    set setVisible(value: boolean) {
      seen.push(`bar ${value}`);
    },
  };
  Object.assign(App, { mainDownView: bar });
  for (const name of ["MainView", "MailMain", "ShopMain"] as const) {
    open(name);
    await pass();
  }
  expect([visible(), seen.splice(0)]).toEqual([["ShopMain"], ["bar false"]]);
  App.ViewMgr.closePanel("ShopMain");
  App.ViewMgr.closePanel("MailMain");
  expect([visible(), seen]).toEqual([["MainView"], ["bar true", "bar true"]]);
  Object.assign(App, { mainDownView: undefined });
});

it("leaves the chat strip over the topmost screen if that keeps it", async () => {
  const places: string[] = [];
  const onPlace = (screen: BaseView | null) => places.push(screen?.clsName ?? "home");
  NotificationMgr.addNotification("CHANGE_CHAT_VIEW_LAYOUT", onPlace, places);
  for (const name of ["MainView", "MailMain", "ShopMain"] as const) {
    open(name);
    await pass();
  }
  App.ViewMgr.closePanel("ShopMain");
  App.ViewMgr.closePanel("MailMain");
  expect(places).toEqual(["MailMain", "home", "MailMain", "home"]);
  NotificationMgr.removeNotification("CHANGE_CHAT_VIEW_LAYOUT", onPlace, places);
});

it("uncovers the estate on its own tab only", async () => {
  const estate = {
    visible: false,
    set setVisible(value: boolean) {
      this.visible = value;
    },
  };
  Object.assign(App.LayerMgr, { mainScene: estate });
  open("MainView");
  await pass();
  const afterMail = async () => {
    open("MailMain");
    await pass();
    App.ViewMgr.closePanel("MailMain");
    return estate.visible;
  };
  expect(await afterMail()).toBe(true);
  open("ServantMainView");
  await pass();
  expect(await afterMail()).toBe(false);
  Object.assign(App.LayerMgr, { mainScene: null });
});

it("keeps the dark layer right beneath the topmost modal window", async () => {
  open("MailMain");
  await pass();
  expect(root.modalLayer.parent).toBe(null);
  open("MailDetailsPanel");
  await pass();
  const { viewTopLayer } = App.LayerMgr;
  expect(viewTopLayer.children).toEqual([root.modalLayer, App.ViewMgr.viewClzObj("MailDetailsPanel")]);
  for (const name of ["ShopMain", "MailDetailsPanel"] as const) {
    open(name);
    await pass();
  }
  expect(viewTopLayer.getChildIndex(root.modalLayer)).toBe(1);
  App.ViewMgr.viewClzObj("MailDetailsPanel")?.hideImmediately();
  expect(root.modalLayer.parent).toBe(null);
});

it("keeps a dialog from a second tap on the screen that has covered it", async () => {
  open("MailDetailsPanel");
  bring("ShopMain");
  await pass();
  for (let i = 0; i < 10; i++) stage.showFrame(100);
  const dialog = App.ViewMgr.viewClzObj("MailDetailsPanel") as BaseView;
  const isDeaf = () => root.isDeaf(dialog);
  expect(isDeaf()).toBe(false);
  App.ViewMgr.closePanel("ShopMain");
  expect(isDeaf()).toBe(true);
});

it("presses nothing beneath a popup that is gone at the first of two taps", async () => {
  open("MailDetailsPanel");
  await pass();
  for (let i = 0; i < 10; i++) stage.showFrame(100);
  const dialog = App.ViewMgr.viewClzObj("MailDetailsPanel") as BaseView;
  dialog.default_show_hide_animation = false;
  dialog.hide();
  dialog.default_show_hide_animation = true;
  expect([dialog.isShowing, root.isDeaf(root)]).toEqual([false, true]);
});

it("locks a popup against early taps, each time it becomes visible", async () => {
  open("RewardSmallPanel");
  await pass();
  const popup = App.ViewMgr.viewClzObj("RewardSmallPanel") as BasePopupCDView;
  await pass(100);
  popup.onClickPanel();
  expect([popup.isShowing, popup.isCanClose]).toEqual([true, false]);
  await pass(1500);
  expect(popup.isCanClose).toBe(true);
  popup.visible = false;
  popup.visible = true;
  await pass(900);
  expect(popup.isCanClose).toBe(false);
  await pass(200);
  popup.onClickPanel();
  expect(popup.isShowing).toBe(false);
  // A second tap would press what lay beneath.
  expect(root.isDeaf(root)).toBe(true);
});

it("takes everything off that a view registered when it leaves", async () => {
  open("MailMain");
  await pass();
  const view = App.ViewMgr.viewClzObj("MailMain") as BaseView;
  let heard = 0;
  const hear = () => heard++;
  view.addNotification("UPDATE_ITEM", hear);
  view.addTimer(10, -1, hear, view);
  App.ViewMgr.closePanel("MailMain");
  NotificationMgr.sendNotification("UPDATE_ITEM");
  await pass(50);
  expect(heard).toBe(0);
});
