import { App } from "../../core/App";
import { ActConst } from "../../engine/avatar/ActConst";
import type { AvatarUnitDisplay } from "../../engine/avatar/AvatarUnitDisplay";
import { SceneUtils } from "../../engine/avatar/SceneUtils";
import type { Display } from "../../platform/display/Display";
import { timers } from "../../platform/time/Timers";
import { vehicleFor } from "./chapterRules";
import { Way } from "./PassConst";
import { PassUtil } from "./PassUtil";
import { prepareBoats } from "./RoadFigure";

/** How the player travels: waits, rolls along, or races. */
export type Pace = "idle" | "idle1" | "idle2";

const acts = { idle: ActConst.Stand, idle1: ActConst.Walk, idle2: ActConst.Run } as const;
const LEAP_MS = 360;

/** The player's carriage or ship on the road. */
export class Vehicle {
  private figure: AvatarUnitDisplay | null = null;
  private model = "";
  private pace: Pace = "idle1";

  constructor(private readonly holder: Display) {}

  play(pace: Pace): void {
    const { passInfo } = PassUtil.Model;
    const row = vehicleFor(passInfo?.chapterId ?? 1, passInfo?.imageId ?? 0);
    if (!row) return;
    if (!this.figure) {
      this.figure = this.holder.addChild(SceneUtils.createUnitDisplay("passHero"));
      this.model = "";
    }
    if (this.model !== row.model) {
      SceneUtils.updateAvatarDisplay(this.figure, row.model);
      if (row.type === Way.water) void prepareBoats();
    }
    if (pace === "idle2" && this.pace !== pace)
      App.SoundMgr.playEffect(row.type === Way.land ? "house" : "ship");
    this.model = row.model;
    this.pace = pace;
    if (!timers.isRunning(this.goOn, this)) this.goOn();
  }

  /** Leaps at the enemy in the way. */
  attack(): void {
    this.figure?.play(ActConst.Attack, true);
    timers.start(LEAP_MS, 1, this.goOn, this);
  }

  private goOn(): void {
    this.figure?.play(acts[this.pace]);
  }

  dispose(): void {
    timers.stop(this.goOn, this);
    this.figure?.dispose();
    this.figure = null;
  }
}
