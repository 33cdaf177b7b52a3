import { expect, it } from "vitest";
import { App } from "../core/App";
import { HotUpdateMgr } from "./HotUpdateMgr";

it.each([
  ["1.0.9", "1.0.10", true],
  ["1.1.0", "1.0.5", false],
  ["1.0.5", "1.0.5", false],
  ["", "1.0.5", false],
])("compares versions by number: from %s to %s", (running, reported, isNewer) => {
  App.currVer = running ? running.split(".") : [];
  App.newVer = reported.split(".");
  expect(HotUpdateMgr.isNeedHotUpdate()).toBe(isNewer);
});
