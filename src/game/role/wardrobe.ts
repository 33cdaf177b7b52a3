// What the player can wear: dresses come with the grades, fashions are unlocked and raised by items.
import { pairIn } from "../../data/lists";
import { CIdentitySkin } from "../../data/tables";
import type { RoleModel } from "../../net/role/RoleModel";

export type Skin = Readonly<CIdentitySkin>;
const IDENTITY = 1;

type Wearer = Pick<RoleModel, "lvl" | "curSkinId" | "identitySkinList" | "fashionSkinList" | "allSkinVoDict">;

export interface SkinOffer {
  readonly title: string;
  readonly isWorn: boolean;
  readonly canWear: boolean;
  /** The grade from which a dress is worn; 0 for a fashion. */
  readonly grade: number;
  /** What the player can buy: a fashion, or its next level. Null at the top, and for dresses. */
  readonly next: Skin | null;
  readonly isOwned: boolean;
}

/** A fashion goes on being worn when it's raised, though its id changes. */
export const isWorn = ({ curSkinId }: Pick<Wearer, "curSkinId">, { skin_group }: Skin): boolean =>
  CIdentitySkin.take(curSkinId)?.skin_group === skin_group;

export const isOwned = (role: Wearer, { id, type }: Skin): boolean =>
  (type === IDENTITY ? role.identitySkinList : role.fashionSkinList).includes(id);

export function offerOf(role: Wearer, skin: Skin): SkinOffer {
  const common = { isWorn: isWorn(role, skin), isOwned: isOwned(role, skin) };
  if (skin.type === IDENTITY) {
    const [, grade] = pairIn(skin.condition);
    return { ...common, title: skin.skinName, canWear: grade <= role.lvl, grade, next: null };
  }
  const level = common.isOwned ? skin.lv : 0;
  const next = common.isOwned ? (role.allSkinVoDict[skin.skin_group]?.[skin.lv + 1] ?? null) : skin;
  return { ...common, title: `${skin.skinName}${level}級`, canWear: common.isOwned, grade: 0, next };
}
