import { beforeAll, expect, it } from "vitest";
import type { FundWishView } from "../src/game/funds/FundWishView";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const [GOLD, TICKET] = [1002, 3004];
/** The index of its tab. */
const FUND = 3;
const HUB = "LimitRewardMainView";
const PAGE = "comp_content/FundWishView";

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.level = 3;
  await client.enter();
  await client.open(HUB, [FUND]);
});

const states = () =>
  client.page.evaluate(() => {
    const { comp_content } = viewOf("LimitRewardMainView").parts;
    const { list } = (comp_content.children[0] as unknown as FundWishView).parts;
    return list.rowsInView.slice(0, 3).map(({ pages }) => pages.state.selectedPage);
  });

it("gives everybody the small gift once, but the large one only to buyers", async () => {
  const gold = role.bag.count(GOLD);
  await expect.poll(states).toEqual(["claimable", "claimable", "unreached"]);
  await client.doubleTap(HUB, `${PAGE}/list/0/btn_get`);
  await client.seeGains();
  expect([client.times("CSgetFundOneTarget"), role.bag.count(GOLD) - gold]).toEqual([1, 20]);
  await client.tap(HUB, `${PAGE}/list/0/btn_get2`);
  await client.frames(5);
  expect([client.times("CSgetFundOneTarget"), await states()]).toEqual([
    1,
    ["half", "claimable", "unreached"],
  ]);
});

it("gives buyers the large gift, too, even if the answer gets lost", async () => {
  const tickets = role.bag.count(TICKET);
  await client.tap(HUB, `${PAGE}/btn_buy`);
  await client.tap("FundWishBuyView", "btn_buy");
  await client.seeGains();
  await client.tap("FundWishBuyView", "btn_close");
  await client.gone("FundWishBuyView");
  client.cutsAt = "SCfundOneTargetResult";
  await client.doubleTap(HUB, `${PAGE}/list/0/item_1`);
  await expect.poll(states).toEqual(["done", "claimable", "unreached"]);
  expect(role.bag.count(TICKET) - tickets).toBe(1);
});
