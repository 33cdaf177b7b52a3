import { expect, it } from "vitest";
import { ground } from "../../content/map/ground";
import { boats, estate, scenery } from "../../content/map/things";
import { readMap, readModels } from "../../src/engine/map/mapFiles";
import { TileGroup } from "../../src/engine/map/TileGroup";
import { ByteReader } from "../../src/platform/bytes/ByteReader";
import { type Plan, packMap } from "./pack";

it("packs the town: every item has its kind and stands on tiles", () => {
  const files = packMap();
  const kinds = readModels(new ByteReader(files["buildData.bin"] as Uint8Array));
  const known = new Set(kinds.map(({ modeId }) => modeId));
  const tiles = new TileGroup();
  const { items } = readMap(new ByteReader(files["10001.bin"] as Uint8Array), tiles);
  const painted = ground.join("").replace(/[.~T-]/g, "").length;
  expect(items).toHaveLength(estate.length + scenery.length + boats.length + painted);
  expect(items.filter(({ modeId }) => !known.has(modeId))).toEqual([]);
  expect([...known]).toEqual(expect.arrayContaining(["B_101000", "B_101001", "B_1008", "I_001", "C_5101_3"]));
});

it("says what a designer got wrong, and where", () => {
  const plan: Plan = {
    origin: { x: -1, y: 9 },
    ground: ["....", ".~.#", "...."],
    estate: [],
    scenery: [],
    boats: [],
  };
  const faults: [fault: Partial<Plan>, message: string][] = [
    [{ ground: ["..?"] }, 'ground: "?" at tile -1|11 has no meaning'],
    [{ estate: [["B_501001", 0, 10]] }, "B_501001 at 0|10 covers tile 0|10, but nothing can stand there"],
    [{ estate: [["B_501001", 1, 9]], scenery: [["B_503001", 1, 9]] }, "but B_501001 stands there"],
  ];
  for (const [fault, message] of faults) expect(() => packMap({ ...plan, ...fault })).toThrow(message);
});
