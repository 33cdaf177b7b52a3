import { Texture } from "pixi.js";
import { beforeAll, expect, it } from "vitest";
import { stage } from "../stage/Stage";
import { colorsAt, openTestScreen } from "../stage/testScreen";
import { Atlas } from "./Atlas";
import type { Slot } from "./format";
import { SkeletonRenderer } from "./SkeletonRenderer";

beforeAll(openTestScreen);

function figureOf(slots: Slot[]): SkeletonRenderer {
  const canvas = new OffscreenCanvas(20, 10);
  const context = canvas.getContext("2d") as OffscreenCanvasRenderingContext2D;
  for (const [x, colour] of ["red", "lime"].entries()) {
    context.fillStyle = colour;
    context.fillRect(x * 10, 0, 10, 10);
  }
  const atlas = new Atlas("page.png\nred 0 0 10 10\ngreen 10 0 10 10", { "page.png": Texture.from(canvas) });
  const figure = new SkeletonRenderer(
    {
      bones: [{ name: "root", at: [0, 0] }],
      slots,
      skins: { default: { left: "red", right: "green" }, same: { right: "red" } },
      actions: {
        swap: { seconds: 2, front: [[1, ["left"]]] },
        rise: { seconds: 1, bones: { root: { y: [0, 0, 1, 100] } } },
        call: {
          seconds: 1,
          events: [
            [0, "start"],
            [1, "end"],
          ],
        },
      },
    },
    atlas,
  );
  figure.setXY(100, 300);
  stage.root.removeChildren();
  return stage.root.addChild(figure);
}

const left: Slot = { name: "left", box: [0, 0, 100, 100], held: { root: 1 } };
const right: Slot = { name: "right", box: [50, 0, 100, 100], held: { root: 1 } };
const listener = { complete() {}, event() {} };

it("changes its drawing order on the way, and moves upwards", () => {
  const figure = figureOf([left, right]);
  const look = () => colorsAt([125, 250], [175, 250], [225, 250], [175, 150]);
  figure.play("swap", listener);
  expect(look()).toBe("r g g -");
  figure.advance(1);
  expect(look()).toBe("r r g -");
  figure.play("rise", listener);
  expect(look()).toBe("r g g -");
  figure.advance(1);
  expect(look()).toBe("- - - g");
  figure.setSkin("same");
  expect(look()).toBe("- - - r");
});

it("shows slots only within their stencil, which moves like any other", () => {
  const mesh = { points: [0, 0, 1, 1, 0, 1], triangles: [0, 1, 2] };
  const stencil: Slot = { name: "hole", box: [50, 0, 100, 100], held: { root: 1 }, mesh, clips: ["right"] };
  const figure = figureOf([left, stencil, right]);
  expect(colorsAt([110, 210], [160, 290], [240, 210], [160, 190])).toBe("r g - -");
  figure.play("rise", listener);
  figure.advance(1);
  expect(colorsAt([160, 290], [160, 190], [240, 110])).toBe("- g -");
});

it("tells how an action goes", () => {
  const figure = figureOf([left]);
  const log: string[] = [];
  const listen = (name: string) => ({
    complete: () => log.push(`${name} complete`),
    interrupt: () => log.push(`${name} interrupt`),
    event: (event: string) => log.push(`${name} ${event}`),
  });
  expect(figure.advance(1)).toBe(false);
  figure.play("call", listen("first"));
  figure.advance(0.5);
  figure.play("call", listen("second"));
  figure.timeScale = 2;
  expect(figure.secondsLeft).toBe(0.5);
  expect(figure.advance(0.5)).toBe(true);
  expect(figure.advance(1)).toBe(false);
  expect(log).toEqual(["first start", "first interrupt", "second start", "second end", "second complete"]);
});
