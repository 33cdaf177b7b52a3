// Everybody who appears in the game, by the names of their pictures.
import { anybody, type Hints } from "../people/cast/anybody";
import { descendant, type Sex, twins } from "../people/cast/children";
import { confidants } from "../people/cast/confidants";
import { type Calling, callings, change, describe, type Sketch } from "../people/cast/describe";
import { fashions } from "../people/cast/fashions";
import { heroes } from "../people/cast/heroes";
import { banker, neighbours, trader } from "../people/cast/neighbours";
import { opponents } from "../people/cast/opponents";
import { type Sex as PlayerSex, players, type Side, wardrobe, wearer } from "../people/cast/players";
import type { Person } from "../people/Person";
import { rows, rowWith, text } from "./rows";

type Row = ReturnType<typeof rows>[number];

export interface Character {
  name: string;
  quality: number;
  /** Twins appear together; animals have none. */
  people: readonly Person[];
}

const callingOf = (row: Row): Calling => callings[Number(row.job) - 1] ?? "merchant";

const someone = (name: string, sketch: Sketch, calling: Calling, quality = 3): Character => ({
  name,
  quality,
  people: [describe(sketch, calling, quality)],
});

/** Tables rarely tell sex, age and calling, but names do. */
const guess = (words: string): Hints => ({
  sex: /女|娘|姑|婆|夫人/.test(words) ? "woman" : "man",
  age: /老|伯|翁|僧/.test(words) ? "old" : /小|兒/.test(words) ? "child" : "grown",
});

function stranger(seed: string, hints: Hints, name = "", quality = 3): Character {
  const { sketch, calling } = anybody(seed, hints);
  return someone(name, sketch, calling, quality);
}

/** The pictures of a row, by all the names that its fields give them. */
const under = (row: Row, fields: readonly string[], character: Character) =>
  fields.map((field): [string, Character] => [text(row, field), character]);

const portraits = ["head", "half", "skinIcon", "painting"];

function hero(row: Row): Character {
  const [name, quality, calling] = [text(row, "guestName"), Number(row.quality), callingOf(row)];
  const sketch = heroes[calling][name];
  return sketch
    ? someone(name, sketch, calling, quality)
    : stranger(`hero${row.id}`, { ...guess(name), calling }, name, quality);
}

function confidant(row: Row): Character {
  const [name, quality, calling] = [text(row, "beautyName"), Number(row.quality), callingOf(row)];
  const sketch = confidants[name];
  return sketch
    ? someone(name, sketch, calling, quality)
    : stranger(
        `confidant${row.id}`,
        { sex: row.sex ? "man" : "woman", age: "grown", calling },
        name,
        quality,
      );
}

const met =
  (known: Record<string, Sketch & { calling: Calling }>, seed: string, nameField: string, fields: string[]) =>
  (row: Row) => {
    const name = text(row, nameField);
    const sketch = known[name];
    return under(
      row,
      fields,
      sketch ? someone(name, sketch, sketch.calling, 4) : stranger(`${seed}${row.id}`, guess(name), name),
    );
  };

/** The steps of growing up: small, half grown, grown up, graduated. */
const steps = [
  [0, ["head", "painting"]],
  [1, ["juvenileHead", "juvenilePainting"]],
  [2, ["youthhead", "youthPainting"]],
  [3, ["graduateHead", "graduatePainting"]],
] as const;

/**
 * The pictures of children. A field may hold two names: the first for twins of one sex and the second for a boy and a
 * girl; for graduates, the first for the man and the second for the woman.
 */
const pupils = (row: Row): [string, Character][] =>
  steps.flatMap(([step, fields]) =>
    fields.flatMap((field) => {
      const names = text(row, field).split(",");
      return names.map((picture, i): [string, Character] => {
        const child = (sex: Sex) => descendant(Number(row.job), sex, step);
        const { sketch, calling } = child(
          (names.length < 2 ? row.sex === 2 : i && step === 3) ? "girl" : "boy",
        );
        const seen =
          names.length < 2 || step === 3 ? [sketch] : twins(sketch, child(i ? "girl" : "boy").sketch);
        return [
          picture,
          { name: "", quality: 3, people: seen.map((one) => describe(one, calling, step + 2)) },
        ];
      });
    }),
  );

