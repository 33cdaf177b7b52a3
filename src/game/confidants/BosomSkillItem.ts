import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { SoundConst } from "../../core/sound/SoundConst";
import { PathConfig } from "../../core/text/PathConfig";
import { Util } from "../../core/util/Util";
import { BaseItemView } from "../../core/view/BaseItemView";
import { CBeautyEarnSkill } from "../../data/tables";
import type { proto } from "../../net/proto";
import { EAttrType } from "../../net/role/EAttrType";
import { BosomConst } from "./BosomConst";
import type { BosomData } from "./BosomData";
import { BosomUtils } from "./BosomUtils";
import { earnPrice } from "./earnSkills";

const [BY_ITEM, BY_SILVER] = [1, 2] as const;
/** The height of a row that isn't opened. */
const CLOSED = 108;

/** An earn skill. In an opened row, it can be raised for silver or for an item. */
export class BosomSkillItem extends BaseItemView.of("UILibNew/item_skill_0") {
  override readonly isTappedOften = true;
  /** Called by a tap on the skill itself. */
  onChoose: (index: number) => void;
  private confidant: BosomData;
  private skill: proto.earnSkill;

  override addEvent(): void {
    this.onTaps({
      btn_row: () => this.onChoose(this.skill.index),
      btn_sel_0: this.showCost,
      btn_up: this.raise,
    });
    this.onNotices({ Bosom_RedPoint_Update: this.showBadge });
  }

  show(confidant: BosomData, skill: proto.earnSkill, isOpened: boolean): void {
    const isSame = confidant === this.confidant && skill.index === this.skill.index;
    if (!isSame) this.parts.btn_sel_0.selected = false;
    this.confidant = confidant;
    this.skill = skill;
    const row = CBeautyEarnSkill.take(skill.index);
    const isOpen = confidant.isOpen(skill.index);
    const { comp_icon, txt_des, txt_need } = this.parts;
    const bonus = EuiUtils.percentDesc(skill.puls);
    this.pages.c1.selectedPage = isOpen ? "open" : "locked";
    this.pages.c2.selectedPage = isOpened ? "opened" : "closed";
    this.height = isOpened ? this.designHeight : CLOSED;
    comp_icon.parts.loader_icon.url = PathConfig.getBosomSkillIcon(skill.index);
    this.title = `+${bonus}`;
    txt_des.text = Util.format(row?.dec ?? "", [bonus]);
    txt_need.text = String(row?.progFriendship ?? 0);
    this.showCost();
    this.showBadge();
  }

  private get paysByItem(): boolean {
    return this.parts.btn_sel_0.selected;
  }

  private showCost(): void {
    const { cost_item, cost_silver } = this.parts;
    cost_item.setBagResInfo(BosomConst.SkillUpItemId, 1);
    cost_silver.setBagResInfo(EAttrType.SILVER, this.paysByItem ? 0 : earnPrice(this.skill.upCount));
  }

  private showBadge(): void {
    if (!this.skill) return;
    const isNew = BosomUtils.RedPointMgr.getUnLockSkillRedPoint(this.confidant.ID, this.skill.index);
    EuiUtils.showRedPoint(this, isNew);
  }

  private raise(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_LEVEL_UP);
    const cost = this.paysByItem ? this.parts.cost_item : this.parts.cost_silver;
    if (!cost.isEnough) {
      cost.showTips("", true);
      return;
    }
    const type = this.paysByItem ? BY_ITEM : BY_SILVER;
    BosomUtils.Ctrl.CS_UpBeautyEarnSkill(this.confidant.ID, this.skill.index, type);
  }
}
