import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { pairIn } from "../../data/lists";
import { sendOnce } from "../../net/send";
import { NEXT_TAP_MS, root } from "../../platform/kit/Root";
import { hangBadge } from "../../ui/badge/news";
import { FigureStand } from "../../ui/figures/FigureStand";
import { ownLook } from "../../ui/figures/looks";
import { Novelty, novelties, seen } from "./profile";
import { isOwned, isWorn, offerOf, type Skin } from "./wardrobe";

/** Height of the scene above the desk, on a screen of the usual height. */
const ROOM = 723;

/** The player's clothes, to look at, to wear and to raise. */
export class RoleSkinView extends BaseView.of("Role/RoleSkin") {
  private stand: FigureStand;
  private skins: readonly Skin[] = [];

  override initSkin(): void {
    this.default_show_hide_animation = true;
    this.stand = new FigureStand(this.parts.frame, ROOM);
  }

  override addEvent(): void {
    this.onTaps({ list: this.choose, btn_clothing: this.wear, btn_up: this.raise });
    this.onPages({ c1: this.openTab });
    this.onNotices({
      UPDATE_FASHION_SKIN_LIST: this.onRaised,
      UPDATE_IDENTITY_SKIN_LIST: this.draw,
      UPDATE_CURR_SKIN_ID: this.changeClothes,
      UPDATE_ROLE_LVL: this.draw,
    });
  }

  override initData(): void {
    this.pages.c1.selectSilently(1);
    this.openTab();
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }

  private get chosen(): Skin | undefined {
    return this.skins[this.parts.list.selectedIndex];
  }

  private openTab(): void {
    this.parts.list.selectedIndex = -1;
    this.draw();
  }

  /** The chosen clothes are looked up again: owned ones come first, so they may have moved. */
  private draw(): void {
    const { list } = this.parts;
    const { identitySkinVOArr, fashionSkinVoArr } = App.roleData;
    const group = this.chosen?.skin_group;
    this.skins = this.pages.c1.selectedPage === "identity" ? identitySkinVOArr : fashionSkinVoArr;
    list.show(this.skins, (cell, skin) => cell.show(skin));
    const isChosen = (skin: Skin) => (group ? skin.skin_group === group : isWorn(App.roleData, skin));
    list.selectedIndex = Math.max(0, this.skins.findIndex(isChosen));
    list.scrollToItem(list.selectedIndex);
    this.showChosen();
  }

  private showChosen(): void {
    const { chosen, parts } = this;
    if (!chosen) return;
    this.stand.show(ownLook(chosen.id));
    const { title, canWear, grade, next, ...offer } = offerOf(App.roleData, chosen);
    const needed = App.roleData.getIdentityGrade(grade)?.title ?? "";
    parts.txt_title.text = title;
    parts.txt_desc.text = grade ? App.LangMgr.format(CTextId.cId_401005, [needed]) : chosen.dec;
    parts.btn_clothing.visible = !offer.isWorn && (canWear || grade > 0);
    parts.btn_clothing.enabled = canWear;
    parts.img_worn.visible = offer.isWorn && !grade;
    parts.btn_up.visible = !grade;
    parts.btn_up.enabled = !!next;
    parts.btn_up.title = offer.isOwned ? "升級" : "解鎖";
    parts.group_gain.visible = !!next;
    parts.btn_up.parts.cost.visible = !!next;
    if (!next) return;
    parts.btn_up.parts.cost.setBagResInfo(...pairIn(next.cost));
    parts.txt_friendship.text = `+${next.friendship}`;
    parts.txt_charm.text = `+${next.charm}`;
  }

  private choose(): void {
    if (this.chosen) seen(Novelty.skin, this.chosen.id);
    this.showChosen();
  }

  /** The second half of a double tap must not pay for the next level. */
  private onRaised(): void {
    root.deafen(this.parts.btn_up, NEXT_TAP_MS);
    this.stand.shine();
    this.draw();
  }

  private changeClothes(): void {
    this.draw();
    this.stand.rejoice();
  }

  private wear(): void {
    const { chosen } = this;
    if (chosen) sendOnce("CSChangeSkin", { skinType: chosen.type, skinId: chosen.id });
  }

  /** Unlocks the chosen clothes, or raises them by a level. */
  private raise(): void {
    const { chosen } = this;
    if (!chosen) return;
    if (!this.parts.btn_up.parts.cost.isEnough) App.TipsMgr.ErrorInfo("道具不足");
    else sendOnce("CSActiveSkin", { skinType: chosen.type, skinId: chosen.id });
  }
}

export class RoleSkinItem extends BaseItemView.of("Role/RoleSkinItem") {
  show(skin: Skin): void {
    hangBadge(this, () => novelties(Novelty.skin).includes(skin.id));
    const { loader_half, img_use } = this.parts;
    loader_half.url = PathConfig.getHaltIcon(skin.painting);
    loader_half.grayed = !isOwned(App.roleData, skin);
    img_use.visible = isWorn(App.roleData, skin);
  }
}