const inCell: Partial<Sketch> = {
  robe: "hemp",
  trim: "stone",
  belt: "stone",
  patched: true,
  lead: "down",
  near: "breast",
};

const casting: Record<string, (row: Row) => [string, Character][]> = {
  CGuest: (row) => under(row, [...portraits, "usePng"], hero(row)),
  CBeauty: (row) => under(row, portraits, confidant(row)),
  CAnimal(row) {
    const name = text(row, "animalName");
    const animal = { name, quality: Number(row.quality), people: [] };
    return under(row, ["head", "half", "painting"], animal);
  },
  CHunting(row) {
    const name = text(row, "animal_name");
    return under(row, ["model"], { name, quality: 4, people: [] });
  },
  CSkin(row) {
    const sketch = fashions[text(row, "skinName")];
    return sketch ? under(row, ["painting", "half", "model"], someone("", sketch, "merchant", 5)) : [];
  },
  CPupilShow: pupils,
  CNpc: met(neighbours, "npc", "npc_name", ["head", "icon_2"]),
  CChapterEnemy: met(opponents, "boss", "boss_name", ["boss_photo", "model"]),
  CPrisonerType: (row) =>
    (["man", "woman"] as const).flatMap((sex, i) => {
      const { sketch, calling } = anybody(`prisoner${row.id}`, { sex, age: "grown" });
      return under(row, [`head${i + 1}`, `full${i + 1}`], someone("", change(sketch, inCell), calling, 1));
    }),
  CIdentitySkin: (row) => under(row, ["painting", "model"], inDress(row)),
};

/** The quality rises with every second dress, from cotton to the dragon robe; all fashions have the same. */
function inDress(row: Row, wear = (dress: Sketch) => dress): Character {
  const quality = row.order ? 1 + Math.ceil(Number(row.order) / 2) : 5;
  const dress = wardrobe[text(row, "skinName")];
  return someone("", wear(dress ?? players.man), "scholar", quality);
}

/** "player_skin_5-man17" is the seventeenth man in that dress, "player_1-man17" wears his own. On a stage he is red or blue. */
function playerCalled(picture: string): Character | undefined {
  const [, worn = "", sex, number, side] = /^(player_\w+)-(man|woman)(\d+)(red|blue)?$/.exec(picture) ?? [];
  if (!sex) return undefined;
  const wear = (dress: Sketch) => wearer(dress, sex as PlayerSex, Number(number), side as Side | undefined);
  const row = rowWith("CIdentitySkin", "painting", worn);
  return row
    ? inDress(row, wear)
    : someone("", wear(players[sex as PlayerSex]), "merchant", 3 + (Number(number) % 3));
}

let cast: Map<string, Character> | undefined;

function everybody(): Map<string, Character> {
  if (!cast) {
    cast = new Map([
      ["player_1", someone("", players.man, "merchant")],
      ["player_2", someone("", players.woman, "merchant")],
      ["GYZY_QY_npc1", someone("", trader, "merchant", 5)],
      ["banker", someone("", banker, "merchant", 5)],
    ]);
    for (const [table, appear] of Object.entries(casting)) {
      for (const row of rows(table))
        for (const [name, character] of appear(row)) if (!cast.has(name)) cast.set(name, character);
    }
    // Some screens ask for a head by the number under which players choose it.
    for (const row of rows("CAdorning")) {
      const chosen = cast.get(text(row, "painting"));
      if (chosen) cast.set(String(row.id), chosen);
    }
  }
  return cast;
}

export const knownAs = (picture: string): Character | undefined =>
  everybody().get(picture) ?? playerCalled(picture);

export const castNames = (): string[] => [...everybody().keys()];

/** Everybody by their picture's name. Names that no table holds get a face of their own as well. */
export const characterOf = (picture: string): Character => knownAs(picture) ?? stranger(picture, {});

/** The character whom an item's name speaks of. */
export function namedIn(words: string): Character | undefined {
  for (const character of everybody().values())
    if (character.name.length > 1 && words.includes(character.name)) return character;
  return undefined;
}
