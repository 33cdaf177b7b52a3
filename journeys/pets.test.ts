import { beforeAll, expect, it } from "vitest";
import { type Pets, petsOf } from "../standin/game/Pets";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const [DONKEY, TIGER] = [6001, 6008];
const SCHOLAR = 2001;
const [FOOD, SOUL] = [2014, 2204];

let client: Client;
let role: Role;
let pets: Pets;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  // Pets open at a higher rank.
  role.level = 12;
  pets = petsOf(role);
  role.bag.give([
    [FOOD, 100],
    [SOUL, 100],
  ]);
  await client.enter();
});

const tiger = () => {
  const [pet] = pets.list;
  if (!pet) throw new Error("the tiger has gone");
  return pet;
};

it("announces a new pet, which grows a level a tap and learns", async () => {
  client.standins.game.command(role, `addpet ${TIGER}`);
  await client.shows("PetGetView");
  await client.close("PetGetView");
  await client.open("PetMainView");
  await client.tap("PetMainView", "list_pet/0");

  await client.doubleTap("PetUpgradeView", "btn_lvUp");
  await expect.poll(() => client.textOf("PetUpgradeView", "txt_lv")).toBe("2");
  expect([tiger().rareAnimalLv, client.times("CSUpLvRareAnimal")]).toEqual([2, 1]);

  // Without food, the pet learns for silver.
  role.bag.pay([[FOOD, role.bag.count(FOOD)]]);
  await client.tap("PetUpgradeView", "list_skill/0");
  await client.tap("PetUpgradeView", "list_skill/0/btn_train");
  // No hero wears the pet yet, so the client asks first. The next question waits for the answer, since the price rises.
  await client.standins.game.holdWhile(async () => {
    await client.tap("AlertView", "btn_confirm");
    await client.gone("AlertView");
    await client.tap("PetUpgradeView", "list_skill/0/btn_train");
    await client.frames(5);
    expect(await client.page.evaluate(() => App.ViewMgr.isShow("AlertView"))).toBe(false);
  });
  await expect.poll(() => tiger().tmpSkill.length).toBe(1);
  const [found] = tiger().tmpSkill;
  await client.tap("PetUpgradeView", "list_skill/0/btn_replace");
  await expect.poll(() => tiger().rareAnimalKills[0]).toEqual(found);
});

it("awakens, and shows what the server has when the connection broke meanwhile", async () => {
  await client.tap("PetUpgradeView", "btn_awake");
  client.cutsAt = "SCSurmountRareAnimal";
  await client.tap("PetAwakeView", "btn_awake");
  await expect.poll(() => client.textOf("PetUpgradeView", "txt_awake")).toBe("觉醒等级:1");
  expect(tiger().rareAnimalKills).toHaveLength(4);
  await client.close("PetAwakeView");
  await client.close("PetUpgradeView");
});

it("is worn by a hero, once however hasty the finger, and comes off again", async () => {
  await client.open("PetChangeView", [null, SCHOLAR]);
  await client.doubleTap("PetChangeView", "list_pet/0/btn_use");
  await client.gone("PetChangeView");
  await expect.poll(() => tiger().equiperId).toBe(SCHOLAR);
  expect(client.times("CSEquitRareAnimal")).toBe(1);
  const isWorn = () =>
    client.page.evaluate((hero) => App.ServantUtil.getSetvantInfo(hero).isEquipAnimal, SCHOLAR);
  await expect.poll(isWorn).toBe(true);
  await client.open("PetDetailView");
  await client.tap("PetDetailView", "btn_takeOff");
  await client.gone("PetDetailView");
  await expect.poll(isWorn).toBe(false);
});

it("goes back into the wild, for what it is worth", async () => {
  pets.join(DONKEY);
  await client.tap("PetMainView", "list_pet/0");
  await client.tap("PetUpgradeView", "btn_release");
  await client.doubleTap("AlertNewView", "btn_confirm");
  await client.seeGains();
  expect(pets.list.map(({ rareAnimalBaseId }) => rareAnimalBaseId)).toEqual([DONKEY]);

  await client.tap("PetMainView", "btn_resolve");
  await client.tap("PetRecoveryView", "list_pet/0");
  await client.tap("PetRecoveryView", "btn_release");
  await client.tap("AlertNewView", "btn_confirm");
  await expect.poll(() => pets.list.length).toBe(0);
  await expect.poll(() => client.page.evaluate(() => App.ViewMgr.isShow("AwardView"))).toBe(true);
});
