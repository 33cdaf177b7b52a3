// Draws the people whom a player meets first while he still reads the title, so that no screen has to wait for them.
import { setPriority } from "node:os";
import { sites } from "../content/art/places/suburb";
import { CBeauty, CChapterEnemy, CGuest, CItem } from "../src/data/tables";
import { picturesOf } from "../src/game/chapters/road/pictures";
import { madeFile } from "./madeFile";
import { loadTables } from "./tables/pack";

setPriority(19);
process.on("disconnect", () => process.exit());
loadTables();

const people = [...Object.values(CGuest.hash.proto), ...Object.values(CBeauty.hash.proto)];
const names = [
  ...people.map(({ half }) => `half/${half}`),
  ...people.map(({ head }) => `head/${head}`),
  ...Object.values(CItem.hash.proto).map(({ Icon }) => `itemIcon/${Icon}`),
  ...Object.values(CGuest.hash.proto).map(({ usePng }) => `full/${usePng}`),
];
/** The scenes at home and outside take longest. */
const scenes = [0, 1, 2].flatMap((i) => [`courts_${i}.jpg`, `suburb_${i}.jpg`]);
const houses = Object.keys(sites).map((index) => `suburbHouse_${index}.png`);
const harbour = ["harbour.jpg", "harbourShip.png", "harbourCrates.png"];
/** The first road, and whoever comes up it. */
const enemies = Object.values(CChapterEnemy.hash.proto)
  .filter(({ id }) => id > 100 && id < 200)
  .map(({ model }) => `road_${model}`);
const sheets = [
  ...["walk_0", "run_0", "stand_0"].map((act) => `mid_carriage_1/${act}`),
  ...enemies.flatMap((name) => ["run_4", "stand_4", "hit_4", "death_4"].map((act) => `mid_${name}/${act}`)),
];
for (const name of [...scenes, ...houses, ...harbour]) await madeFile(`resource/assets/image/place/${name}`);
for (const file of picturesOf(1)) await madeFile(file);
for (const name of sheets) await madeFile(`resource/zh_CN/parts/mids/${name}.png`);
for (const name of names) await madeFile(`resource/assets/image/${name}.png`);
process.exit();
