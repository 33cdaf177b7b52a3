import { HearbeatFactory } from "../../engine/schedule/HearbeatFactory";

/** Something that moves a little with every frame. */
export interface IInteractiveObject {
  loopMove(): void;
}

/** Moves all registered objects with every frame, in the order in which they were added. */
export class InteractiveManager {
  static readonly objectQueue = new Set<IInteractiveObject>();

  static addObject(object: IInteractiveObject): void {
    InteractiveManager.objectQueue.add(object);
    HearbeatFactory.addFrameOrder(InteractiveManager.loop, InteractiveManager, "InteractiveManager");
  }

  static removeObject(object: IInteractiveObject): void {
    InteractiveManager.objectQueue.delete(object);
  }

  /** Objects that are added meanwhile wait for the next frame. */
  private static loop(): void {
    let left = InteractiveManager.objectQueue.size;
    for (const object of InteractiveManager.objectQueue) {
      if (left-- > 0) object.loopMove();
    }
  }
}
