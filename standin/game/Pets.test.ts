import { afterEach, beforeEach, expect, it } from "vitest";
import type { GameServer } from "./GameServer";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const [SCHOLAR, FARMER] = [2001, 2004];
const [TIGER, QILIN] = [6008, 6009];
const [FOOD, SOUL, GOLD] = [2014, 2204, 1002];

let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  ({ server, player, role } = await onePlayer(() => 0));
});
afterEach(() => server.leave());

async function gain(speciesId: number): Promise<number> {
  const gained = player.next("SCGetRareAnimal");
  server.command(role, `addpet ${speciesId}`);
  return (await gained).rareAnimal?.rareAnimalIndex ?? 0;
}

it("a pet grows, learns and awakens for a price, and goes for what it's worth", async () => {
  const rareIndex = await gain(TIGER);
  const up = () => player.ask("CSUpLvRareAnimal", "SCUpLvRareAnimal", { rareIndex });
  expect([await up(), await up(), await up()]).toMatchObject([
    { rareAnimalLv: 2 },
    { rareAnimalLv: 3 },
    { resultCode: 2 },
  ]);

  const train = { rareIndex, skillIndex: 1, trainType: 1 };
  await player.ask("CSTrainRareAnimal", "SCTrainRareAnimal", train);
  const { tmpSkill, skillUpCount } = await player.ask("CSTrainRareAnimal", "SCTrainRareAnimal", train);
  expect([role.silver, skillUpCount]).toEqual([1000 - 8 - 10, 2]);
  const taken = await player.ask("CSReplaceSkill", "SCReplaceSkill", { rareIndex, skillIndex: 1 });
  expect(taken.skill).toEqual(tmpSkill);

  role.bag.give([[SOUL, 30]]);
  const awaken = () =>
    player.ask("CSSurmountRareAnimal", "SCSurmountRareAnimal", { rareAnimalIndex: rareIndex, type: 1 });
  expect([await awaken(), await awaken()]).toMatchObject([
    { skill: { skillIndex: 4 } },
    { skill: { skillIndex: 5 } },
  ]);
  expect(role.bag.count(SOUL)).toBe(0);

  const list = player.next("SCRareAnimals");
  await player.ask("CSReleaseRareAnimal", "SCReleaseRareAnimal", { releaseList: [rareIndex] });
  expect([(await list).rareAnimals, role.bag.count(FOOD)]).toEqual([[], 15 + 2 * 10]);
});

it("a worn pet makes its hero stronger; too many changes a day cost gold", async () => {
  const rareAnimalIndex = await gain(QILIN);
  const wear = async (gdId: number) => {
    const hero = player.next("SCDgUpdate");
    const { freeCount } = await player.ask("CSEquitRareAnimal", "SCEquitRareAnimal", {
      rareAnimalIndex,
      gdId,
    });
    return { freeCount, power: (await hero).doorGuest?.makeMoney ?? 0 };
  };
  const worn = await wear(SCHOLAR);
  const bare = player.next("SCDgUpdate");
  await player.ask("CSRemoveRareAnimal", "SCRemoveRareAnimal", { gdId: SCHOLAR });
  expect(worn.power).toBeGreaterThan((await bare).doorGuest?.makeMoney ?? 0);
  for (const hero of [FARMER, SCHOLAR, FARMER]) await wear(hero);
  expect(role.bag.count(GOLD)).toBe(100 - 10);
  role.bag.pay([[GOLD, 90]]);
  const tip = await player.ask("CSEquitRareAnimal", "SCTip", { rareAnimalIndex, gdId: SCHOLAR });
  expect(tip.text).toEqual(["元寶"]);
});

it("neighbours are the beast kings", async () => {
  const { beastKingArray: kings } = await player.ask("CSBeastkingGet", "SCBeastkingGet");
  const { beastKingArray: owners } = await player.ask("CSBeastkingRank", "SCBeastkingRank", {
    baseId: QILIN,
  });
  expect(owners.length).toBeGreaterThan(3);
  expect(kings.find(({ rareAnimalObj }) => rareAnimalObj?.rareAnimalBaseId === QILIN)).toEqual(owners[0]);
});
