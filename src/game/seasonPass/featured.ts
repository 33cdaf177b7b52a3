import { App } from "../../core/App";
import { numbersIn } from "../../data/lists";
import { CBeauty, CGuest, CSkin } from "../../data/tables";
import { confidantLook, heroLook, type Look } from "../../ui/figures/looks";
import { BosomUtils } from "../confidants/BosomUtils";
import { ServantUtil } from "../heroes/ServantUtil";
import type { PassLevel } from "./passLevels";

/** Whom a level of the pass shows. */
export interface Featured {
  readonly name: string;
  readonly look: Look;
  /** Opens the screen that tells more. */
  open(): void;
}

const [HERO, CONFIDANT] = [1, 2];

export const featuredHero = (id: number): Featured => ({
  name: CGuest.take(id)?.guestName ?? "",
  look: heroLook(id),
  open: () => ServantUtil.jumpToHeroPanel(id),
});

const featuredConfidant = (id: number): Featured => ({
  name: CBeauty.take(id)?.beautyName ?? "",
  look: confidantLook(id),
  open: () => BosomUtils.jumpToBosomPanel(id),
});

function featuredClothes(id: number): Featured {
  const { skinName = "", model = "" } = CSkin.take(id) ?? {};
  return { name: skinName, look: { model }, open: () => App.ViewMgr.openPanel("RoleSkinView") };
}

export function featuredAt({ show_mode }: PassLevel): Featured {
  const [kind, id = 0] = numbersIn(show_mode);
  if (kind === HERO) return featuredHero(id);
  return kind === CONFIDANT ? featuredConfidant(id) : featuredClothes(id);
}
