import { expect, it, vi } from "vitest";
import { takeIcon } from "../../core/effects/flight";
import { PathConfig } from "../../core/text/PathConfig";
import { startTrial } from "../../core/view/trial";
import { CItem } from "../../data/tables";
import { stage } from "../../platform/stage/Stage";
import { flyGain } from "./flyGain";

it("gives its lights back visible, so that they show when they are used again", async () => {
  await startTrial({}, []);
  CItem.hash.put(5, { id: 5 } as never);
  vi.spyOn(PathConfig, "getItemIconUrl").mockReturnValue("");
  let done = 0;
  flyGain(5, { x: 0, y: 0 }, { x: 300, y: 0 }, 100, () => done++);
  for (let i = 0; i < 20; i++) stage.showFrame(100);
  expect([done, takeIcon("", 1).visible]).toEqual([1, true]);
});
