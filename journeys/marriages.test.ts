import { beforeAll, expect, it } from "vitest";
import { MINUTE_MS } from "../src/platform/time/units";
import { descendantsOf } from "../standin/game/Descendants";
import { couplesOf, Offer, offeredTo, ownChild, suitorsOf } from "../standin/game/Marriages";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const [BOY, GIRL] = [1, 2];

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 9 });
  for (const [job, sex] of [
    [1, BOY],
    [2, GIRL],
    [3, BOY],
  ] as const)
    descendantsOf(role).raise(job, sex, 3);
  await client.enter();
});

/** How many wait, and what the first of them can do. */
const hall = () =>
  client.page.evaluate(() => {
    const { list } = viewOf("MarryMainPanel").parts;
    const first = list.rowAt(0);
    return `${list.count} ${first?.parts.btn_marry.title}`;
  });

it("a proposal to the town can be made and withdrawn", async () => {
  await client.open("MarryMainPanel");
  await expect.poll(hall).toBe("3 聯姻");
  await client.tap("MarryMainPanel", "list/0/btn_marry");
  await client.doubleTap("MarryProposalView", "btn_marry");
  await client.gone("MarryProposalView");
  await expect.poll(hall).toBe("3 撤回");
  const first = descendantsOf(role).grown[0]?.index ?? 0;
  const offer = () => offeredTo(role, ownChild(role, first) as never);
  expect([client.times("CSProposalTo"), offer()]).toEqual([1, Offer.server]);
  await client.tap("MarryMainPanel", "list/0/btn_marry");
  await expect.poll(hall).toBe("3 聯姻");
  expect(offer()).toBe(Offer.nobody);
});

it("a family that was looked up stays while the player is in another app, and still gets the proposal", async () => {
  await client.tap("MarryMainPanel", "list/0/btn_marry");
  await client.tap("MarryProposalView", "btn_families");
  await client.type("MarryProposalView", "txt_input", "900040");
  await client.tap("MarryProposalView", "btn_query");
  await client.page.waitForFunction(
    () => viewOf("MarryProposalView").pages.c_found.selectedPage === "family",
  );
  client.standins.game.setAhead(MINUTE_MS);
  await expect.poll(() => client.times("CSGetMarriagePlayerList")).toBe(2);
  await client.tap("MarryProposalView", "btn_playItem/btn_marry");
  await expect.poll(hall).toBe("3 撤回");
  await client.tap("MarryMainPanel", "list/0/btn_marry");
  await expect.poll(hall).toBe("3 聯姻");
});

it("a wedding during which the connection breaks has taken place once it is restored", async () => {
  await client.tap("MarryMainPanel", "list/0/btn_marry");
  client.cutsAt = "CSUnitMarriageTo";
  await client.tap("MarryProposalView", "list/0/btn_marry");
  await expect.poll(() => couplesOf(role).length).toBe(1);
  await client.gone("NetReConnectTip");
  await expect.poll(hall).toBe("2 聯姻");
  await client.close("MarryProposalView");
});

it("the player refuses or accepts families that ask for a child", async () => {
  client.standins.game.command(role, "court");
  await client.tap("MarryMainPanel", "btn_myservice");
  await client.doubleTap("MarryLocaListView", "list/0/btn_cancel");
  await client.gone("MarryLocaListView");
  expect(suitorsOf(role).length).toBe(1);
  await client.tap("MarryMainPanel", "btn_myservice");
  // Families that come right after a refusal can be refused, too.
  for (const _ of [1, 2]) {
    await client.tap("MarryLocaListView", "btn_onekey");
    await expect.poll(() => suitorsOf(role).length).toBe(0);
    client.standins.game.command(role, "court");
  }

  await client.tap("MarryLocaListView", "list/0/btn_marry");
  await client.doubleTap("MarrySelectPupilView", "list/0/btn_select");
  await client.shows("MarrySussView");
  expect([couplesOf(role).length, client.times("CSUnitMarriageTo")]).toEqual([2, 3]);
});

it("a wedding in another house waits until this one was seen", async () => {
  const family = () =>
    client.page.evaluate(() => App.ViewMgr.getView("MarrySussView")?.parts.txt_qinjiaName.text);
  const first = await family();
  await client.open("MarrySussView");
  expect(await family()).toBe(first);
  await expect
    .poll(async () => {
      await client.tap("MarrySussView", "txt_qinjiaName");
      // The next family shows once this one has left: a tap too early would close that one, too.
      await client.frames(5);
      return family();
    })
    .not.toBe(first);
  await client.dismiss("MarrySussView", "txt_qinjiaName");
  await expect.poll(hall).toBe("1 聯姻");
});
