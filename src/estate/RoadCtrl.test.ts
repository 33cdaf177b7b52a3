import { beforeEach, expect, it } from "vitest";
import { testTown } from "../../tools/map/testTown";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import { setApp } from "../core/trial";
import { Tile } from "../engine/map/Tile";
import { TileUtils } from "../engine/map/TileUtils";
import { NetMsg } from "../net/NetMsg";
import type { proto } from "../net/proto";
import { RoadCtrl } from "./RoadCtrl";

const write = (points: readonly proto.Point[]) => points.map(({ gx, gy }) => `${gx}${gy}`).join(" ");
const keys = (tiles: readonly Tile[]) => tiles.map(({ tileX, tileY }) => `${tileX}${tileY}`);
const at = (x: number, y: number) => {
  const point = TileUtils.tileFitToPixel(x, y);
  return [point.x, point.y] as const;
};

let sent: string[];
let shown: string;
let walked: string[];

beforeEach(() => {
  [sent, shown, walked] = [[], "", []];
  const names = new Map<number, string>([
    [NetMsg.CSUpdateMapPath, "lay"],
    [NetMsg.CSRemoveMapPath, "erase"],
  ]);
  const sendMsg = (id: number, { pathPointList }: proto.CSUpdateMapPath) =>
    sent.push(`${names.get(id)} ${write(pathPointList)}`);
  setApp({ NetManager: { sendMsg, sendOnce: sendMsg } });
});

function meadow(...lines: string[]) {
  const tiles = testTown(...lines);
  const ground = {
    tempMapData: { tileHash: tiles },
    fromStage: (x: number, y: number) => ({ x, y }),
    setLaidRoads(points: readonly proto.Point[]) {
      shown = write(points);
      for (const tile of tiles.tiles) tile.isRoadTag = shown.includes(`${tile.tileX}${tile.tileY}`);
    },
  };
  const roads = new RoadCtrl(ground, {
    addRoads: (tiles) => walked.push(...keys(tiles)),
    removeRoads: (tiles) => {
      walked = walked.filter((key) => !keys(tiles).includes(key));
    },
  });
  const stroke = (from: readonly [number, number], ...way: (readonly [number, number])[]) => {
    NotificationMgr.sendNotification("CREATE_ROAD");
    roads.begin(...from);
    for (const point of way) roads.drawTempRoad(...point);
    roads.drawEndRoad(...(way.at(-1) ?? from));
  };
  return { tiles, roads, stroke };
}

it("lays a road by one stroke, and takes it away by a stroke along it", () => {
  const { roads, stroke } = meadow("....", "xxx.", "....");
  expect([roads.begin(...at(0, 0)), roads.drawEndRoad(...at(0, 2))]).toEqual([false, false]);
  NotificationMgr.sendNotification("UPDATE_ROAD_LIST", [
    { gx: 2, gy: 0 },
    { gx: 9, gy: 9 },
  ]);
  expect([shown, walked]).toEqual(["20", []]);

  stroke(at(0, 1), at(0, 3));
  expect(shown).toBe("20 01 02 03");
  expect(roads.isCreateRoad).toBe(false);
  stroke(at(0, 2), at(1, 3));
  stroke(at(0, 2), at(0, 3));
  expect(sent).toEqual(["lay 01 02 03", "lay 02 03 13", "erase 02 03"]);
  expect([shown, walked]).toEqual(["20 01 13", ["01", "13"]]);

  stroke(at(0, 1), at(0, 2));
  NotificationMgr.sendNotification("NOT_SAVE_CREATE_ROAD");
  expect([sent.at(-1), shown]).toEqual(["erase 02", "20 01 13"]);
});

it("a stroke follows the finger round a corner, and past people who stand on the road", () => {
  const { tiles, stroke } = meadow("....", "....", "....", "....");
  const corner = [at(0, 0), at(1, 0), at(2, 0), at(3, 0), at(3, 1), at(3, 2), at(3, 3)] as const;
  stroke(...corner);
  Object.assign(tiles.takeTile(2, 0) ?? {}, { walkType: 0, blockOwner: Tile.ROBOT });
  stroke(...corner);
  expect([sent, shown]).toEqual([["lay 00 10 20 30 31 32 33", "erase 00 10 20 30 31 32 33"], ""]);
});
