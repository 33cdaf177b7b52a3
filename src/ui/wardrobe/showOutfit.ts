import type { Screens } from "../../../build/types/screens";
import { CSkin } from "../../data/tables";
import type { Outfit } from "./outfits";

/** Fills an `OutfitCell`. */
export function showOutfit(
  { parts }: { readonly parts: Screens["Servant/ServantSkinItem"] },
  { id, isAct }: Outfit,
  icon: string,
  isWorn: boolean,
): void {
  const row = CSkin.take(id);
  parts.icon.url = icon;
  parts.icon.grayed = !isAct;
  parts.group_lv.visible = !!row && isAct;
  parts.txt_lv.text = `+${row?.lv ?? 0}`;
  parts.txtGroup.visible = isWorn;
}
