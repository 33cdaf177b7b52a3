// What the building feature asks of the estate on the screen.
import { App } from "../../core/App";
import { findClass } from "../../core/registry/classes";
import type { ItemDisplay } from "../../engine/map/ItemDisplay";
import type { SceneData } from "../../engine/map/SceneData";
import type { proto } from "../../net/proto";
import type { Component } from "../../platform/kit/Component";
import type { BuildData } from "./BuildData";

/** A building, goods or something of the map file. */
export interface BuildSprite extends ItemDisplay {
  readonly data: BuildData | null;
  /** The crop on a field; −1 without one. */
  readonly plantId?: number;
  /** The bar over the bank. */
  readonly operationBankView?: Component;
  play(act: string): void;
}

interface EstateView {
  tempMapData: SceneData | null;
  /** A building was dropped on its twin, and the server decides whether they merge. */
  isHitTestBuild: boolean;
  readonly bankBuild: BuildSprite | null;
  findBuildById(buildId: number): BuildSprite | null;
  /** Takes away the building that waits to be built. */
  buildCancel(): void;
  setBankName(): void;
  playRecruitPlotChar(): void;
  /** Lets a troublemaker appear. */
  createJoy(eventId: string): void;
}

interface VisitView {
  initData(estate: proto.SCGetOthersBuildingList): void;
  createJoy(eventId: string): void;
}

interface Troublemakers {
  removeJoy(eventId: string): void;
}

interface Fog {
  unLockFogs: number[];
  /** One piece, or all that are unlocked. */
  unlockFog(id?: number): void;
}

/** The own estate. Neither it nor any part of it has to be there. */
export const estateView = (): Partial<EstateView> | null =>
  App.LayerMgr.mainScene as Partial<EstateView> | null;

/** The only object of a class, by the class's name. */
const single = <T>(name: string): T | undefined =>
  findClass<(new () => object) & { readonly ins?: T }>(name)?.ins;

export const visitView = (): VisitView | undefined => single("ActorScene");
export const troublemakers = (): Troublemakers | undefined => single("JoyCtrl");
export const fog = (): Fog | undefined => single("FogCtrl");
