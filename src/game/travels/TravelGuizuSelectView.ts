import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { settings } from "../../data/settings";
import { CBeauty } from "../../data/tables";
import { root } from "../../platform/kit/Root";
import { stopTweens, tween } from "../../platform/time/Tween";
import { confidantLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { BagConsts } from "../../ui/items/BagConsts";
import { BagUtils } from "../../ui/items/BagUtils";
import { BosomUtils } from "../confidants/BosomUtils";
import { LOOK_MS, TravelConts } from "./TravelConts";
import { TravelReq } from "./TravelReq";
import { TravelUtils } from "./TravelUtils";

const NOBODY = -1;
/** Cards stand three in a row; fewer stand in the middle. */
const [COLUMNS, PITCH] = [3, 238];
/** The other cards drop a little, each a bit deeper than the one before, then fly away. */
const [DROP, DROP_STEP, DROP_MS] = [80, 50, 300];
const [RISE, RISE_MS] = [1000, 500];
const [BLINKS, BLINK_MS, TURN_MS] = [3, 300, 200];

/** A noble on the card of a banquet. */
export class GuizuItem extends BaseItemView.of("Travel/guizuItem") {
  setData(cId: number): void {
    const row = CBeauty.take(cId);
    const { loader_half, txt_name, txt_value } = this.parts;
    this.pages.known.selectedPage = BosomUtils.bosomIsAct(cId) ? "yes" : "no";
    loader_half.url = PathConfig.getHaltIcon(row?.half ?? "");
    txt_name.text = row?.beautyName ?? "";
    txt_value.text = String(TravelUtils.getYxlOrHgd(cId));
  }
}

/** A banquet: the player chooses whom to greet, then how. */
export class TravelGuizuSelectView extends BaseView.of("Travel/TravelGuizuSelectView") {
  private figure: PersonFigure;
  private chosen = NOBODY;

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_VIEW_TOP;
    this.outTouchAndClose = this.default_show_hide_animation = false;
    this.figure = new PersonFigure(this.parts.btn_actor, "fit");
  }

  override addEvent(): void {
    this.onTaps({
      ...Object.fromEntries(this.cards.map((_, i) => [`item${i}`, () => this.choose(i)])),
      ...Object.fromEntries([1, 2, 3].map((level) => [`guizuSel${level - 1}`, () => this.greet(level)])),
    });
  }

  override initData(): void {
    this.chosen = NOBODY;
    this.pages.step.selectedPage = "whom";
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_409018);
    for (const [i, card] of this.cards.entries()) {
      const cId = settings.nobles[i];
      Object.assign(card, { visible: cId !== undefined, alpha: 1, scaleX: 1 });
      if (cId === undefined) continue;
      card.setData(cId);
      const inRow = Math.min(COLUMNS, settings.nobles.length - i + (i % COLUMNS));
      card.x = (this.width - card.width) / 2 + ((i % COLUMNS) - (inRow - 1) / 2) * PITCH;
    }
  }

  override onDispose(): void {
    for (const card of this.cards) stopTweens(card);
  }

  private get cards(): GuizuItem[] {
    const { item0, item1, item2, item3, item4, item5 } = this.parts;
    return [item0, item1, item2, item3, item4, item5];
  }

  // --- whom ---

  private choose(index: number): void {
    if (this.chosen !== NOBODY) return;
    this.chosen = index;
    for (const [i, card] of this.cards.entries()) {
      if (i === index) continue;
      const { y } = card;
      tween<GuizuItem>(card)
        .to({ y: y + DROP + DROP_STEP * i }, DROP_MS, "quadIn")
        .to({ y: y - RISE }, RISE_MS, "backIn")
        .set({ y, alpha: 0 });
    }
    const card = this.cards[index] as GuizuItem;
    const shining = tween<GuizuItem>(card).wait(DROP_MS + RISE_MS);
    for (let i = 0; i < BLINKS; i++) shining.to({ alpha: 0.5 }, BLINK_MS).to({ alpha: 1 }, BLINK_MS);
    shining.to({ scaleX: 0 }, TURN_MS).call(this.onChosen, this);
  }

  private onChosen(): void {
    const cId = settings.nobles[this.chosen] ?? 0;
    this.sendNotification("TRAVEL_SELECTID", cId);
    this.pages.step.selectedPage = "how";
    root.deafen(this, LOOK_MS);
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_409019);
    this.figure.show(confidantLook(cId, 0));
    const { guizuSel0, guizuSel1, guizuSel2 } = this.parts;
    for (const [i, button] of [guizuSel0, guizuSel1, guizuSel2].entries()) {
      const [price = 0, favour = 0] = settings.courtesies[i] ?? [];
      button.setData(price, favour, TravelConts.itemLoadUrls[i] ?? "");
    }
    this.contentPane?.playTransition("t1");
  }

  // --- how ---

  private greet(level: number): void {
    const [price = 0] = settings.courtesies[level - 1] ?? [];
    if (BagUtils.getCountById(BagConsts.Gold_Coin) < price) {
      BagUtils.openBagGetAccessView(BagConsts.Gold_Coin, price);
      return;
    }
    TravelReq.reqCSProcessSpecialEvent(TravelConts.EVENT_4003, 0, TravelConts.STEP_2, level);
    this.hide();
    this.sendNotification("TRAVEL_SHOW");
  }
}
