// How somebody looks: a living model, or a still picture where there is none.
import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { rowsOf } from "../../data/rows";
import { CAdorning, CAnimal, CBeauty, CGuest, CIdentity, CSkin } from "../../data/tables";
import type { proto } from "../../net/proto";
import { ERoleSex } from "../../net/role/ERoleSex";
import { RoleUtils } from "../../net/role/RoleUtils";
import { type Side, wearerOf } from "./wearers";

export interface Look {
  /** The name of a skeleton; empty for none. */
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

/** A hero in the worn clothes, or in others. */
export function heroLook(heroId: number, skinId = App.ServantUtil.getSetvantInfo(heroId).fId): Look {
  const row = CGuest.take(heroId);
  return lookOf(CSkin.take(skinId)?.model || row?.painting, row?.usePng);
}

/** A confidant in the worn clothes, or in others. */
export const confidantLook = (
  confidantId: number,
  skinId = App.BosomUtils.getBosomInfo(confidantId)?.fId ?? 0,
): Look => lookOf(CSkin.take(skinId)?.model || CBeauty.take(confidantId)?.painting);

export const petLook = (animalId: number): Look => lookOf(CAnimal.take(animalId)?.painting);

/** Descendants change while they grow; of twins the look depends on both. */
export const pupilLook = (showId: number, growth = 0, sex = 0, partnerSex = 0): Look =>
  lookOf(PathConfig.getPupilRoleImage(showId, growth, sex, partnerSex) ?? "");

/** The player, in the worn dress or in another one. */
export const ownLook = (skinId = App.roleData.curSkinId): Look =>
  playerLook({ roleId: App.roleData.id, sex: App.roleData.sex, curIdSkin: skinId });

/** The small figure of a player on a map. */
export const figureOf = (sex = App.roleData.sex): string => (sex === ERoleSex.WOMAN ? "xzj001" : "xnz003");

type Someone = Pick<proto.SimpleRoleData, "roleId" | "sex">;

/** The picture `name` in the version of this very player. */
const ownPicture = (name: string, { roleId, sex }: Someone, side: Side = ""): string =>
  wearerOf(name, sex === ERoleSex.WOMAN ? "woman" : "man", roleId === App.roleData.id ? "" : roleId, side);

/** How a player looks. In the same dress, others have a face and colours of their own; rivals wear their side's. */
export function playerLook(player: Someone & Pick<proto.SimpleRoleData, "curIdSkin">, side: Side = ""): Look {
  const dress = RoleUtils.getPlayerSkinUrl(player.curIdSkin);
  return lookOf(dress && ownPicture(dress, player, side));
}

/** The name of the head that a player has chosen. Players who keep the one that all begin with show their own face. */
export function headName({ roleId, headId }: Pick<proto.SimpleRoleData, "roleId" | "headId">): string {
  const name = CAdorning.take(headId)?.painting ?? "";
  const first = rowsOf(CIdentity).find(({ head_id }) => head_id === `${headId}`);
  return first && roleId !== App.roleData.id ? ownPicture(name, { roleId, sex: first.sex }) : name;
}

/** The address of a player's head. */
export function playerHead(player: Parameters<typeof headName>[0]): string {
  const name = headName(player);
  return name && PathConfig.getHeadIcon(name);
}
