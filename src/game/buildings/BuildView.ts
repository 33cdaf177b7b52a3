import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CN } from "../../core/text/CN";
import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import type { ItemClick } from "../../platform/kit/list/List";
import { BagConsts } from "../../ui/items/BagConsts";
import { EsystemType } from "../../ui/open/EsystemType";
import { getWeirenItem } from "./appointments";
import { BuildReq } from "./BuildReq";
import { BuildUtils } from "./BuildUtils";
import type { BuildVo } from "./BuildVo";
import { cardOf, getAllStaticBuilds } from "./cards";
import { getNeedMoney } from "./catalogue";
import { findBestOfKind, getRecruitlimit } from "./ownBuildings";
import { drawSeat, openSeat } from "./seats";

const { overLength, formatThousand } = EuiUtils;
const TEN = 10;
/** The button that is pointed out, by the panel's second parameter. */
const buttons = { 1: "btn_zhaomu", 2: "btn_up" } as const;

const refuse = (text: number) => App.TipsMgr.ScaleTips(App.LangMgr.format(text));

/** All shops of a kind: their workers and heroes, and the next level of the greatest. */
export class BuildView extends BaseView.of("Build/BuildView") {
  override extraParams: [card: BuildVo, pointedOut?: keyof typeof buttons];

  static override sample(): unknown[] {
    return getAllStaticBuilds().slice(0, 1);
  }

  override initSkin(): void {
    const { btn_zhaomu, weirenList } = this.parts;
    btn_zhaomu.parts.cost.isChangedRed(false);
    weirenList.setRenderer((index, seat) => drawSeat(this.kind.id, index, seat));
  }

  override addEvent(): void {
    this.onTaps({
      btn_up: this.rise,
      btn_zhaomu: this.recruit,
      btn_Multiple: this.onMultiple,
      btn_tip: this.explain,
      weirenList: ({ index }: ItemClick) => openSeat(this.kind.id, index),
    });
    this.onNotices({ UPRECRUIT: this.onRecruited });
    this.drawnOn("UPDATE_BUILD", "UPDATE_APPOINT_GUEST");
  }

  override initData(): void {
    const [, pointedOut] = this.extraParams;
    this.parts.btn_Multiple.selected = false;
    if (pointedOut) EffUtils.setGlowFilter(this.parts[buttons[pointedOut]]);
  }

  override onDispose(): void {
    EffUtils.removeGlow();
  }

  private get kind() {
    return this.extraParams[0].staticVo;
  }

  private get best() {
    return findBestOfKind(this.kind.id);
  }

  draw(): void {
    const { parts, pages, kind, best } = this;
    // The card is made anew, since the records may be new ones.
    const card = cardOf(kind);
    const { moneySpeed = 0, guyMoneySpeed = 0, guestAddition = 0 } = card.buildData ?? {};
    const places = getRecruitlimit(kind.id);
    const next = best?.getNextLvInfo();
    this.setTitleStr(`${kind.build_nanme} ${best?.getBuildLv() ?? 0}${CN.SYS_LVL_STR}`);
    parts.typeLoader.url = PathConfig.buildType(kind.type);
    parts.bgLoad.url = PathConfig.getBuildBgUrl(kind.background);
    parts.loadBuild.url = card.getBuildImgUrl();
    parts.txt_all.text = overLength(moneySpeed) + CN.BUILD_SECOND;
    parts.txt_person.text = `${card.getEmployNum()}/${places}`;
    parts.txt_money1.text = overLength(guyMoneySpeed);
    parts.txt_money2.text = overLength(guestAddition);
    parts.txt_money3.text = `${card.getOtherAddtion()}倍`;
    parts.txt_up.text = next ? `升級後自身倍率 ${formatThousand(next.attr_level)}倍` : "已達最高級";
    pages.c_fullLvl.selectedPage = next ? "rising" : "full";
    pages.c_zhaomu.selectedPage = card.getEmployNum() < places ? "room" : "full";
    const { id, count } = best?.getUpLvlCost() ?? {};
    if (next && id) parts.btn_up.parts.cost.setBagResInfo(id, count);
    parts.weirenList.count = getWeirenItem(kind.id).length;
    this.showPrice();
  }

  // --- workers ---

  /** How many workers a tap recruits: one, or ten if there is room for that many. */
  private get count(): number {
    const room = getRecruitlimit(this.kind.id) - cardOf(this.kind).getEmployNum();
    return this.parts.btn_Multiple.selected ? Math.max(1, Math.min(TEN, room)) : 1;
  }

  private showPrice(): void {
    const price = getNeedMoney(this.kind.id, cardOf(this.kind).getEmployNum(), this.count);
    this.parts.btn_zhaomu.parts.cost.setBagResInfo(BagConsts.Sliver_Coin, price, undefined, false);
  }

  private onMultiple(): void {
    const { btn_Multiple } = this.parts;
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.BUILD_ZHAOMU, true).val) btn_Multiple.selected = false;
    this.showPrice();
  }

  private recruit(): void {
    EffUtils.removeGlow();
    if (this.parts.btn_zhaomu.parts.cost.isEnough) BuildReq.CSRecruit(this.kind.id, this.count);
    else refuse(CTextId.cId_407012);
  }

  private onRecruited([workers]: [workers: number]): void {
    BuildUtils.showAddPerson(workers, this.parts.btn_zhaomu.toStage(100));
  }

  // --- levels ---

  private rise(): void {
    const { best } = this;
    if (!best || best.checkIsFullLv()) return;
    EffUtils.removeGlow();
    if (this.parts.btn_up.parts.cost.isEnough) BuildReq.CSUpgrade(best.objId);
    else refuse(CTextId.cId_407009);
  }

  private explain(): void {
    if (this.best) App.ViewMgr.openPanel("BuildDetailView", [this.best]);
  }
}
