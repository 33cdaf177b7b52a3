import { heroLook, type Look } from "../../ui/figures/looks";

/** The player's heroes wear what he gave them, those of the other side their usual clothes. */
export const fighterLook = (heroId: number, isMine: boolean): Look =>
  isMine ? heroLook(heroId) : heroLook(heroId, 0);
