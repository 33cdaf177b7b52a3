import { beforeAll, expect, it } from "vitest";
import { CtrlConst } from "../src/core/module/CtrlConst";
import { NetMsg } from "../src/net/NetMsg";
import { EsystemType } from "../src/ui/open/EsystemType";
import { Client } from "./Client";

const { Guild, SignEveryDay } = EsystemType;

let client: Client;
beforeAll(async () => {
  client = await Client.start();
  (await client.role()).change({ level: 4 });
  await client.enter();
});

const isOpen = (systemId: number) =>
  client.page.evaluate((id) => App.SysOpenMgr.checkIsOpen(id, true), systemId);

const popupShows = () => client.page.evaluate(() => App.ViewMgr.isShowAndVisible("SystemOpenView"));

it("refuses a closed feature, and announces it when it opens", async () => {
  const { page } = client;
  expect(await isOpen(Guild)).toEqual({ val: false, msg: "身份達到6級後開啟" });
  await page.evaluate((id) => App.NetManager.sendMsg(id, { text: "setlevel 6" }), NetMsg.CSGMCmd);
  await client.shows("SystemOpenView");
  expect(await isOpen(Guild)).toEqual({ val: true });
  await page.waitForFunction(() => App.ViewMgr.getView("SystemOpenView")?.isCanClose);
  await client.tap("SystemOpenView", "btn_ok");
  await client.gone("SystemOpenView");
});

it("doesn't cover a battle", async () => {
  const { page, standins } = client;
  await page.evaluate(() => {
    App.BusinessUtil.Model.isStartBattle = true;
  });
  standins.game.push("SCUpdateSysOpenId", { newOpenSysId: [Guild] });
  await page.waitForFunction(() => App.ViewMgr.isShow("SystemOpenView"));
  expect(await popupShows()).toBe(false);
  await page.evaluate((ctrl) => {
    App.BusinessUtil.Model.isStartBattle = false;
    App.ControllerMgr.getCtr(ctrl).sendNotification("Business_BattleView_Clsoe");
  }, CtrlConst.SystemOpenCtrl as const);
  expect(await popupShows()).toBe(true);
});

it("has the badges of the open features", async () => {
  await client.page.waitForFunction(
    ([ctrl, module]) => App.ControllerMgr.getCtr(ctrl).model.getRedPointFlag(module),
    [CtrlConst.RedPointCtrl, SignEveryDay] as const,
  );
});
