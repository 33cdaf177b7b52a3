// Makes the two map files from the plan of the town and what the tables and the pictures tell of each building.
import { rows, text } from "../../content/art/pictures/rows";
import { standing } from "../../content/art/town/standing";
import { auraOf } from "../../content/map/auras";
import { ground, origin, paved, trees } from "../../content/map/ground";
import { boats, estate, scenery, type Thing } from "../../content/map/things";
import { ItemModeData } from "../../src/engine/map/ItemModeData";
import { STREET } from "../../src/engine/map/MapConst";
import { type TileRecord, writeMap, writeModels } from "../../src/engine/map/mapFiles";
import { TileFlag } from "../../src/engine/map/Tile";
import { TileUtils } from "../../src/engine/map/TileUtils";

const SCENE = 10001;

/** What a character of the plan means for those who walk and build. */
const flags: Readonly<Record<string, number>> = {
  ".": TileFlag.walk,
  ":": TileFlag.walk,
  "#": TileFlag.walk | TileFlag.safe,
  "=": TileFlag.walk | TileFlag.safe,
  "+": TileFlag.walk | TileFlag.safe,
  "~": 0,
  "-": 0,
  T: 0,
  ...Object.fromEntries(Object.keys(trees).map((letter) => [letter, TileFlag.walk])),
};

export interface Plan {
  origin: { readonly x: number; readonly y: number };
  ground: readonly string[];
  estate: readonly Thing[];
  scenery: readonly Thing[];
  boats: readonly Thing[];
}

export function packMap(plan: Plan = { origin, ground, estate, scenery, boats }): Record<string, Uint8Array> {
  const models = modelsOf(plan);
  const items = [
    ...plan.estate.map((thing) => place(thing, ItemModeData.TYPE_SERVER, ItemModeData.INTER_CLICK)),
    ...plan.scenery.map((thing) => place(thing, ItemModeData.TYPE_CLIENT, ItemModeData.INTER_UNABLED)),
  ];
  const tiles = tilesOf(plan);
  refuseOverlaps(items, models, tiles);
  plan.ground.forEach((line, row) => {
    [...line].forEach((character, column) => {
      const model = paved.includes(character) ? STREET : trees[character];
      const [x, y] = [plan.origin.x + row, plan.origin.y + column];
      if (model) items.push(place([model, x, y], ItemModeData.TYPE_CLIENT, ItemModeData.INTER_UNABLED));
    });
  });
  for (const boat of plan.boats) {
    items.push(place(boat, ItemModeData.TYPE_CLIENT, ItemModeData.INTER_UNABLED));
  }
  return {
    "buildData.bin": writeModels([...models.values()]),
    [`${SCENE}.bin`]: writeMap({ sceneId: SCENE, items }, tiles),
  };
}

function tilesOf({ origin, ground }: Plan): TileRecord[] {
  return ground.flatMap((line, row) =>
    [...line].map((character, column) => {
      const [x, y] = [origin.x + row, origin.y + column];
      const found = flags[character];
      if (found === undefined) throw new Error(`ground: "${character}" at tile ${x}|${y} has no meaning`);
      return { x, y, flags: found };
    }),
  );
}

function place([modeId, x, y, flip]: Thing, ownerType: number, interType: number): ItemModeData {
  const item = new ItemModeData();
  const corner = TileUtils.tileToPixel(x, y);
  const buildId = /^B_(\d+)\d{3}$/.exec(modeId)?.[1] ?? "";
  return Object.assign(item, {
    modeId,
    buildId,
    ownerType,
    interType,
    tileX: x,
    tileY: y,
    px: corner.x,
    py: corner.y,
    isFlip: flip === "flip",
  });
}

// --- what each model is like ---

function modelsOf({ estate, scenery, boats }: Plan): Map<string, ItemModeData> {
  const models = new Map([[STREET, streetModel()]]);
  const add = (modeId: string, label: string, aura: ItemModeData["buffGridsRects"] = []) => {
    if (!modeId || models.has(modeId)) return;
    models.set(modeId, Object.assign(modelOf(modeId, label), { buffGridsRects: aura }));
  };
  const names = new Map(rows("CBuildingBasic").map((row) => [row.id, text(row, "build_nanme")]));
  for (const row of rows("CBuildingGrade")) {
    const label = names.get(Number(row.build_id)) ?? "";
    const model = text(row, "build_model");
    add(model, label, row.buff ? auraOf(model, Number(row.build_id), Number(row.level)) : []);
    add(text(row, "goods_model"), label);
  }
  for (const row of rows("CBuildingBasic")) add(text(row, "initial_build"), text(row, "build_nanme"));
  for (const row of rows("CCrops")) add(text(row, "model"), "農作物");
  // The castle before its owner has moved in, and where a troublemaker stands.
  add("B_101000", "府邸");
  add("I_001", "");
  for (const [modeId] of [...estate, ...scenery]) add(modeId, "民居");
  const addOrnament = (modeId: string, itemType: number) =>
    models.set(
      modeId,
      Object.assign(modelOf(modeId, ""), { itemType, layerType: ItemModeData.LAYER_TERRAIN }),
    );
  for (const modeId of Object.values(trees)) addOrnament(modeId, ItemModeData.TYPE_OTHER);
  for (const [modeId] of boats) addOrnament(modeId, ItemModeData.TYPE_BWATER);
  return models;
}

function modelOf(modeId: string, label: string): ItemModeData {
  const { grid, front } = standing(modeId);
  const model = new ItemModeData();
  const [x, y] = front;
  Object.assign(model, { modeId, label, gridW: grid[0], gridH: grid[1] });
  // The lowest corner of the footprint lies a tile below the item's position.
  model.offX = -Math.round(x);
  model.offXF = Math.round(x);
  model.offY = model.offYF = TileUtils.TileHH - Math.round(y);
  if (!modeId.startsWith("B_")) model.itemType = ItemModeData.TYPE_ITEM;
  return model;
}

function streetModel(): ItemModeData {
  return Object.assign(new ItemModeData(), {
    modeId: STREET,
    gridW: 1,
    gridH: 1,
    offX: -TileUtils.TileWH,
    offY: -TileUtils.TileHH,
    itemType: ItemModeData.TYPE_BROAD,
    layerType: ItemModeData.LAYER_TERRAIN,
  });
}

// --- what a designer may get wrong ---

function refuseOverlaps(
  items: readonly ItemModeData[],
  models: ReadonlyMap<string, ItemModeData>,
  tiles: readonly TileRecord[],
): void {
  const free = new Map(tiles.filter(({ flags }) => flags).map(({ x, y }) => [`${x}|${y}`, ""]));
  for (const item of items) {
    const { modeId, tileX, tileY } = item;
    const model = models.get(modeId);
    if (model) item.takeKind(model);
    for (let x = tileX - item.sideX + 1; x <= tileX; x++) {
      for (let y = tileY - item.sideY + 1; y <= tileY; y++) {
        const standsThere = free.get(`${x}|${y}`);
        if (standsThere !== "") {
          const why = standsThere === undefined ? "nothing can stand there" : `${standsThere} stands there`;
          throw new Error(`things: ${modeId} at ${tileX}|${tileY} covers tile ${x}|${y}, but ${why}`);
        }
        free.set(`${x}|${y}`, modeId);
      }
    }
  }
}
