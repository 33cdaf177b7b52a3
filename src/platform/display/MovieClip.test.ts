import { Texture } from "pixi.js";
import { beforeEach, expect, it } from "vitest";
import { stage } from "../stage/Stage";
import { ClipFactory } from "./ClipFactory";
import { MovieClip } from "./MovieClip";

const sheet = new Texture({ source: Texture.WHITE.source });
const factory = new ClipFactory();
let clip: MovieClip;
const log: string[] = [];

beforeEach(() => {
  log.length = 0;
  factory.fill(
    {
      scale: 50,
      clips: {
        walk: {
          frameRate: 10,
          frames: [
            { box: [0, 0, 1, 1] },
            { box: [0, 0, 1, 1], at: [-3, -8], hold: 2 },
            { box: [0, 0, 1, 1] },
          ],
        },
      },
    },
    sheet,
  );
  stage.root.removeChildren();
  clip = new MovieClip(factory.clip("walk"));
  clip.on("clipEnd", () => log.push("end"));
});

const after = (...times: number[]) =>
  times.map((ms) => {
    stage.showFrame(ms);
    return clip.frame;
  });

it("plays as often as asked, from the current or the first frame, then reports its end once", () => {
  clip.frame = 2;
  clip.play(2);
  expect([after(150, 60, 110, 110), clip.measure()]).toEqual([
    [2, 3, 1, 2],
    { x: -3, y: -8, width: 1, height: 1 },
  ]);
  expect([after(400, 100), log, clip.isPlaying]).toEqual([[3, 3], ["end"], false]);
  clip.frameRate = 20;
  clip.playFrom(1, 1);
  expect(after(55)).toEqual([2]);
  clip.stop();
  expect([after(500), log]).toEqual([[2], ["end"]]);
});

it("rests off the stage when it is endless", () => {
  clip.play();
  expect(after(150)).toEqual([1]);
  stage.root.addChild(clip);
  expect([after(150, 4000 + 150), log]).toEqual([[2, 3], []]);
});

it("reports the end of a clip that doesn't exist", () => {
  clip.frames = factory.clip("run");
  clip.play(1);
  expect([clip.texture, log]).toEqual([null, []]);
  stage.showFrame(16);
  expect(log).toEqual(["end"]);
  factory.clear();
  expect(factory.clip("walk")).toBeNull();
});
