import { expect, it } from "vitest";
import { womensHeads } from "../../../standin/game/names";
import { drawing } from "../draw";
import { confidants } from "../people/cast/confidants";
import { fashions } from "../people/cast/fashions";
import { heroes } from "../people/cast/heroes";
import { neighbours } from "../people/cast/neighbours";
import { opponents } from "../people/cast/opponents";
import { wardrobe } from "../people/cast/players";
import { layersOf, measure } from "../people/figure";
import type { Person } from "../people/Person";
import { beasts, birds } from "../pets/cast";
import { draw } from "../raster";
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

/** How much of the eyes, and of the face between them, is hidden by arms and what they hold. */
async function hidden(person: Person): Promise<number> {
  const [scale, left, top] = [0.4, -350, -350];
  const { lead, near } = layersOf(person);
  const flat = (lead + near).replace(/ filter="[^"]*"/g, "");
  const { data, width } = await draw(drawing(700, 900, flat, `${left} ${top} 700 900`), scale);
  const { head, headSize, far } = measure(person);
  const at = (from: number, place: number) => Math.round((place - from) * scale);
  const spots = [-8, 2, 12, 26, 34, 42].flatMap((a) =>
    [-8, 2, 12].map(
      (v) => [at(left, head[0] + far * a * headSize), at(top, head[1] + v * headSize)] as const,
    ),
  );
  return spots.filter(([x, y]) => (data[(y * width + x) * 4 + 3] ?? 0) > 100).length;
}

it("nobody holds anything before their eyes", async () => {
  const shown = { CGuest: "head", CBeauty: "head", CSkin: "half", CNpc: "head", CPupilShow: "head" };
  const names = Object.entries(shown).flatMap(([table, field]) =>
    rows(table).flatMap((row) => text(row, field).split(",")),
  );
  const players = Array.from({ length: 11 }, (_, i) => [`player_1-man${i}`, `player_2-woman${i}`]);
  const people = [...names, ...players.flat()].flatMap((name) => characterOf(name).people);
  // People with the same build hold the same thing alike, so each pose is tested once.
  const poses = new Map(people.map((one) => [`${one.build} with ${one.lead} and ${one.near}`, one]));
  const blind: string[] = [];
  for (const [pose, person] of poses) if (await hidden(person)) blind.push(pose);
  expect(blind).toEqual([]);
}, 60_000);
