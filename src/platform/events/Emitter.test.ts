import { expect, it } from "vitest";
import { Emitter } from "./Emitter";

it("counts a triple once and lets listeners come and go while an event runs", () => {
  const log: string[] = [];
  const emitter = new Emitter();
  const owner = { name: "owner" };
  function tell(this: typeof owner) {
    log.push(this.name);
  }
  const late = () => log.push("late");
  const first = () => {
    emitter.off("added", tell, owner);
    emitter.off("added", first);
    emitter.on("added", late);
  };
  emitter.on("added", first);
  emitter.on("added", tell, owner);
  emitter.on("added", tell, owner);
  emitter.on("added", tell, { name: "other" });
  emitter.emit("added");
  expect(log.splice(0)).toEqual(["other"]);
  emitter.emit("added");
  expect(log).toEqual(["other", "late"]);
});
