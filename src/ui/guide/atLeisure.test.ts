import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { setApp } from "../../core/trial";
import { frames } from "../../platform/time/Frames";
import { atLeisure } from "./atLeisure";
import { getTopWindow } from "./topWindow";

vi.mock("./topWindow", () => ({ getTopWindow: vi.fn() }));

const cover = (clsName?: string) =>
  vi.mocked(getTopWindow).mockReturnValue((clsName && { clsName }) as ReturnType<typeof getTopWindow>);

beforeEach(() => {
  setApp({ roleData: { openingAni: 0 }, guideView: { isShowing: true, visible: false } });
});
afterEach(() => vi.restoreAllMocks());

it("news waits until the player isn't busy, and is told one by one; on the screen that it is about, it doesn't wait", () => {
  const told: string[] = [];
  const after = (change: () => void) => {
    change();
    frames.advance(500);
    return told.join("");
  };
  cover("BattleMainView");
  atLeisure(() => told.push("a"));
  atLeisure(() => told.push("b"), "SenateMainView");
  expect(after(() => frames.advance(6000))).toBe("");
  expect(after(() => cover("SenateMainView"))).toBe("b");
  expect(
    after(() => {
      cover();
      Object.assign(App.guideView as object, { visible: true });
    }),
  ).toBe("b");
  Object.assign(App.guideView as object, { visible: false });
  const { touches } = App.stage;
  frames.advance(5500);
  touches.begin(1, 0, 0);
  expect(after(() => {})).toBe("b");
  touches.cancelAll();
  expect(after(() => frames.advance(6000))).toBe("ba");
  for (const news of ["c", "d"]) atLeisure(() => told.push(news));
  expect(after(() => {})).toBe("ba");
  expect(after(() => frames.advance(5500))).toBe("bac");
  expect(after(() => {})).toBe("bac");
  expect(after(() => frames.advance(6000))).toBe("bacd");
});
