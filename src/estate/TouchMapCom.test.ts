import { beforeEach, expect, it } from "vitest";
import { Display } from "../platform/display/Display";
import { stage } from "../platform/stage/Stage";
import { tween } from "../platform/time/Tween";
import { TouchMapCom } from "./TouchMapCom";

class Ground extends Display {
  protected override hitsSelf(): boolean {
    return true;
  }
}

const { touches } = stage;
let map: Ground;
let canScroll: boolean;

beforeEach(() => {
  touches.cancelAll();
  stage.root.removeChildren();
  canScroll = true;
  map = stage.root.addChild(new Ground());
  map.setXY(-1000, -1000);
  new TouchMapCom(map, 3000, 4000, () => canScroll);
});

const place = () => [map.x, map.y, Math.round(map.scaleX * 100) / 100];

it("pans with one finger, from three pixels on, and only as far as it covers the stage", () => {
  tween<Ground>(map).to({ x: 0 }, 100);
  touches.begin(1, 100, 100);
  touches.move(1, 102, 100);
  expect(place()).toEqual([-1000, -1000, 1]);
  touches.move(1, 104, 100);
  expect(place()).toEqual([-996, -1000, 1]);
  // The left edge would come onto the stage: that axis stays.
  touches.move(1, 2000, 150);
  expect(place()).toEqual([-996, -950, 1]);
  canScroll = false;
  touches.move(1, 300, 300);
  expect(place()).toEqual([-996, -950, 1]);
  stage.showFrame(200);
  expect(place()).toEqual([-996, -950, 1]);
  // The finger has put down what it carried. The map doesn't make up for the way.
  canScroll = true;
  touches.move(1, 310, 300);
  expect(place()).toEqual([-986, -950, 1]);
});

it("a map that leaves some of the stage bare can be moved back over it, but no further off it", () => {
  // A panel covered the lower part of the screen.
  const lowest = stage.height - 4000;
  map.y = lowest - 200;
  touches.begin(1, 100, 500);
  touches.move(1, 100, 490);
  expect(map.y).toBe(lowest - 200);
  touches.move(1, 100, 550);
  expect(map.y).toBe(lowest - 140);
});

it("zooms around the point between two fingers, within limits, and pans on with the one that stays", () => {
  touches.begin(1, 300, 600);
  touches.begin(2, 400, 600);
  const middle = map.fromStage(350, 600);
  for (let x = 405; x < 500; x += 5) touches.move(2, x, 600);
  expect(map.scaleX).toBeCloseTo(1.5);
  expect(map.toStage(middle.x, middle.y)).toMatchObject({ x: expect.closeTo(350), y: expect.closeTo(600) });
  for (let x = 495; x > 350; x -= 5) touches.move(2, x, 600);
  expect(map.scaleX).toBeCloseTo(0.65);
  // The map doesn't jump to the finger that stays.
  const [x = 0, y = 0] = place();
  touches.end(1, 300, 600);
  touches.move(2, 360, 610);
  expect(place()).toEqual([x + 5, y + 10, 0.65]);
});

it("pans with the other hand while a thumb rests on the map", () => {
  touches.begin(1, 20, 800);
  stage.showFrame(5000);
  touches.begin(2, 300, 600);
  touches.move(2, 310, 600);
  // The thumb trembles.
  touches.move(1, 25, 800);
  expect(place()).toEqual([-990, -1000, 1]);
  // The thumb may pan, too, when the other hand is gone.
  touches.end(2, 310, 600);
  touches.move(1, 25, 750);
  expect(place()).toEqual([-990, -1050, 1]);
});

it("forgets its fingers when the map leaves the stage", () => {
  touches.begin(1, 300, 600);
  map.removeFromParent();
  stage.root.addChild(map);
  touches.begin(2, 100, 100);
  // One finger pans from three pixels on.
  touches.move(2, 102, 100);
  expect(place()).toEqual([-1000, -1000, 1]);
  touches.move(2, 110, 100);
  expect(place()).toEqual([-990, -1000, 1]);
});
