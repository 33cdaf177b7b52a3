// All pets side by side: node tools/run.mjs tools/art/pets.ts out.png
import { writeFileSync } from "node:fs";
import { box, drawing, put } from "../../content/art/draw";
import { pet } from "../../content/art/pets";
import { beasts, birds } from "../../content/art/pets/cast";
import { rasterise } from "../../content/art/raster";

const one = (name: string) =>
  rasterise(
    drawing(900, 760, put("translate(440 420)", `<g filter="url(#ink-2.2)">${pet(name)}</g>`)),
    0.6,
  ).toString("base64");
const cells = [...Object.keys(beasts), ...Object.keys(birds)].map(
  (name, i) =>
    `<image x="${(i % 4) * 450}" y="${Math.floor(i / 4) * 380}" width="450" height="380" href="data:image/png;base64,${one(name)}"/>`,
);
writeFileSync(
  process.argv[2] ?? "pets.png",
  rasterise(drawing(1800, 1140, box(0, 0, 1800, 1140, 0, "#8fb0a0") + cells.join(""))),
);
