import { expect, it } from "vitest";
import { DAY_MS } from "../../src/platform/time/units";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { badgesOf } from "./badges";
import { descendantsOf, type Grown } from "./Descendants";
import { familiesOf, familyOf, joinFamily } from "./families";
import { GameServer } from "./GameServer";
import { guildsOf } from "./Guilds";
import { couplesOf, isFree, Offer, offeredTo, wed } from "./Marriages";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import { TestClient } from "./TestClient";

const [BOY, GIRL] = [1, 2];
const [GUILD, NAMED] = [2, 3];
const PAPER = 3003;

it("two players of any standing marry their children; both hear of it, if only on their return, and nobody marries twice", async () => {
  const server = await GameServer.start();
  const [ann, bob] = [await TestClient.enter(server, "ann"), await TestClient.enter(server, "bob")];
  const [mother, father] = ["100001", "100002"].map((id) => server.role(id)) as [Role, Role];
  const son = descendantsOf(mother).raise(1, BOY, 3);
  const daughter = descendantsOf(father).raise(2, GIRL, 3);
  father.level = 12;

  const heard = bob.next("SCToProposalToMe");
  await ann.ask("CSProposalTo", "SCProposalTo", {
    ...{ type: NAMED, oparetion: 1, index: son.index, theRole: father.id },
  });
  const [suitor] = (await heard).pps;
  expect([suitor?.index, suitor?.ps?.roleName]).toEqual([son.index, mother.name]);

  ann.socket.close();
  await expect.poll(() => mother.session).toBeUndefined();
  const wedding = { index: daughter.index, theIndex: son.index, type: NAMED, operation: 1 };
  const income = father.moneySpeed;
  expect(await bob.ask("CSUnitMarriageTo", "SCUnitMarriageTo", wedding)).toMatchObject({ resultCode: 1 });
  const back = await TestClient.connect(server);
  const news = await back.ask("CSLogin", "SCUnitMarriageTo", { userName: "ann" });
  expect([news.index, couplesOf(mother).length, father.moneySpeed > income]).toEqual([son.index, 1, true]);
  expect(await bob.ask("CSUnitMarriageTo", "SCUnitMarriageTo", wedding)).toMatchObject({ resultCode: 2 });
  await server.leave();
});

it("no couple earns less than either of the two alone", async () => {
  const { server, role } = await onePlayer();
  const [family] = server.neighbours as [Role];
  const [groom, bride] = [descendantsOf(role).raise(1, BOY, 6), descendantsOf(family).raise(1, GIRL, 1)];
  groom.child.moneySpeed = 6825;
  bride.child.moneySpeed = 1258;
  expect(wed({ family: role, one: groom }, { family, one: bride }).fig).toBe(6825);
  await server.leave();
});

it("neighbours come to ask for somebody's hand until the hall is full, and the badge tells of those whom the player hasn't seen", async () => {
  const { server, player, role } = await onePlayer();
  for (let i = 0; i < 8; i++) descendantsOf(role).raise(1, BOY, 3);
  const isTold = () => badgesOf(role).has(EsystemType.MARRY_SYS);
  for (let i = 0; i < 4; i++) server.command(role, "court");
  expect(isTold()).toBe(true);
  await player.ask("CSHeartBeat", "SCHeartBeat");
  const { pps } = await player.ask("CSToProposalToMe", "SCToProposalToMe", {});
  expect([pps.length, isTold()]).toEqual([20, false]);
  server.command(role, "court");
  expect((await player.ask("CSAllRefuse", "SCToProposalToMe")).pps).toEqual([]);
  expect(isTold()).toBe(false);
  server.command(role, "court");
  expect(isTold()).toBe(true);
  await server.leave();
});

it("who wants no proposals gets none, and an offer that no longer stands is told and taken off the list", async () => {
  const server = await GameServer.start();
  const [ann, bob] = [await TestClient.enter(server, "ann"), await TestClient.enter(server, "bob")];
  const [mother, father] = ["100001", "100002"].map((id) => server.role(id)) as [Role, Role];
  const son = descendantsOf(mother).raise(1, BOY, 3);
  const daughter = descendantsOf(father).raise(2, GIRL, 3);
  const propose = { type: NAMED, oparetion: 1, index: son.index, theRole: father.id };
  const switchProposals = () =>
    bob.ask("CSOpenOrCloseReuseProposalRequir", "SCOpenOrCloseReuseProposalRequir");
  await switchProposals();
  expect((await ann.ask("CSProposalTo", "SCProposalTo", propose)).resultCode).toBe(2);
  await switchProposals();
  await ann.ask("CSProposalTo", "SCProposalTo", propose);
  const list = bob.next("SCToProposalToMe");
  await ann.ask("CSProposalTo", "SCProposalTo", { ...propose, oparetion: 2 });
  expect((await list).pps).toEqual([]);
  const reason = bob.next("SCTip");
  await bob.ask("CSUnitMarriageTo", "SCUnitMarriageTo", {
    ...{ index: daughter.index, theIndex: son.index, type: NAMED, operation: 1 },
  });
  expect((await reason).resultCode).toBe(412021);
  await server.leave();
});

