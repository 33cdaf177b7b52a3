import type { BuildData } from "../game/buildings/BuildData";
import type { Build } from "./Build";
import { type CropOn, lookOf } from "./buildingLooks";
import type { MapView } from "./MapView";

/** Puts a building where the server's list has it, or brings the one that stands there up to date. */
export function putUp(map: MapView, display: Build, data: BuildData, cropOn?: CropOn): void {
  const { entityInfo, objId } = data;
  if (!entityInfo) return;
  const look = lookOf(data);
  display.itemId = String(objId);
  display.setData(data, look.mid?.(data, cropOn));
  if (look.dir !== undefined) display.dir = look.dir;
  display.owner = map;
  display.standOn(entityInfo.gx, entityInfo.gy);
  if (!look.hasOwnGround) display.showGrass();
  if (look.label) map.setBuildName2(display, look.label);
}
