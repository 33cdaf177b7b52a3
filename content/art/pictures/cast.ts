// Everybody who appears in the game, by the names of their pictures.
import { put } from "../draw";
import { layersOf, type View } from "../people/figure";
import { type Calling, clothes, type Hints, type Person, personOf, type WomanHead } from "../people/Person";
import { beast } from "./beasts";
import { rows, text } from "./rows";

type Row = ReturnType<typeof rows>[number];

export interface Character {
  name: string;
  quality: number;
  /** Animals have none. */
  person?: Person;
  draw(view: View): string;
}

const jobs: readonly (Calling | undefined)[] = [
  undefined,
  "scholar",
  "farmer",
  "artisan",
  "merchant",
  "warrior",
];

const trades: readonly [words: RegExp, calling: Calling][] = [
  [/將軍|衛|獄卒|鏢|賊|龍|鬍子|飄/, "warrior"],
  [/大人|巡撫/, "official"],
  [/先生|道士|僧/, "scholar"],
  [/農|船家|工頭|兒|囚/, "farmer"],
  [/掌櫃|商|爺|行首|算盤|伯/, "merchant"],
];

/** Tables rarely tell sex and age, but names and descriptions do. */
const guess = (words: string): Hints => ({
  sex: /女|她|娘|姑|婆|夫人/.test(words) ? "woman" : "man",
  age: /老|伯|翁|僧/.test(words) ? "old" : /小|兒/.test(words) ? "child" : undefined,
  calling: trades.find(([pattern]) => pattern.test(words))?.[1],
});

const someone = (name: string, person: Person, quality = 3): Character => ({
  name,
  quality,
  person,
  draw(view) {
    const { body, arms } = layersOf(person, view);
    return body + arms;
  },
});

const animal = (name: string, seed: string, quality: number): Character => ({
  name,
  quality,
  draw: (view) =>
    view === "full" ? put("translate(0 420) scale(1.4)", beast(name, seed)) : beast(name, seed),
});

const hero = (row: Row): Person => {
  const name = text(row, "guestName");
  const { sex, age } = guess(name + text(row, "dec"));
  return personOf(`hero${row.id}`, {
    sex,
    age: age === "old" ? age : undefined,
    calling: jobs[Number(row.job)],
    quality: Number(row.quality),
  });
};

const hairstyles: readonly WomanHead[] = ["coil", "loops", "bun", "long", "twins", "phoenix"];

/** Confidants are seen often: no two in a row do their hair alike. */
function confidant(row: Row): Person {
  const sex = row.sex ? "man" : "woman";
  const person = personOf(`confidant${row.id}`, {
    sex,
    age: "young",
    calling: "noble",
    quality: Number(row.quality),
  });
  return sex === "man" ? person : { ...person, head: hairstyles[row.id % hairstyles.length] ?? person.head };
}

const player = (sex: Person["sex"]) => personOf(`player ${sex}`, { sex, age: "young", calling: "merchant" });

/** The same face in other clothes, hat or hair. */
const dressed = (person: Person, seed: string): Person => ({
  ...person,
  ...clothes(seed, person.sex, true),
  head: personOf(seed, { sex: person.sex, age: "young" }).head,
});

/** The one whose wardrobe holds this skin. */
function ownerOf(skin: Row): Person {
  const owns = (row: Row) =>
    rows("CSkin").some(
      ({ id, skinGroup }) =>
        skinGroup === skin.skinGroup && (row.skinGroup as number[] | undefined)?.includes(id),
    );
  const [guest, beauty] = [rows("CGuest").find(owns), rows("CBeauty").find(owns)];
  return guest ? hero(guest) : beauty ? confidant(beauty) : player("man");
}

/** Small, half grown, grown up, graduated. */
const stages: readonly [fields: readonly string[], age: Hints["age"]][] = [
  [["head", "painting"], "child"],
  [["juvenileHead", "juvenilePainting"], "child"],
  [["youthhead", "youthPainting"], "young"],
  [["graduateHead", "graduatePainting"], "young"],
];

/** Twins share a face and are told apart by their clothes. */
const pupils = (row: Row): [string, Character][] =>
  stages.flatMap(([fields, age], stage) =>
    fields.flatMap((field) =>
      text(row, field)
        .split(",")
        .map((name, twin): [string, Character] => {
          const child = personOf(`pupil${row.id}`, {
            sex: row.sex === 2 ? "woman" : "man",
            age,
            calling: jobs[Number(row.job)],
          });
          return [
            name,
            someone("", { ...child, ...clothes(`${row.id} ${stage} ${twin}`, child.sex, stage === 3) }),
          ];
        }),
    ),
  );

/** The pictures of a row under all the names it gives them. */
const under = (row: Row, fields: readonly string[], character: Character) =>
  fields.map((field): [string, Character] => [text(row, field), character]);

const casting: Record<string, (row: Row) => [string, Character][]> = {
  CGuest: (row) =>
    under(
      row,
      ["head", "half", "usePng", "skinIcon", "painting"],
      someone(text(row, "guestName"), hero(row), Number(row.quality)),
    ),
  CBeauty: (row) =>
    under(
      row,
      ["head", "half", "skinIcon", "painting"],
      someone(text(row, "beautyName"), confidant(row), Number(row.quality)),
    ),
  CAnimal: (row) =>
    under(
      row,
      ["head", "half", "painting"],
      animal(text(row, "animalName"), String(row.id), Number(row.quality)),
    ),
  CHunting: (row) => under(row, ["model"], animal(text(row, "animal_name"), `hunt${row.id}`, 4)),
  CSkin: (row) =>
    under(row, ["painting", "half", "model"], someone("", dressed(ownerOf(row), text(row, "painting")), 5)),
  CPupilShow: pupils,
  CNpc: (row) =>
    under(
      row,
      ["head", "icon_2"],
      someone(text(row, "npc_name"), personOf(`npc${row.id}`, guess(text(row, "npc_name")))),
    ),
  CChapterEnemy: (row) =>
    under(
      row,
      ["boss_photo", "model"],
      someone(
        text(row, "boss_name"),
        personOf(`boss${row.id}`, { age: "grown", ...guess(text(row, "boss_name")) }),
      ),
    ),
  CPrisonerType: (row) =>
    (["man", "woman"] as const).flatMap((sex, i) =>
      under(
        row,
        [`head${i + 1}`, `full${i + 1}`],
        someone("", personOf(`prisoner${row.id}${sex}`, { sex, calling: "farmer" }), 1),
      ),
    ),
  CIdentitySkin: (row) =>
    under(
      row,
      ["painting", "model"],
      someone("", dressed(player(row.sex === 2 ? "woman" : "man"), text(row, "painting")), 5),
    ),
};

let cast: Map<string, Character> | undefined;

function everybody(): Map<string, Character> {
  if (!cast) {
    cast = new Map([
      ["player_1", someone("", player("man"))],
      ["player_2", someone("", player("woman"))],
    ]);
    for (const [table, appear] of Object.entries(casting)) {
      for (const row of rows(table))
        for (const [name, character] of appear(row)) if (!cast.has(name)) cast.set(name, character);
    }
  }
  return cast;
}

/** Names that no table holds get a face of their own as well. */
export const characterOf = (picture: string): Character =>
  everybody().get(picture) ?? someone("", personOf(picture));

/** The character whom an item's name speaks of. */
export function namedIn(words: string): Character | undefined {
  for (const character of everybody().values())
    if (character.name.length > 1 && words.includes(character.name)) return character;
  return undefined;
}
