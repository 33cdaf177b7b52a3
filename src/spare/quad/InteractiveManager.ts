import { HearbeatFactory } from "../../engine/schedule/HearbeatFactory";

/** Something that moves a little with every frame. */
export interface IInteractiveObject {
  loopMove(): void;
}

/** Moves all that move by themselves, in the order in which they came. */
export class InteractiveManager {
  static readonly objectQueue = new Set<IInteractiveObject>();

  static addObject(object: IInteractiveObject): void {
    InteractiveManager.objectQueue.add(object);
    HearbeatFactory.addFrameOrder(InteractiveManager.loop, InteractiveManager, "InteractiveManager");
  }

  static removeObject(object: IInteractiveObject): void {
    InteractiveManager.objectQueue.delete(object);
  }

  /** Who comes meanwhile waits for the next frame. */
  private static loop(): void {
    let left = InteractiveManager.objectQueue.size;
    for (const object of InteractiveManager.objectQueue) {
      if (left-- > 0) object.loopMove();
    }
  }
}
