import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { pairIn } from "../../data/lists";
import { CItem, CSkin } from "../../data/tables";
import type { Outfit } from "../../ui/wardrobe/outfits";
import { showOutfit } from "../../ui/wardrobe/showOutfit";
import type { BosomData } from "./BosomData";

/** A look in the wardrobe of a confidant. */
export class BosomSkinItem extends BaseItemView.of("BosomFriend/BosomSkinItem") {
  show({ fId, Config }: BosomData, outfit: Outfit): void {
    const [cloth] = pairIn(CSkin.take(outfit.id)?.cost);
    const icon = CItem.take(cloth)?.Icon ?? Config?.skinIcon ?? "";
    showOutfit(this, outfit, PathConfig.getItemIconUrl(icon), outfit.id === fId);
  }
}
