// A contact sheet of the art, to look at:
//   node tools/run.mjs tools/art/sheet.ts out.png parts [words in their names]
//   node tools/run.mjs tools/art/sheet.ts out.png image/head/101.png map/B_101001.png …
import { writeFileSync } from "node:fs";
import { drawing } from "../../content/art/draw";
import { part, partNames } from "../../content/art/parts";
import { type Picture, picture } from "../../content/art/pictures";
import { rasterise } from "../../content/art/raster";

const [, , out = "sheet.png", ...wanted] = process.argv;
const sheet = { width: 1500, tallest: 420 };

const partsCalled = (words: string[]) =>
  partNames()
    .filter((name) => words.length === 0 || words.some((word) => name.includes(word)))
    .map((name) => [name, part(name)] as const);

const shown =
  wanted[0] === "parts"
    ? partsCalled(wanted.slice(1))
    : wanted.map((path) => [path, picture(`resource/assets/${path}`)] as const);

let [x, y, rowHeight] = [10, 10, 0];
const cells = shown.map(([name, image]) => {
  const { width, height, svg }: Picture = image ?? { width: 1, height: 1, svg: drawing(1, 1, "") };
  const scale = Math.min(1, sheet.tallest / height, (sheet.width - 20) / width);
  const [w, h] = [Math.max(110, width * scale), height * scale + 24];
  if (x + w > sheet.width) [x, y, rowHeight] = [10, y + rowHeight + 10, 0];
  const png = rasterise(svg, Math.min(1, scale * 1.5)).toString("base64");
  const cell =
    `<image x="${x}" y="${y}" width="${width * scale}" height="${height * scale}" href="data:image/png;base64,${png}"/>` +
    `<text x="${x}" y="${y + h - 7}" font-size="14" fill="${image ? "#fff" : "#ffb0a0"}">${name}</text>`;
  x += w + 14;
  rowHeight = Math.max(rowHeight, h);
  return cell;
});
const height = y + rowHeight + 10;
const ground = `<rect width="100%" height="100%" fill="#8a9a86"/>`;
writeFileSync(out, rasterise(drawing(sheet.width, height, ground + cells.join(""))));
