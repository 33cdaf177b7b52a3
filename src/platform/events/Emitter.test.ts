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

it("calls a listener that another one takes away and puts back", () => {
  const log: string[] = [];
  const emitter = new Emitter();
  const redraw = () => {
    emitter.off("added", draw);
    emitter.on("added", draw);
    log.push("redraw");
  };
  const draw = () => log.push("draw");
  emitter.on("added", redraw);
  emitter.on("added", draw);
  emitter.emit("added");
  expect(log).toEqual(["redraw", "draw"]);
});
