import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { Log } from "../../core/Log";
import { ColorUtil } from "../../core/text/ColorUtil";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { isBaseView } from "../../core/view/BaseView";
import type { PopupSide } from "../../platform/kit/Popups";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import type { BagData } from "./BagData";
import { EQuality } from "./EQuality";
import { getCountById } from "./records";
import { showTipsAtCell } from "./tooltip";

const EMPTY = "ui://UILibNew/cell";

/** The width of the cell that the glows are drawn for. */
const GLOWING_WIDTH = 116;
/** The looping glow of the best items. */
const glows: Partial<Record<number, string>> = {
  [EQuality.LEGEND]: "goldEff",
  [EQuality.PEERLESS]: "redEff",
};

/**
 * An item as every screen shows it: picture, quality and count; a tap explains it. Rows are reused, so the name, a
 * confidant's mark, the badge and the frame stay until the list sets them anew.
 *
 *     cell.isShowName = true;  // before the data
 *     cell.setData(record);
 *     cell.isShowNum = false;  // after it
 */
export class BagGridItem extends BaseItemView.of("UILibNew/GridItem") {
  dto: BagData | null = null;
  /** Free for the code that owns the cell. */
  index: number;
  /** A tap explains the item. */
  isShowTips = true;
  tipsDirection: PopupSide;
  private _isShowName: boolean;
  private _isShowEff = true;
  private glow: MovieClipBase | null = null;

  override initSkin(): void {
    this.tipsDirection = "above";
    this.isShowNum = false;
    this.isShowName = false;
    this.on("tap", this.onTap, this);
  }

  override addEvent(): void {
    this.updateGlow();
  }

  override onDispose(): void {
    this.removeGlow();
  }

  setData(record: BagData | null | undefined): void {
    if (!record) return;
    const row = record._staticVo;
    if (!row) {
      Log.log("=======物品id有问题====", record.id);
      this.cleanData();
      return;
    }
    this.dto = record;
    const { icon, loadQuaBg, txt_itemName } = this.parts;
    icon.url = PathConfig.getItemIconUrl(row.Icon);
    loadQuaBg.url = PathConfig.getItemQuatilyBg(row.quality);
    this.isShowEff = row.quality >= EQuality.LEGEND;
    this.isShowNum = true;
    this.setNum(record.getCount());
    if (this._isShowName) txt_itemName.text = row.itemName;
  }

  /** Shows an empty cell. */
  cleanData(): void {
    this.dto = null;
    const { icon, loadQuaBg, txt_itemName } = this.parts;
    icon.url = "";
    loadQuaBg.url = EMPTY;
    txt_itemName.text = "";
    this.isShowNum = false;
    this.updateGlow();
  }

  // --- the count ---

  set isShowNum(value: boolean) {
    this.parts.group_num.visible = value;
  }

  setNum(count: number): void {
    this.writeNum(`x${EuiUtils.overLength(count)}`, ColorUtil.C_eff3e4);
  }

  /** Writes any text in place of the count. */
  setNumStr(text: string, enough = true): void {
    this.writeNum(text, enough ? ColorUtil.C_40ad66 : ColorUtil.C_ea3f3f);
  }

  /** Writes how many the player has, and how many are needed: "5/3". */
  setOtherNum(need: number): void {
    if (!this.dto) return;
    const owned = getCountById(this.dto.id);
    this.setNumStr(`${owned}/${need}`, owned >= need);
  }

  private writeNum(text: string, color: number): void {
    const { num } = this.parts;
    num.color = color;
    num.text = text;
  }

  // --- what else can stand on it ---

  get isShowName(): boolean {
    return this._isShowName;
  }
  set isShowName(value: boolean) {
    this._isShowName = value;
    this.parts.txt_itemName.visible = value;
  }

  setSelKuang(selected: boolean): void {
    this.parts.img_sel.visible = selected;
  }

  setRedPoint(visible: boolean): void {
    this.parts.redPoint.visible = visible;
  }

  /** Marks a present for a confidant: 0 adds influence, anything else honour. */
  setBosomInfo(kind: number): void {
    const { loader_bosomType } = this.parts;
    loader_bosomType.url = kind === 0 ? "ui://UILibNew/GYZY_yingxiangli" : "ui://UILibNew/GYZY_rongyuzhi";
    loader_bosomType.visible = true;
  }

  hideBosom(): void {
    this.parts.loader_bosomType.visible = false;
  }

  // --- the glow ---

  set isShowEff(value: boolean) {
    this._isShowEff = value;
    this.updateGlow();
  }

  private updateGlow(): void {
    const name = this._isShowEff && this.onStage ? glows[this.dto?._staticVo?.quality ?? 0] : undefined;
    if (!name) {
      this.removeGlow();
      return;
    }
    if (!this.glow) {
      this.glow = PoolMgr.create(MovieClipBase, "BagGridItem");
      const { effContent } = this.parts;
      effContent.scaleX = effContent.scaleY = this.width / GLOWING_WIDTH;
      effContent.addChild(this.glow);
    }
    this.glow.playMC(PathConfig.getEffectUrl(name), -1);
  }

  private removeGlow(): void {
    if (this.glow) PoolMgr.recover(this.glow);
    this.glow = null;
  }

  /** Explains the item, and leaves a popup open that any tap closes. The next tap here closes both. */
  private onTap(event: TouchEvent): void {
    if (!this.isShowTips || !this.dto) return;
    event.stop();
    if (showTipsAtCell(this.dto, this, this.tipsDirection)) return;
    let at = this.parent;
    while (at && !isBaseView(at)) at = at.parent;
    if (at?.clickClose) at.onClickPanel();
  }
}
