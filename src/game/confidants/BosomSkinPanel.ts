import { CFGUtils } from "../../core/util/CFGUtils";
import { BaseView } from "../../core/view/BaseView";
import { numbersIn } from "../../data/lists";
import { CSkin } from "../../data/tables";
import { confidantLook } from "../../ui/figures/looks";
import { outfitsOf } from "../../ui/wardrobe/outfits";
import { Wardrobe } from "../../ui/wardrobe/Wardrobe";
import type { BosomData } from "./BosomData";
import type { BosomSkinItem } from "./BosomSkinItem";
import { BosomUtils } from "./BosomUtils";

/** What a confidant can wear, and what that adds to their influence and honour. */
export class BosomSkinPanel extends BaseView.of("BosomFriend/BosomSkin") {
  static override sample(): unknown[] {
    return [BosomUtils.getActBosomAry()[0]?.ID];
  }

  override extraParams: [id: number];
  private confidant: BosomData;
  private wardrobe: Wardrobe;

  override initSkin(): void {
    this.wardrobe = new Wardrobe(this, (skin, { state }) => this.showGain(skin, state === "locked"));
    this.parts.list_skin.setRenderer(this.drawOutfit, this);
  }

  override addEvent(): void {
    const draw = () => this.wardrobe.draw();
    this.onNotices({
      Bosom_Update_Info: draw,
      Bosom_List_Update: draw,
      Bosom_Changed_Clothes: () => {
        draw();
        this.wardrobe.rejoice();
      },
    });
  }

  override initData(): void {
    const [id] = this.extraParams;
    const confidant = BosomUtils.getBosomInfo(id);
    if (!confidant?.isAct) {
      this.hideImmediately();
      return;
    }
    this.confidant = confidant;
    const { beautyName: name = "", dec = "", skinGroup } = confidant.Config ?? {};
    this.setTitleStr(name);
    this.wardrobe.begin({
      name,
      dec,
      worn: () => confidant.fId,
      outfits: () => outfitsOf(numbersIn(skinGroup), confidant.fashionArray),
      look: (skinId) => confidantLook(id, skinId),
      wear: (skinId) => BosomUtils.Ctrl.CS_ChangeConfidantFashion(id, skinId),
      buy: (outfit) => BosomUtils.Ctrl.CS_GetOrUpConfidantFashion(id, outfit.id),
    });
  }

  override onResize(): void {
    super.onResize();
    this.wardrobe.fit();
  }

  private drawOutfit(index: number, cell: BosomSkinItem): void {
    cell.show(this.confidant, this.wardrobe.outfitAt(index));
  }

  /** Sums up what the levels of a skin add, since each adds to those before it. */
  private showGain({ id }: Readonly<CSkin>, isLocked: boolean): void {
    if (isLocked) this.parts.txt_lv.text = "";
    let [influence, honour] = [0, 0];
    for (let level = CFGUtils.findFirstId(id); level <= id; level++) {
      influence += CSkin.take(level)?.friendship ?? 0;
      honour += CSkin.take(level)?.charm ?? 0;
    }
    this.parts.txt_friendship.text = `+${influence}`;
    this.parts.txt_charm.text = `+${honour}`;
  }
}
