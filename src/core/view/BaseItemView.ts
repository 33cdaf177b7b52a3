import { guard } from "../../platform/events/Emitter";
import { Button } from "../../platform/kit/Button";
import { EventMgr } from "../events/EventMgr";
import { Bound } from "./Bound";
import { make, type Skin, skinned } from "./skin";

/**
 * A row of a list, or a button with a life of its own. Rows are reused: notifications stay while a row is off
 * the stage and end when it is disposed.
 */
export abstract class BaseItemView extends Bound(Button<object>) {
  static readonly skin?: Skin;
  static readonly make = make;

  /** The base class of an item that has this drawing. Its children are typed by name. */
  static of<S extends Skin>(skin: S) {
    return skinned(BaseItemView, skin);
  }

  protected override onConstruct(): void {
    super.onConstruct();
    this.initSkin();
    this.on("added", this.addToStage, this);
    this.on("removed", this.removeFromStage, this);
  }

  private removeFromStage(): void {
    guard(this.removeEvent, this);
    EventMgr.removeObjAllEvent(this);
    guard(this.onDispose, this);
    this.endTimers();
  }
}
