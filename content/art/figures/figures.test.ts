import { expect, it } from "vitest";
import { readActs } from "../../../src/engine/avatar/AvatarDataFormat";
import { figureFile } from ".";
import { streetPeople } from "./cast";
import { effectNames } from "./effects";

const root = "resource/zh_CN/parts/";
const file = (path: string) => figureFile(root + path) as { svg: string; make(): Uint8Array };
const actsOf = (name: string) => readActs(file(`outputs/${name}.ma`).make(), name);

it("has a sheet for everything that the act data of a part promise", () => {
  const bodies = [...streetPeople, "MC001", "sc10001", "scC_5101_2", "ldjk001"].map((id) => `mid_${id}`);
  for (const name of [...bodies, ...effectNames.map((id) => `eid_${id}`)]) {
    for (const [act, { sheetAct, dirs }] of actsOf(name)) {
      const sheet = file(`x/${name}/${sheetAct}_${dirs.length - 1}.png`).svg;
      const [, width, height] = /width="(\d+)" height="(\d+)"/.exec(sheet) ?? [];
      const boxes = dirs.flatMap((frames) => frames.map(({ box: [x, y, w, h] }) => [x + w, y + h]));
      const needed = [Math.max(...boxes.map(([x = 0]) => x)), Math.max(...boxes.map(([, y = 0]) => y))];
      const problem = /NaN|undefined/.exec(sheet)?.[0];
      expect([
        name,
        act,
        problem,
        Number(width) >= (needed[0] ?? 0),
        Number(height) >= (needed[1] ?? 0),
      ]).toEqual([name, act, undefined, true, true]);
    }
  }
});

it("makes no file for what a part doesn't have", () => {
  expect(figureFile(`${root}mids/mid_lady/fly_0.png`)).toBeUndefined();
  expect(figureFile("resource/assets/image/head/101.png")).toBeUndefined();
});
