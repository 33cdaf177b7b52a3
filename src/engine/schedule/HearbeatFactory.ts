import type { Display } from "../../platform/display/Display";
import type { Stage } from "../../platform/stage/Stage";
import { Tolvex } from "./Tolvex";
import { TolvexOrder } from "./TolvexOrder";

type Handler = ConstructorParameters<typeof TolvexOrder>[1];

interface FrameOrder {
  order: TolvexOrder;
  /** The order rests while this is off the stage. */
  stageTarget: Display | null;
}

/**
 * Runs keyed orders once a frame, or at most once per interval, and delayed calls:
 *
 *     const order = HearbeatFactory.addFrameOrder(this.blink, this, "blink");
 *     order.durTime = 400;
 */
export class HearbeatFactory {
  private static readonly frameOrders: FrameOrder[] = [];
  private static delayed: TolvexOrder[] = [];
  /** The order that comes first in the next frame: one further each time. */
  private static next = 0;

  static setup(stage: Stage): void {
    stage.on("frame", HearbeatFactory.onFrame, HearbeatFactory);
  }

  /** For a key that is in use, this returns its order and changes nothing. */
  static addFrameOrder(
    handler: Handler,
    target: object,
    key = `${target.constructor.name}${Tolvex.soleKey()}`,
    stageTarget: Display | null = null,
  ): TolvexOrder {
    const known = HearbeatFactory.frameOrders.find(({ order }) => order.id === key);
    if (known) return known.order;
    const order = new TolvexOrder(target, handler, key);
    HearbeatFactory.frameOrders.push({ order, stageTarget });
    return order;
  }

  static hasFrameOrder(key: string): boolean {
    return HearbeatFactory.frameOrders.some(({ order }) => order.id === key);
  }

  static removeFrameOrder(key: string): void {
    const at = HearbeatFactory.frameOrders.findIndex(({ order }) => order.id === key);
    if (at < 0) return;
    HearbeatFactory.frameOrders.splice(at, 1)[0]?.order.dispose();
    if (at < HearbeatFactory.next) HearbeatFactory.next--;
  }

  /** Takes the place of a pending call with the same id. */
  static setTimeout(
    target: object,
    handler: Handler,
    delayMs: number,
    id?: string | null,
    ...params: unknown[]
  ): void {
    if (id) HearbeatFactory.delayed = HearbeatFactory.delayed.filter((order) => order.id !== id);
    const order = new TolvexOrder(target, handler, id || undefined);
    order.params = params;
    order.durTime = delayMs;
    order.prvetime = Tolvex.getTimer();
    HearbeatFactory.delayed.push(order);
  }

  private static onFrame(): void {
    const now = Tolvex.getTimer();
    if (HearbeatFactory.delayed.length) HearbeatFactory.runDelayed(now);
    const { frameOrders } = HearbeatFactory;
    for (let visits = frameOrders.length; visits >= 0 && frameOrders.length; visits--) {
      if (HearbeatFactory.next >= frameOrders.length) HearbeatFactory.next = 0;
      const { order, stageTarget } = frameOrders[HearbeatFactory.next++] as FrameOrder;
      if (now - order.prvetime <= order.durTime) continue;
      order.prvetime = now;
      if (!stageTarget || stageTarget.onStage) run(order);
    }
  }

  /** Each call is taken out before it runs, so that it may ask for itself anew. */
  private static runDelayed(now: number): void {
    for (const order of HearbeatFactory.delayed.slice()) {
      if (now - order.prvetime < order.durTime) continue;
      const at = HearbeatFactory.delayed.indexOf(order);
      if (at < 0) continue;
      HearbeatFactory.delayed.splice(at, 1);
      run(order);
    }
  }
}

function run(order: TolvexOrder): void {
  try {
    order.apply(null);
  } catch (error) {
    reportError(error);
  }
}
