import { beforeEach, expect, it } from "vitest";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { messagesTo, setApp } from "../../core/trial";
import { msgNames } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { stage } from "../../platform/stage/Stage";
import { Descent } from "./Descent";
import { DigMineDjType } from "./DigMineConst";
import { DigMineCtrl } from "./DigMineCtrl";
import { landingRow, refusal, type Shaft, struckBy, type Tile } from "./shaft";

const { clean_screen, hammer, cannon, bomb } = DigMineDjType;
const COIN = 1001;

/** The letters of a map: soil, whole and cracked silver, rock, lava, hollow; `*` is an item in a hollow. */
const kinds = { s: [0, 1], S: [1, 2], C: [1, 1], r: [2, 1], l: [3, 1], ".": [4, 0], "*": [4, 0] } as const;
type Kind = keyof typeof kinds;

function rowsOf(map: string, top = 0, isLit = true): Tile[][] {
  return map.split(" ").map((row, y) =>
    [...row].map((letter, posX) => {
      const [type, hit] = kinds[letter as Kind];
      const reward =
        letter === "*" ? [Object.assign(new proto.RewardDataPB(), { baseId: COIN, count: 5 })] : [];
      return Object.assign(new proto.TileData(), {
        posX,
        posY: top + y,
        type,
        hit,
        reward,
        canSee: isLit ? 1 : 0,
      });
    }),
  );
}
function shaftOf(map: string): Shaft {
  const rows = rowsOf(map);
  return { rows, tiles: new Map(rows.flat().map((tile) => [`${tile.posY}_${tile.posX}`, tile])) };
}
/** Rows as letters of a map; tiles under fog are a `~`. */
const drawn = (rows: readonly (readonly Tile[])[]) =>
  rows
    .map((row) =>
      row
        .map(({ type, hit, canSee, reward }) => {
          if (canSee !== 1) return "~";
          if (reward.length) return "*";
          return (Object.keys(kinds) as Kind[]).find(
            (one) => kinds[one][0] === type && (type !== 1 || kinds[one][1] === hit),
          );
        })
        .join(""),
    )
    .join(" ");

it.each([
  // A ball is stopped by whole silver and by rock, crosses cracked silver, and hollows if more comes.
  ["s..Sss", cannon, 0, 2, "0:3 0:0"],
  ["s.r.Cs", cannon, 0, 3, "0:4 0:5"],
  [".r..r.", cannon, 0, 2, ""],
  ["ssssss", cannon, 0, 2, ""],
  ["ssssss .rsS.. l.ssss", bomb, 1, 0, "0:0 0:1 2:0"],
  ["ssl", hammer, 0, 2, "0:2"],
  ["sr.", hammer, 0, 1, ""],
])("%s: what tool %i strikes at %i:%i", (map, type, row, col, struck) => {
  expect(
    struckBy(shaftOf(map), type, { row, col })
      .map((place) => `${place.row}:${place.col}`)
      .join(" "),
  ).toBe(struck);
});

it("tells why a tool can't be thrown onto a tile", () => {
  const shaft = shaftOf("sr..r. rr..rr");
  const why = (type: number, row: number, col: number) => refusal(shaft, type, { row, col });
  expect([
    why(hammer, 0, 9),
    why(bomb, 0, 1),
    why(hammer, 0, 2),
    why(cannon, 0, 0),
    why(cannon, 0, 3),
  ]).toEqual([10039, 10032, 10033, 10034, 10035]);
  expect([why(hammer, 0, 0), why(cannon, 0, 2)]).toEqual([0, 10035]);
});

it("lets free items fall to the ground, one on top of the other", () => {
  const shaft = shaftOf("* * . . r .");
  expect([0, 1, 2, 3].map((row) => landingRow(shaft, row, 0))).toEqual([2, 3, 3, 3]);
  // Another item is in the air already, on its way to the lowest row.
  expect(landingRow(shaftOf("* . . . r"), 0, 0, [3])).toBe(2);
});

let ctrl: DigMineCtrl;
let seen: string[];
const sent: (string | undefined)[] = [];

NotificationMgr.listen(
  {
    DigMine_Attack_Update: () => seen.push(drawn(ctrl.model.mineGridAry)),
    DigMine_Attack_Failure: () => seen.push("refused"),
    DigMine_GetItem_Update: (gain) => seen.push(`got ${gain}`),
  },
  {},
);

beforeEach(() => {
  seen = [];
  sent.length = 0;
  const sendMsg = (id: number) => !!sent.push(msgNames.get(id));
  setApp({ NetManager: { sendMsg, sendOnce: sendMsg }, LayerMgr: {} });
  ctrl = new DigMineCtrl();
});

