import { expect, it } from "vitest";
import { womensHeads } from "../../../standin/game/names";
import { confidants } from "../people/cast/confidants";
import { fashions } from "../people/cast/fashions";
import { heroes } from "../people/cast/heroes";
import { neighbours } from "../people/cast/neighbours";
import { opponents } from "../people/cast/opponents";
import { wardrobe } from "../people/cast/players";
import { beasts, birds } from "../pets/cast";
import { wilds } from "../wild/cast";
import { characterOf } from "./cast";
import { rows, text } from "./rows";

it.each([
  ["CGuest", "guestName", Object.assign({}, ...Object.values(heroes))],
  ["CBeauty", "beautyName", confidants],
  ["CNpc", "npc_name", neighbours],
  ["CChapterEnemy", "boss_name", opponents],
  ["CSkin", "skinName", { ...fashions, ...wardrobe }],
  ["CIdentitySkin", "skinName", wardrobe],
  ["CAnimal", "animalName", { ...beasts, ...birds }],
  ["CHunting", "animal_name", wilds],
])("has looks of their own for everybody in %s", (table, field, drawn) => {
  const names = rows(table).map((row) => text(row, field));
  expect(names.filter((name) => !(name in drawn))).toEqual([]);
});

it.each(Object.entries(heroes))("tells every %s by headdress and by colour", (_, known) => {
  const people = Object.values(known);
  expect(people.length).toBeGreaterThan(7);
  for (const mark of ["headdress", "robe", "lead"] as const)
    expect(new Set(people.map((one) => one[mark])).size, mark).toBe(people.length);
});

it("neighbours know which heads are women's", () => {
  const heads = rows("CAdorning")
    .filter(({ type }) => type === 1)
    .map((row) => text(row, "painting"));
  const women = heads.filter((name) => characterOf(name).people[0]?.build === "woman");
  expect(women.toSorted()).toEqual([...womensHeads].sort());
});
