// Controllers of other things on the map. They are asked by name: the client runs without any of them.
import { findClass } from "../../core/registry/classes";
import type { MapView } from "../../estate/MapView";
import type { proto } from "../../net/proto";

/** The map of whoever is visited. */
interface VisitView extends MapView {
  prepareFor(roleId: string): void;
  initData(estate: proto.SCGetOthersBuildingList): void;
  createJoy(eventId: string): void;
}

interface Troublemakers {
  createJoy(eventId: string, scene: MapView | null): void;
  removeJoy(eventId: string): void;
}

interface Fog {
  unLockFogs: number[];
  /** One piece, or all that are unlocked. */
  unlockFog(id?: number): void;
}

/** The only object of a class, by the class's name. */
const single = <T>(name: string): T | undefined =>
  findClass<(new () => object) & { readonly ins?: T }>(name)?.ins;

export const visitView = (): VisitView | undefined => single("ActorScene");
export const troublemakers = (): Troublemakers | undefined => single("JoyCtrl");
export const fog = (): Fog | undefined => single("FogCtrl");
