import { ActConst } from "../../engine/avatar/ActConst";
import { AvatarPart } from "../../engine/avatar/AvatarPart";
import { AvatarUnitDisplay } from "../../engine/avatar/AvatarUnitDisplay";
import { EGlobal } from "../../engine/avatar/EGlobal";
import { SceneUtils } from "../../engine/avatar/SceneUtils";
import type { Component } from "../../platform/kit/Component";
import { Way } from "./PassConst";
import { PassUtil } from "./PassUtil";

const TOWARDS_US = 4;
const BOAT = { id: "GQZ008", key: "shipEff" } as const;

/** Loads the boat ahead, so that nobody comes up the water on foot. */
export const prepareBoats = () => AvatarPart.prepare(`${EGlobal.eid}_${BOAT.id}`, [ActConst.Stand]);

/** A person on the road, seen from near by, in the middle of the holder's lower edge. */
export class RoadFigure {
  readonly display = new AvatarUnitDisplay();
  /** False for a thing, which has no figure, at most a boat. */
  hasBody = false;

  constructor(holder: Component) {
    const { display } = this;
    display.warmTime = 0;
    display.setXY(holder.width / 2, holder.height);
    holder.addChild(display);
  }

  show(model: string): void {
    this.hasBody = !!model;
    if (model) SceneUtils.updateAvatarDisplay(this.display, `road_${model}`);
    else this.display.removeAvatarParts();
    this.display.dir = TOWARDS_US;
    this.display.play(ActConst.Stand);
  }

  /** Loads the movements of somebody who is going to be struck. */
  prepare(model: string): void {
    const acts = [ActConst.Attack, ActConst.Hit, ActConst.Dealth];
    void AvatarPart.prepare(`${EGlobal.mid}_road_${model}`, acts, TOWARDS_US);
  }

  /** Gives the figure a boat where the road is water. */
  takeBoat(): void {
    if (this.isAfloat) this.display.loadEffect(BOAT.id, undefined, { key: BOAT.key });
    else this.leaveBoat();
  }
  leaveBoat(): void {
    this.display.removeEffect(BOAT.key);
  }

  travel(): void {
    this.display.play(this.isAfloat ? ActConst.Stand : ActConst.Run);
  }

  private get isAfloat(): boolean {
    return PassUtil.Model.getMapType() === Way.water;
  }

  clear(): void {
    this.leaveBoat();
    this.display.removeAvatarParts();
  }
}