it("the town has offers on every day, however many have married", async () => {
  const { server, player, role } = await onePlayer();
  const offers = async () => (await player.ask("CSAllProposalList", "SCAllProposalList", { sex: BOY })).pps;
  const before = await offers();
  for (const { index: theIndex } of before) {
    const { index } = descendantsOf(role).raise(1, BOY, 3);
    await player.ask("CSUnitMarriageTo", "SCUnitMarriageTo", { index, theIndex, type: 1, operation: 1 });
  }
  expect([before.length > 0, await offers()]).toEqual([true, []]);
  server.passTo(server.now() + 2 * DAY_MS);
  expect(await offers()).toHaveLength(before.length);
  await server.leave();
});

it("a child is given to the family that was asked last", async () => {
  const { server, player, role } = await onePlayer();
  const { index } = descendantsOf(role).raise(1, BOY, 6);
  const [first, last] = server.neighbours.slice(-2) as [Role, Role];
  const ask = (oparetion: number, { id }: Role) =>
    player.ask("CSProposalTo", "SCProposalTo", { type: NAMED, oparetion, index, theRole: id });
  const [propose, withdraw] = [1, 2];
  await ask(propose, first);
  await ask(withdraw, first);
  await ask(propose, last);
  server.passTo(server.now() + 60_000);
  expect(couplesOf(role).map(({ p2 }) => p2?.roleId)).toEqual([last.id]);
  await server.leave();
});

it("who is offered to the whole town marries soon, or stays offered while he pleases nobody", async () => {
  const { server, player, role } = await onePlayer();
  const [pleasing, poor] = [6, 1].map((talent) => descendantsOf(role).raise(1, BOY, talent)) as [
    Grown,
    Grown,
  ];
  poor.child.moneySpeed = 0;
  for (const { index } of [pleasing, poor])
    await player.ask("CSProposalTo", "SCProposalTo", { type: Offer.server, oparetion: 1, index });
  server.passTo(server.now() + 60_000);
  expect([isFree(pleasing), isFree(poor), offeredTo(role, poor)]).toEqual([false, true, Offer.server]);
  await server.leave();
});

it("linked players write, give presents and part for themselves, and the server does none of it for them", async () => {
  const server = await GameServer.start();
  const [ann, bob] = [await TestClient.enter(server, "ann"), await TestClient.enter(server, "bob")];
  const [mother, father] = ["100001", "100002"].map((id) => server.role(id)) as [Role, Role];
  joinFamily(mother, father);
  joinFamily(father, mother);
  expect(familiesOf(mother)[0]?.head).toBe(father);
  mother.bag.give([[PAPER, 1]]);

  const letter = bob.next("SCSendLetterToOther");
  await ann.ask("CSSendLetter", "SCSendLetter", { roleId: father.id, msg: "近來可好？" });
  expect(await letter).toMatchObject({ simgame: { roleId: mother.id }, msg: "近來可好？" });
  const present = bob.next("SCUpdateFriendGiveGift");
  await ann.ask("CSFriendGiveGift", "SCFriendGiveGift", { roleId: father.id });
  expect((await present).roleId).toBe(mother.id);
  const end = ann.next("SCDissolutionFriendOther");
  await bob.ask("CSDissolutionFriend", "SCDissolutionFriend", { roleId: mother.id });
  expect([(await end).roleId, familyOf(mother, father.id)]).toEqual([father.id, undefined]);
  await server.leave();
});

it("members of a guild find each other, whatever their standing", async () => {
  const { server, player, role } = await onePlayer();
  const son = descendantsOf(role).raise(1, BOY, 3);
  const ask = () => player.ask("CSgetUnionProposalList", "SCunionProposalListResult", { sex: BOY });
  const publish = { type: GUILD, oparetion: 1, index: son.index };
  expect([
    (await ask()).resultCode,
    (await player.ask("CSProposalTo", "SCProposalTo", publish)).resultCode,
  ]).toEqual([2, 2]);
  guildsOf(server)[0]?.add(role);
  const { resultCode, pupilList } = await ask();
  const mates = [...(role.guild?.members.keys() ?? [])].map(({ id }) => id);
  expect([resultCode, pupilList.every(({ ps }) => mates.includes(ps?.roleId ?? ""))]).toEqual([1, true]);
  const wedding = { index: son.index, theIndex: pupilList[0]?.index, type: GUILD, operation: 1 };
  expect(await player.ask("CSUnitMarriageTo", "SCUnitMarriageTo", wedding)).toMatchObject({ resultCode: 1 });
  expect(couplesOf(role)).toHaveLength(1);
  await server.leave();
});
