// People to look at, with their black shapes, or in all their sizes:
//   node tools/run.mjs tools/art/people.ts out.png                 everybody who can be hired
//   node tools/run.mjs tools/art/people.ts out.png CNpc head       whoever a field of a table names
//   node tools/run.mjs tools/art/people.ts out.png sizes hero_2001 noble_3006 …
import { writeFileSync } from "node:fs";
import { box, down, drawing, glow, oval, put } from "../../content/art/draw";
import { colours } from "../../content/art/look";
import { standing } from "../../content/art/people/portrait";
import { type Picture, picture } from "../../content/art/pictures";
import { characterOf } from "../../content/art/pictures/cast";
import { rows, text } from "../../content/art/pictures/rows";
import { rasterise } from "../../content/art/raster";

const [out = "people.png", ...asked] = process.argv.slice(2);

const caption = (words: string, x: number, y: number) =>
  `<text x="${x}" y="${y}" font-size="22" font-weight="700" text-anchor="middle" fill="${colours.inkSoft}">${words}</text>`;

function shapes(name: string, x: number, y: number): string {
  const character = characterOf(name);
  const drawn = standing(character.people);
  return (
    oval(x, y + 300, 150, 250, glow("#fffdf0ff", "#fffdf000")) +
    put(`translate(${x} ${y + 236}) scale(0.84)`, drawn) +
    caption(character.name || name, x, y + 636) +
    put(`translate(${x} ${y + 726}) scale(0.26)`, `<g filter="url(#flat-1c0c08)">${drawn}</g>`)
  );
}

const image = ({ width, svg, height }: Picture, x: number, y: number, wide = width) =>
  `<image x="${x}" y="${y}" width="${wide}" height="${(wide * height) / width}" href="data:image/png;base64,${rasterise(svg).toString("base64")}"/>`;

function sizes(name: string, x: number, y: number): string {
  const shown = (folder: string, dx: number, dy: number, wide?: number) => {
    const found = picture(`resource/assets/image/${folder}/${name}.png`);
    return found ? image(found, x + dx, y + dy, wide) : "";
  };
  return (
    shown("half", -170, 10) +
    shown("servant/cell", -170, 570) +
    shown("head", 62, 570, 110) +
    shown("head", 62, 690, 64) +
    shown("full", 62, 760, 90)
  );
}

const inSizes = asked[0] === "sizes";
const [table = "CGuest", field = "head"] = asked;
const names = inSizes
  ? asked.slice(1)
  : [...new Set(rows(table).flatMap((row) => text(row, field).split(",")))];
const [width, height, columns] = [345, inSizes ? 910 : 860, Math.min(8, names.length)];
const cells = names.map((name, i) =>
  (inSizes ? sizes : shapes)(name, ((i % columns) + 0.5) * width, Math.floor(i / columns) * height),
);
const [w, h] = [columns * width, Math.ceil(names.length / columns) * height];
// A sheet of many people is for comparing them, one of a few for judging.
const sharp = names.length > 8 ? 0.6 : 1;
writeFileSync(
  out,
  rasterise(drawing(w, h, box(0, 0, w, h, 0, down("#fcf0d0", "#f3e0b4")) + cells.join("")), sharp),
);
