// The first look at the town shows some hundred small pictures: they travel in one file.
import { streetPeople } from "../../content/art/figures/cast";
import { rows, text } from "../../content/art/pictures/rows";
import { trees } from "../../content/map/ground";
import { boats, estate, scenery, type Thing } from "../../content/map/things";
import { actDataPath, sheetPath } from "../../src/engine/avatar/EGlobal";
import { MapConst } from "../../src/engine/map/MapConst";
import { TileUtils } from "../../src/engine/map/TileUtils";
import { madeFile } from "../madeFile";
import { writeZip } from "../writeZip";

export const TOWN = MapConst.townUrl;

/** Buildings that are drawn like figures. A beginner's bank is still closed. */
const bodies = { mid_ldjk001: ["stand", "death"], mid_sc10000: ["stand"] };
const withBody = ["B_100001", "B_2001001"];

const walkers = [...streetPeople, "xnp002", "ms003"];

/** The part of the map that the tallest phones show first, and how much around it comes along, in pixels. */
const [WIDTH, HEIGHT, AROUND] = [750, 1624, 500];
const [, homeX, homeY] = estate[0];
const home = TileUtils.tileToPixel(homeX, homeY);
const middle = { x: home.x, y: home.y + HEIGHT / 5 };

const isNearHome = ([, tileX, tileY]: Thing) => {
  const { x, y } = TileUtils.tileToPixel(tileX, tileY);
  return Math.abs(x - middle.x) < WIDTH / 2 + AROUND && Math.abs(y - middle.y) < HEIGHT / 2 + AROUND;
};

const pictures = [...estate, ...scenery, ...boats]
  .filter(isNearHome)
  .map(([model]) => model)
  .filter((model) => !withBody.includes(model));

/** The pieces of the ground from one edge of the screen to the other. */
const piecesAcross = (at: number, length: number, size: number) => {
  const first = Math.floor((at - length / 2) / size);
  return Array.from({ length: Math.floor((at + length / 2) / size) - first + 1 }, (_, i) => first + i);
};
const ground = piecesAcross(middle.x, WIDTH, MapConst.mapScreenW).flatMap((column) =>
  piecesAcross(middle.y, HEIGHT, MapConst.mapScreenH).map((row) => `${column}_${row}`),
);

/** The signs over buildings that lead to a feature. */
const signs = rows("CBuildingBasic").flatMap(({ sys_id }) => {
  const feature = rows("CSystemOpen").find(({ id }) => id === sys_id);
  return feature ? text(feature, "entrance") : [];
});

export const townFiles = [
  ...ground.map((name) => `resource/assets/image/bigBg/map/${name}.jpg`),
  ...signs.map((name) => `resource/assets/image/funcIcon/${name}.png`),
  ...new Set(
    ["BG_003", "shadow", ...pictures, ...Object.values(trees)].map(
      (name) => `resource/assets/map/${name}.png`,
    ),
  ),
  ...Object.entries(bodies).flatMap(([name, acts]) => [
    actDataPath(name),
    ...acts.map((act) => sheetPath(name, act, 0)),
  ]),
  ...walkers.map((name) => actDataPath(`mid_${name}`)),
];

export async function packTown(): Promise<Uint8Array> {
  const entries = townFiles.map(async (name) => {
    const bytes = await madeFile(name);
    if (!bytes) throw new Error(`the town needs ${name}, which nothing draws`);
    return { name, bytes };
  });
  return writeZip(await Promise.all(entries));
}
