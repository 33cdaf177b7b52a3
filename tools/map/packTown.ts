// The first look at the town shows some hundred small pictures: they travel in one file.
import { streetPeople } from "../../content/art/figures/cast";
import { rows, text } from "../../content/art/pictures/rows";
import { trees } from "../../content/map/ground";
import { boats, estate, scenery, type Thing } from "../../content/map/things";
import { actDataPath, sheetPath } from "../../src/engine/avatar/EGlobal";
import { MapConst } from "../../src/engine/map/MapConst";
import { TileUtils } from "../../src/engine/map/TileUtils";
import { writeZip } from "../../src/platform/bytes/zip";
import { madeFile } from "../madeFile";

export const TOWN = MapConst.townUrl;

/** Buildings that are drawn like figures. A beginner's bank is still closed. */
const bodies = { mid_ldjk001: ["stand", "death"], mid_sc10000: ["stand"] };
const withBody = ["B_100001", "B_2001001"];

const walkers = [...streetPeople, "xnp002", "ms003"];

/** So far from the castle nothing is asked for at the first look, in pixels. */
const [ASIDE, UP] = [1150, 1450];
const [, homeX, homeY] = estate[0];
const isNearHome = ([, x, y]: Thing) =>
  Math.abs(y - x - homeY + homeX) * TileUtils.TileWH < ASIDE &&
  Math.abs(x + y - homeX - homeY) * TileUtils.TileHH < UP;

const pictures = [...estate, ...scenery, ...boats]
  .filter(isNearHome)
  .map(([model]) => model)
  .filter((model) => !withBody.includes(model));

/** The ground where the player's house stands. */
const ground = ["4_2", "4_3", "5_2", "5_3"];

/** What stands over the buildings that lead to a feature. */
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
