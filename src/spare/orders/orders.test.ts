import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { HearbeatFactory } from "../../engine/schedule/HearbeatFactory";
import { Tolvex } from "../../engine/schedule/Tolvex";
import { resources } from "../../platform/resources/Resources";
import { stage } from "../../platform/stage/Stage";
import { ActorBehavior } from "./ActorBehavior";
import { ActorCharGroup } from "./ActorCharGroup";
import { BehaviorQueue } from "./BehaviorQueue";
import { MoveAI } from "./MoveAI";
import { Order, TaskStatus } from "./Order";

const { Failure, Success, Running } = TaskStatus;
const guards = new ActorCharGroup();
let now = 0;

beforeAll(() => {
  HearbeatFactory.setup(stage);
  vi.spyOn(resources, "load").mockReturnValue(new Promise(() => {}));
  vi.spyOn(Tolvex, "getTimer").mockImplementation(() => now);
});
afterAll(() => {
  guards.dispose();
  vi.restoreAllMocks();
});

const pass = (ms: number) => {
  now += ms;
  stage.showFrame(ms);
};

/** Takes two ticks. */
class Chore extends Order {
  private ticks = 0;

  constructor(private readonly log: string[]) {
    super();
  }

  protected override onStart(): void {
    this.log.push(`${this.id} begins`);
  }

  protected override update(): TaskStatus {
    return ++this.ticks < 2 ? Running : Success;
  }
}

it("does one thing after another; the last that waits comes next, and what is urgent at once", () => {
  const log: string[] = [];
  const [first, second, third, urgent] = [new Chore(log), new Chore(log), new Chore(log), new Chore(log)];
  const porter = new ActorBehavior();
  for (const chore of [first, second, third]) porter.doit(chore);
  const all = new BehaviorQueue();
  for (const chore of [first, third]) all.addOrder(chore);
  for (let i = 0; i < 3; i++) porter.tick(20);
  expect([first.status, second.status, third.status]).toEqual([Success, TaskStatus.Invalid, Running]);
  expect(all.tick(20)).toBe(Running);
  porter.tick(20);
  expect(all.tick(20)).toBe(Success);
  porter.doit(second);
  porter.doit(urgent, true);
  expect(porter.tick(20)).toBe(Running);
  expect(log).toEqual([first, third, urgent].map(({ id }) => `${id} begins`));
});

it("walks to the end of the way, and tells when it was stopped before", () => {
  const guard = guards.addActor("guard", "xnp002", "", true);
  const walk = new MoveAI();
  expect(walk.tick(0)).toBe(Success);
  walk.onInit();
  walk.setup(guard, [
    { x: 30, y: 0 },
    { x: 30, y: 40 },
  ]);
  expect(walk.tick(0)).toBe(Running);
  for (let i = 0; i < 10; i++) pass(100);
  expect([walk.tick(0), guard.x, guard.y]).toEqual([Success, 30, 40]);

  walk.setup(guard, [{ x: 500, y: 0 }]);
  const tries = [0, 0, 0].map(() => {
    if (!walk.tryAgain()) return "given up";
    walk.tick(0);
    pass(100);
    guard.stopMove();
    guard.onMoveEnd?.();
    return walk.tick(0);
  });
  expect(tries).toEqual([Failure, Failure, "given up"]);
});

it("keeps a group by name, with one at its head", () => {
  const first = guards.addActor("first", "xnp002", "", true);
  const second = guards.addActor("second", "xnp002", "", true);
  expect([guards.take("first"), guards.mainActor, guards.take("nobody")]).toEqual([first, second, null]);
  guards.removeActor("second");
  expect([guards.take("second"), guards.mainActor]).toEqual([null, null]);
});
