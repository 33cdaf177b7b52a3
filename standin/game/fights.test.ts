import { expect, it } from "vitest";
import { proto } from "../../src/net/proto";
import { fight } from "./fights";

const side = (...powers: number[]) =>
  powers.map((monSpeed, pos) =>
    Object.assign(new proto.BattleGuestData(), { guestId: 2001 + pos, monSpeed }),
  );
const powersOf = (guests: readonly proto.BattleGuestData[]) => guests.map(({ monSpeed }) => monSpeed);
const asEver = () => 0.5;

it.each([
  [[50, 50, 50], [120], true],
  [[60, 60], [120], false],
  [[119], [60, 60], false],
])("%j against %j", (mine, theirs, isWon) => {
  expect(fight(side(...mine), side(...theirs), asEver).isWon).toBe(isWon);
});

it("a good day can turn a fight, and leaves the heroes as they are", () => {
  const [mine, theirs] = [side(100), side(110)];
  const days = [1, 0];
  const { roundData, isWon } = fight(mine, theirs, () => days.shift() ?? 0);
  expect([powersOf(roundData.myGuest), powersOf(roundData.otherGuest), isWon]).toEqual([[110], [99], true]);
  expect(powersOf([...mine, ...theirs])).toEqual([100, 110]);
});
