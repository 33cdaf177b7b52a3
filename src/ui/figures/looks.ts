// How somebody looks: a living model, or a still picture where there is none.
import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { CAnimal, CBeauty, CGuest, CSkin } from "../../data/tables";
import { RoleUtils } from "../../net/role/RoleUtils";

export interface Look {
  /** Of a skeleton; empty for none. */
  readonly model: string;
  /** The address of a picture from head to toe. */
  readonly picture?: string;
  /** Faces the other way. */
  readonly isMirrored?: boolean;
}

/** What tables write for "none". */
const NONE = "0";

const lookOf = (model = "", picture = ""): Look => ({
  model: model === NONE ? "" : model,
  picture: picture && picture !== NONE ? PathConfig.getFullIcon(picture) : "",
});

/** In the clothes that the hero wears, or in others. */
export function heroLook(heroId: number, skinId = App.ServantUtil.getSetvantInfo(heroId).fId): Look {
  const row = CGuest.take(heroId);
  return lookOf(CSkin.take(skinId)?.model || row?.painting, row?.usePng);
}

/** In the clothes that the confidant wears, or in others. */
export const confidantLook = (
  confidantId: number,
  skinId = App.BosomUtils.getBosomInfo(confidantId)?.fId ?? 0,
): Look => lookOf(CSkin.take(skinId)?.model || CBeauty.take(confidantId)?.painting);

export const petLook = (animalId: number): Look => lookOf(CAnimal.take(animalId)?.painting);

/** Descendants change while they grow; of twins the look depends on both. */
export const pupilLook = (showId: number, growth = 0, sex = 0, partnerSex = 0): Look =>
  lookOf(PathConfig.getPupilRoleImage(showId, growth, sex, partnerSex) ?? "");

export const playerLook = (skinId: number): Look => lookOf(RoleUtils.getPlayerSkinUrl(skinId));
