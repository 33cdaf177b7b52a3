import { beforeAll, expect, it } from "vitest";
import { resources } from "../../platform/resources/Resources";
import { stage } from "../../platform/stage/Stage";
import { ResMgr } from "../load/ResMgr";
import { MovieClipBase } from "./MovieClipBase";

const canvas = new OffscreenCanvas(20, 10);
canvas.getContext("2d"); // an empty picture
const frames = [{ box: [0, 0, 10, 10] }, { box: [10, 0, 10, 10] }];
const description = { scale: 50, clips: { burst: { frameRate: 10, frames } } };
const sheet = "trial/burst.png";

beforeAll(async () => {
  const url = URL.createObjectURL;
  const files = {
    [sheet]: { url: url(await canvas.convertToBlob()), kind: "image" },
    "trial/burst.json": { url: url(new Blob([JSON.stringify(description)])), kind: "json" },
  };
  const manifest = new Blob([JSON.stringify({ resources: files, groups: {} })]);
  await resources.loadManifest(url(manifest), "");
});

const plays = (...clips: MovieClipBase[]) =>
  expect.poll(() => clips.every(({ isPlaying }) => isPlaying)).toBe(true);

it("plays as often as asked, leaves its parent and then calls back", async () => {
  const clip = new MovieClipBase();
  const ends: unknown[] = [];
  stage.root.addChild(clip);
  clip.playMC(
    "trial/burst",
    1,
    true,
    function (this: unknown, one) {
      ends.push(this, one, clip.parent);
    },
    ends,
  );
  await plays(clip);
  expect([clip.scaleX, clip.frameCount, clip.visible]).toEqual([2, 2, true]);
  stage.showFrame(150);
  expect(ends).toEqual([]);
  stage.showFrame(100);
  expect([ends[0] === ends, ends[1] === clip, ends[2]]).toEqual([true, true, null]);
  expect([ResMgr.ins.RegDict.get(sheet), resources.get(sheet)]).toEqual([0, null]);
});

it("starts an endless clip again when it comes back, and shares the sheet until the last one goes", async () => {
  const clips = [new MovieClipBase(), new MovieClipBase()] as const;
  for (const clip of clips) {
    stage.root.addChild(clip);
    clip.playMC("trial/burst");
  }
  await plays(...clips);
  expect(ResMgr.ins.RegDict.get(sheet)).toBe(2);
  clips[0].removeFromParent();
  clips[1].recover();
  expect([clips[0].isPlaying, resources.get(sheet)]).toEqual([false, null]);
  stage.root.addChild(clips[0]);
  await plays(clips[0]);
  clips[0].recover();
});

it("reports the end of a finite clip whose files can't be had", async () => {
  const clip = new MovieClipBase();
  let ended = 0;
  clip.playMC("trial/missing", 1, true, () => ended++);
  await expect.poll(() => ended).toBe(1);
});

it("plays again after an end off the stage, and leaves no enlargement behind", async () => {
  const clip = new MovieClipBase();
  let ends = 0;
  for (const times of [1, 2]) {
    clip.playMC("trial/burst", 1, true, () => ends++);
    await plays(clip);
    stage.showFrame(250);
    expect([ends, clip.scaleX]).toEqual([times, 1]);
  }
});
