import { beforeAll, expect, it, vi } from "vitest";
import { TextField } from "../../platform/text/TextField";
import { App } from "../App";
import { pass, startTrial } from "../view/trial";
import { countDown } from "./countDown";

beforeAll(() => startTrial({}, []));

it("counts to the end while it shows, and again from what is left when it comes back", async () => {
  const field = App.stage.root.addChild(new TextField());
  const over = vi.fn();
  const format = (seconds: number) => `${seconds}`;
  countDown(field, App.TimerMgr.timeIn(99_000), { over });
  countDown(field, App.TimerMgr.timeIn(3500), { format, over });
  const seen = [field.text];
  for (const ms of [400, 200, 1000]) {
    await pass(ms);
    seen.push(field.text);
  }
  expect(seen).toEqual(["4", "4", "3", "2"]);

  field.removeFromParent();
  await pass(1000);
  expect(field.text).toBe("2");
  App.stage.root.addChild(field);
  expect(field.text).toBe("1");
  field.removeFromParent();
  await pass(5000);
  expect(over).not.toHaveBeenCalled();
  for (let i = 0; i < 2; i++) App.stage.root.addChild(field).removeFromParent();
  expect([field.text, over.mock.calls.length]).toEqual(["0", 1]);

  App.stage.root.addChild(field);
  countDown(field, App.TimerMgr.timeIn(1000), { over });
  expect(field.text).toBe("00:00:01");
  await pass(1000);
  expect(over).toHaveBeenCalledTimes(2);

  countDown(field, App.TimerMgr.timeIn(-1000), { over });
  field.removeFromParent();
  App.stage.root.addChild(field);
  expect(over).toHaveBeenCalledTimes(3);
});
