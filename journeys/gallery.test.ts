import { beforeAll, expect, it } from "vitest";
import type { TextField } from "../src/platform/text/TextField";
import { heroesOf } from "../standin/game/Heroes";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const [GUEST, HERMIT] = [2011, 2012];
const FIRST = "謝蘭亭";
/** Hero coins, and how many the first guest costs. */
const [COIN, PRICE] = [3001, 600];

let client: Client;
let role: Role;
let sent = 0;
/** The connection is cut when the next request comes. */
let isFatal = false;

beforeAll(async () => {
  client = await Client.start({
    watch({ name }) {
      if (name !== "CSactivationGoods") return;
      sent++;
      if (isFatal) client.standins.game.dropAll();
      isFatal = false;
    },
  });
  await client.enter();
  role = await client.role();
  role.bag.give([[COIN, 3 * PRICE]]);
  await client.page.evaluate(() => {
    App.SysOpenMgr.checkIsOpen = () => ({ val: true });
    App.ViewMgr.openPanel("EmployMainView");
  });
  await client.shows("EmployMainView");
});

const guest = () =>
  client.page.evaluate(() => {
    const { list, txt_name } = viewOf("EmployManPanel").parts;
    const [row] = list.rowsInView;
    return [txt_name.text, row?.pages.c1.selectedPage];
  });

it("recruits a guest and a confidant at one price, however often the button is hit", async () => {
  await client.tap("EmployMainView", "btn_type_1");
  await client.shows("EmployManPanel");
  const [name] = await guest();
  await client.tap("EmployManPanel", "btn_tab_2");
  await expect.poll(async () => (await guest())[0]).not.toBe(name);
  await client.tap("EmployManPanel", "btn_tab_1");
  await expect.poll(guest).toEqual([name, "open"]);

  const before = role.bag.count(COIN);
  await client.doubleTap("EmployManPanel", "list/0/btn_employ");
  await client.dismiss("BosomGetPanel", "comp_name");
  await client.shows("ServantGetPanel");
  expect([sent, role.bag.count(COIN), !!heroesOf(role).find(GUEST)]).toEqual([1, before - PRICE, true]);
  await client.close("ServantGetPanel");
  await expect.poll(guest).toEqual([name, "owned"]);
});

it("shows a guest as recruited though the connection was lost meanwhile", async () => {
  await client.tap("EmployManPanel", "btn_tab_2");
  await expect.poll(async () => (await guest())[1]).toBe("open");
  isFatal = true;
  await client.tap("EmployManPanel", "list/1/btn_employ");
  await expect.poll(async () => (await guest())[1]).toBe("owned");
  await client.close("ServantGetPanel");
});

it("introduces a guest and the confidant who would come along", async () => {
  await client.tap("EmployManPanel", "btn_tab_1");
  await expect.poll(async () => (await guest())[0]).toBe(FIRST);
  await client.tap("EmployManPanel", "list/0/comp_tap");
  await client.shows("EmployHeroIntroPanel");
  await client.tap("EmployHeroIntroPanel", "btn_right");
  await client.tap("EmployHeroIntroPanel", "btn_bosom");
  await client.shows("EmployBosomIntroducePanel");
  await client.tap("EmployBosomIntroducePanel", "list_hero/0");
  await client.tap("EmployBosomIntroducePanel", "btn_right");
  await client.tap("EmployBosomIntroducePanel", "btn_hero");
  const introduced = () =>
    client.page.evaluate(
      () => (App.ViewMgr.getView("EmployHeroIntroPanel") as unknown as { title: TextField }).title.text,
    );
  await expect.poll(introduced).toBe(FIRST);
  await client.close("EmployBosomIntroducePanel");
  await client.close("EmployHeroIntroPanel");
  await client.tap("EmployManPanel", "btn_back");
  await client.gone("EmployManPanel");
});

const leaves = () =>
  client.page.evaluate(() => {
    const { btn_guest_0, btn_guest_1 } = viewOf("EmployWomenPanel").parts;
    return [btn_guest_0, btn_guest_1].map(({ y, visible, alpha }) => [Math.round(y), visible, alpha]);
  });

it("lets the chosen guest step out from behind the folding screen, which closes again afterwards", async () => {
  await client.tap("EmployMainView", "btn_type_3");
  await client.shows("EmployWomenPanel");
  const standing = await leaves();
  await client.doubleTap("EmployWomenPanel", "btn_guest_1");
  await client.shows("EmployHeroIntroPanel");
  expect((await leaves())[0]?.[1]).toBe(false);
  await client.close("EmployHeroIntroPanel");
  expect(await leaves()).toEqual(standing);
});

it("recruits the guest who stepped out by a contract, once for two taps", async () => {
  role.bag.give([[COIN, PRICE]]);
  sent = 0;
  await client.tap("EmployWomenPanel", "btn_guest_0");
  await client.tap("EmployHeroIntroPanel", "btn_employ");
  await client.doubleTap("EmploytroducePanel", "btn_employ");
  await client.shows("ServantGetPanel");
  await client.close("ServantGetPanel");
  const state = () => client.page.evaluate(() => viewOf("EmploytroducePanel").pages.c1.selectedPage);
  await expect.poll(state).toBe("owned");
  expect([sent, !!heroesOf(role).find(HERMIT)]).toEqual([1, true]);
  await client.close("EmploytroducePanel");
  await client.close("EmployHeroIntroPanel");
  await client.gone("EmployHeroIntroPanel");
});

it("closes the folding screen, too, when the player taps a guest again whose panel didn't come", async () => {
  const standing = await leaves();
  await client.page.evaluate(() => {
    App.ViewMgr.openPanel = () => {};
  });
  await client.tap("EmployWomenPanel", "btn_guest_1");
  await client.page.waitForFunction(() => !viewOf("EmployWomenPanel").isPlaying);
  await client.page.evaluate(() => Reflect.deleteProperty(App.ViewMgr, "openPanel"));
  await client.tap("EmployWomenPanel", "btn_guest_1");
  await client.shows("EmployHeroIntroPanel");
  await client.close("EmployHeroIntroPanel");
  expect(await leaves()).toEqual(standing);
});
