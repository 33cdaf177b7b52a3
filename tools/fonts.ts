// Cuts the two faces of the game down to the characters that it writes. What the login needs is in files of its own.
import { cpSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import subsetFont from "subset-font";
import { faces } from "../content/art/raster";
import { CTextId } from "../src/core/text/CTextId";
import type { FontFile } from "../src/platform/text/fonts";
import { kept } from "./kept";
import { readAll } from "./readAll";

const cutting = {
  targetFormat: "woff2",
  keepFeatures: [],
  noLayoutClosure: true,
  noHinting: true,
  dropTables: ["gasp", "GPOS", "GSUB", "GDEF", "BASE", "STAT", "vhea", "vmtx"],
} as const;

const always =
  Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join("") +
  "，。、；：？！…—·「」『』（）《》〈〉【】％＋－×／～　";

/** What stands on the screen before somebody has logged in. */
const beforeLogin = [
  "src/boot",
  "src/shell",
  "src/net",
  "content/screens/Login",
  "content/screens/Tips",
  "content/screens/UILib",
  "content/screens/UILibFrame",
];

/** The notice on the title screen is in a table. */
const texts: readonly { id: number; des: string }[] = JSON.parse(
  readFileSync("content/tables/CText.json", "utf8"),
);
const notices = texts.filter(({ id }) => id === CTextId.cId_448001).map(({ des }) => des);

/** What is written in the town, where the player comes next. */
const inTown = {
  sources: [
    "content/screens/UILibNew",
    "content/screens/CreateRole",
    "content/screens/Main",
    "content/screens/Guide",
    "src/game/main",
    "src/ui/guide",
    "src/game/tasks",
    "src/estate",
  ],
  tables:
    /^C(BuildingBasic|ChatNotice|Identity|IdentityGrade|SystemOpen|Task|TaskCondition|TaskGuideStep)\.json$/,
  /** What tasks ask for is always written in Song. */
  tasks: /^CTaskCondition\.json$/,
};

/** Dialogues are written in Song; those of the opening play begin before anything else is there. */
const openingStories = [2011, 2012];
interface Line {
  group: number;
  talk: string;
}
const lines: readonly Line[] = JSON.parse(readFileSync("content/tables/CStory.json", "utf8"));
const spokenFirst = lines.filter(({ group }) => openingStories.includes(group)).map(({ talk }) => talk);

/** Short texts are names and headings, which Song may write. */
const longestHeading = 8;
const isHeading = (text: string) => [...text].length <= longestHeading + 2;

const isOfScreens = (folder: string) => folder.startsWith("content/screens");

/** Comments are in English, so whatever isn't ASCII in a source is written on the screen. */
const writtenIn = (...folders: string[]) => folders.flatMap((folder) => readAll(folder, /\.(tsx?|html)$/));

const literals = (sources: readonly string[]) =>
  sources.flatMap((text) => text.match(/"(?:[^"\\]|\\.)*"/g) ?? []);

const characters = (texts: readonly string[]) =>
  new Set([...always, ...texts.join("").replace(/[\0-~]/g, "")]);

const without = (all: Set<string>, ...others: Set<string>[]) =>
  new Set([...all].filter((one) => !others.some((some) => some.has(one))));

/** Whether a font has a character, after its table of ranges. */
function coverage(font: Buffer): (character: string) => boolean {
  const tables = Array.from({ length: font.readUInt16BE(4) }, (_, i) => 12 + 16 * i);
  const entry = tables.find((at) => font.toString("latin1", at, at + 4) === "cmap");
  if (entry === undefined) throw new Error("the font has no table of characters");
  const map = font.readUInt32BE(entry + 8);
  const parts = Array.from(
    { length: font.readUInt16BE(map + 2) },
    (_, i) => map + font.readUInt32BE(map + 8 + 8 * i),
  );
  const ranges = parts.find((at) => font.readUInt16BE(at) === 12);
  if (ranges === undefined) throw new Error("the font's table of characters has no ranges of full length");
  const groups = Array.from({ length: font.readUInt32BE(ranges + 12) }, (_, i) => ranges + 16 + 12 * i);
  return (character) => {
    const code = character.codePointAt(0) ?? 0;
    return groups.some((at) => code >= font.readUInt32BE(at) && code <= font.readUInt32BE(at + 4));
  };
}

export async function cutFonts(folder: string): Promise<void> {
  const tables = literals(readAll("content/tables", /\.json$/));
  // Players' names and chat need more characters than the client itself. Those of neighbours are a good sample.
  const players = literals(writtenIn("standin/game"));
  const written = [...writtenIn("content/screens", "src"), ...tables];
  // Only a screen knows which of its texts it writes in Song, so that face gets the characters of all.
  const song = characters([...written, ...players.filter(isHeading)]);
  const sans = characters([...written, ...players]);
  const lackingIn = (face: string, wanted: Set<string>) => {
    const isThere = coverage(readFileSync(face));
    return new Set([...wanted].filter((character) => !isThere(character)));
  };
  const lacking = lackingIn(faces.sans, sans);
  const lackingHeadings = lackingIn(faces.song, song);

  const early = [...writtenIn(...beforeLogin), ...notices];
  const start = without(characters(early), lacking);
  const startHeadings = without(
    characters([...writtenIn(...beforeLogin.filter(isOfScreens)), ...literals(early).filter(isHeading)]),
    lackingHeadings,
  );
  const next = [...writtenIn(...inTown.sources), ...readAll("content/tables", inTown.tables)];
  const town = without(characters(next), lacking);
  const townHeadings = without(
    characters([
      ...writtenIn(...inTown.sources.filter(isOfScreens)),
      ...literals(next).filter(isHeading),
      ...readAll("content/tables", inTown.tasks),
      ...spokenFirst,
    ]),
    lackingHeadings,
  );
  const files: Record<FontFile, [font: string, wanted: Set<string>]> = {
    "song-start": [faces.song, startHeadings],
    "sans-start": [faces.sans, start],
    "song-town": [faces.song, without(townHeadings, startHeadings)],
    "sans-town": [faces.sans, without(town, start)],
    song: [faces.song, without(song, startHeadings, townHeadings, lackingHeadings)],
    "song-more": [faces.moreSong, lackingHeadings],
    sans: [faces.sans, without(sans, start, town, lacking)],
    "sans-more": [faces.moreSans, lacking],
  };
  mkdirSync(folder, { recursive: true });
  const cuts = Object.entries(files).map(async ([name, [font, wanted]]) => {
    const text = [...wanted].sort().join("");
    const cut = await kept(`${font.replace(/.*node_modules/, "")} ${text}`, () =>
      subsetFont(readFileSync(font), text, cutting),
    );
    writeFileSync(`${folder}/${name}.woff2`, cut);
  });
  await Promise.all(cuts);
  for (const name of ["song", "sans"] as const)
    cpSync(join(dirname(faces[name]), "../LICENSE_FONT"), `${folder}/LICENSE-${name}.txt`);
}
