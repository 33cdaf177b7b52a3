import { App } from "../../core/App";
import type { Button } from "../../platform/kit/Button";
import type { Controller } from "../../platform/kit/Controller";

/** Children by the names that `GiftPopup` of the screens gives them. */
interface GiftChoice {
  readonly parts: { readonly btn_gift1: Button; readonly btn_gift2: Button };
  readonly pages: { readonly gift: Controller };
}

type Gift = readonly [title: string, picture: string];

/** Shows the two gifts of a choice. None is chosen yet. */
export function showGifts({ parts, pages }: GiftChoice, ...gifts: readonly [Gift, Gift]): void {
  pages.gift.selectedIndex = -1;
  [parts.btn_gift1, parts.btn_gift2].forEach((button, i) => {
    [button.title, button.icon] = gifts[i] as Gift;
  });
}

/** The number of the chosen gift, 1 or 2. Without a choice, the player reads the text `textId`, and it is 0. */
export function chosenGift({ pages }: GiftChoice, textId: number): number {
  const gift = pages.gift.selectedIndex + 1;
  if (!gift) App.TipsMgr.ScaleTips(App.LangMgr.format(textId));
  return gift;
}
