import { expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { TweenUtils } from "../../core/effects/TweenUtils";
import { surround } from "../../core/trial";
import { frames } from "../../platform/time/Frames";
import { KnowledgePurse } from "./KnowledgePurse";
import { PassConst } from "./PassConst";

it("each flight tells the knowledge that it carries, but nothing of what was spent or won since", () => {
  const told = surround();
  const icons: { name?: string }[] = [];
  Object.assign(App, { stage: { width: 750, height: 1334 } });
  vi.spyOn(TweenUtils, "itemTween").mockReturnValue(undefined as never);
  vi.spyOn(TweenUtils, "BezierCurveTW").mockReturnValue(undefined as never);
  vi.spyOn(TweenUtils, "CreateIconItem").mockImplementation(() => {
    icons.push({});
    return icons.at(-1) as never;
  });
  const counter = { height: 40, toStage: () => ({ x: 0, y: 0 }), handleUpdateCount() {} };
  const purse = new KnowledgePurse(counter as never);
  const land = () => {
    for (const { name = "" } of icons.splice(0)) purse.onLanded(name);
  };

  purse.add(45);
  frames.advance(PassConst.TraceTime / 2);
  purse.add(140);
  purse.add(-20);
  frames.advance(PassConst.TraceTime);
  purse.add(46);
  land();
  expect(told).toEqual(["1003 x185"]);
  frames.advance(PassConst.TraceTime);
  land();
  expect(told).toEqual(["1003 x185", "1003 x46"]);
});
