import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { TweenUtils } from "../../core/effects/TweenUtils";
import { BaseView } from "../../core/view/BaseView";
import type { ItemClick } from "../../platform/kit/list/List";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { BagConsts } from "../../ui/items/BagConsts";
import { BuildConts } from "./BuildConts";
import { BuildReq } from "./BuildReq";
import { BuildUtils } from "./BuildUtils";
import type { BuildVo } from "./BuildVo";
import { getAllStaticBuilds, getNeedOpenBuild, openCard } from "./cards";
import { isBuiltBusiness } from "./catalogue";
import { getGuildModel, getMyBankInfo } from "./ownBuildings";

const FLIGHT_SPEED = 400;
const SILVER_ICON = 15;

/** All businesses at a glance, and the bank, which pays for taps. */
export class MainSceneBuildUI extends BaseView.of("Build/Scene_Build") {
  private cards: readonly BuildVo[] = [];

  override addEvent(): void {
    this.onTaps({ btn_bank: this.tapBank, btn_UpBank: this.riseBank, group_build: this.openKind });
    this.onNotices({ GOTOSCREEN: this.scrollTo, BUILDGLOW: this.pointOut });
    this.drawnOn("UPDATE_BUILD");
  }

  override initData(): void {
    BuildUtils.goToBuildView();
  }

  override askServer(): void {
    BuildReq.CSGetBuildingList(App.roleData.id);
  }

  override onDispose(): void {
    EffUtils.removeGlow();
    BuildUtils.taskBuildId = -1;
  }

  draw(): void {
    this.cards = getAllStaticBuilds().filter(({ staticVo }) => isBuiltBusiness(staticVo));
    getGuildModel().needOpenBuildId = getNeedOpenBuild(this.cards);
    this.parts.group_build.show(this.cards, (row, card) => row.show(card));
    this.parts.btn_bank.parts.bgLoad.url = getMyBankInfo()?.getBuildTexture() ?? "";
  }

  private openKind({ index }: ItemClick): void {
    const card = this.cards[index];
    if (card) openCard(card);
  }

  /** Scrolls to the kind of building to which a task leads. */
  private scrollTo(kind: number): void {
    this.parts.group_build.scrollToItem(this.cards.findIndex(({ staticVo }) => staticVo.id === kind));
  }

  private pointOut(kind: number): void {
    if (kind === BuildConts.BANK_ID) EffUtils.setGlowFilter(this.parts.btn_bank.parts.bgLoad);
  }

  // --- the bank ---

  private riseBank(): void {
    App.ViewMgr.openPanel("BuildBankView");
  }

  private tapBank({ stageX: x, stageY: y }: TouchEvent): void {
    EffUtils.removeGlow();
    if (!getMyBankInfo()?.getBuildLv()) return;
    App.LayerMgr.mainScene?.bankTaps.countTap();
    const silver = App.MainUtils.getSilverPostion();
    const to = { x: silver.x + SILVER_ICON, y: silver.y + SILVER_ICON };
    TweenUtils.itemTween(BagConsts.Sliver_Coin, to, { from: { x, y }, speed: FLIGHT_SPEED });
  }
}