const bring = messagesTo(() => ctrl);
const listed = (rows: Tile[][]) => rows.map((data) => ({ data }) as proto.RowData);
const fill = (map: string, isLit = true) => bring("SCMiningData", { data: listed(rowsOf(map, 0, isLit)) });
const struck = (map: string, row: number, col: number) =>
  ({
    data: rowsOf(map, row)
      .flat()
      .map((tile) => Object.assign(tile, { posX: tile.posX + col })),
  }) as proto.RowData;

it("plays a blow step by step, and drops the steps that are left once the whole shaft has come", () => {
  fill("ssssss ssssss");
  const blow = {
    ...{ res: 1, attacktype: hammer, eneryOpMoveRow: [0, 1, 0], data: listed(rowsOf("llllll", 2)) },
    update: [struck(".", 0, 0), struck(".", 0, 1), struck(".", 1, 5)],
  };
  bring("SCAttackTitle", blow);
  expect(seen).toEqual([".sssss ssssss"]);
  stage.showFrame(790);
  expect(seen).toHaveLength(1);
  stage.showFrame(10);
  stage.showFrame(800);
  expect(seen.slice(1)).toEqual(["ssssss llllll", "sssss. llllll"]);
  bring("SCAttackTitle", blow);
  fill("ssssss ssssss");
  stage.showFrame(2000);
  expect([seen.length, ctrl.model.isStriking]).toEqual([4, false]);
  bring("SCAttackTitle", { ...blow, res: 2 });
  expect(seen.at(-1)).toBe("refused");
});

it("lights a hollow as far as it goes on, and what borders it", () => {
  fill("ssssss s..rss sr.sss ssssss", false);
  bring("SCAttackTitle", { res: 1, attacktype: hammer, update: [struck(".", 0, 1)] });
  expect(seen).toEqual(["s.s~~~ s..r~~ ~r.s~~ ~~s~~~"]);
});

it("clears the rows that a great blow moves away; rock stays", () => {
  fill("srSl.s ssssss ssssss", false);
  bring("SCAttackTitle", {
    ...{ res: 1, attacktype: clean_screen, eneryOpMoveRow: [2], update: [struck("r", 0, 1)] },
    data: listed(rowsOf("ssssss ssssss", 3, false)),
  });
  expect(seen).toEqual(["ssssss ~~~~~~ ~~~~~~"]);
  expect(ctrl.model.getGridData(0, 1)?.type).toBe(2);
  expect(ctrl.model.getGridData(0, 2)?.type).toBe(4);
});

it("asks for the shaft after a refused reward, and announces a granted one, even from a tile that is gone", () => {
  fill("*sssss");
  ctrl.CS_ReceivedTile({ row: 0, col: 0 });
  expect(ctrl.model.getGridData(0, 0)?.reward).toEqual([]);
  bring("SCReceivedTile", { result: 2 });
  expect(sent).toEqual(["CSReceivedTile", "CSMiningData"]);
  bring("SCReceivedTile", { result: 1, receivedTile: rowsOf("*", 7).flat() as proto.TileData[] });
  expect(seen.at(-1)).toBe(`got 7,0,${COIN},5`);
});

it("goes down at one speed, further when rows come up meanwhile, and stops between two rows", () => {
  const part = (y: number) => ({ y, height: 880 });
  const [comp_conten, comp_green, above, below] = [part(0), part(0), part(0), part(880)];
  const comp_bg = { parts: { loader_BG_2: above, loader_BG_3: below } };
  const [loader_BG_1, img_landing] = [part(0), part(0)];
  const grid = { height: 880, parts: { comp_conten, comp_green, comp_bg, loader_BG_1, img_landing } };
  setApp({ SoundMgr: { playEffect() {}, stopSoundEffct() {} } });
  const heard: string[] = [];
  const hears = { start: () => heard.push("starts"), step() {}, end: () => heard.push("ends") };
  const descent = new Descent(grid as never, hears);
  descent.add(1);
  descent.start();
  stage.showFrame(400);
  expect([comp_conten.y, heard.length]).toEqual([-100, 1]);
  descent.add(8);
  descent.start();
  for (let i = 0; i < 120; i++) stage.showFrame(33.3);
  expect([comp_conten.y, heard]).toEqual([-990, ["starts", "ends"]]);
  expect([above.y, below.y]).toEqual([770, -110].map((y) => expect.closeTo(y)));
});
