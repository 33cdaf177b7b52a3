import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { CItem } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { ItemClick } from "../../platform/kit/list/List";
import { hangBadge, newsAt } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { restForOthers } from "../../ui/targets/showTarget";
import { PrisonConsts } from "./PrisonConsts";
import type { HostageNoticeVo } from "./PrisonModel";
import { PrisonReq } from "./PrisonReq";
import { PrisonUtils } from "./PrisonUtils";

const { HOSTAGE_PENDING, RANSOMSTATE_1, REDEEM, itemId } = PrisonConsts;

/** Captives for whom the player wants a ransom, and the player's own people whom others hold. */
export class PrisonHostageListView extends BaseView.of("Prison/PrisonHostageListView") {
  private hostages: readonly proto.PowStruct[] = [];
  private demands: readonly HostageNoticeVo[] = [];

  override initSkin(): void {
    const { btn_hostages, btn_notices, loader_cost } = this.parts;
    loader_cost.url = PathConfig.getItemIconUrl(CItem.take(itemId)?.Icon ?? 0);
    hangBadge(btn_notices, newsAt(EsystemType.PRISON, PrisonConsts.PRISON_REDTYPE1));
    hangBadge(btn_hostages, newsAt(EsystemType.PRISON, PrisonConsts.PRISON_REDTYPE5));
    this.pages.c1.on("change", this.draw, this);
  }

  override addEvent(): void {
    this.onTaps({
      list_notices: this.openNotice,
      btn_onekey: this.takeAll,
      btn_redeem: this.redeemAll,
    });
    this.drawnOn("PRISON_HOSTAGE_UPDATE");
  }

  override initData(): void {
    this.pages.c1.selectSilently(0);
  }

  override askServer(): void {
    PrisonReq.reqCSgetAllHostage();
  }

  draw(): void {
    const model = PrisonUtils.Model;
    const { list_hostages, list_notices } = this.parts;
    const { c1, c2 } = this.pages;
    model.expireRansoms();
    this.hostages = [...model.hostageData].sort((a, b) => b.ransomState - a.ransomState || b.time - a.time);
    this.demands = [...model.hostageNoticeData.values()].sort((a, b) => b.time - a.time);
    const shown = c1.selectedPage === "hostages" ? this.hostages : this.demands;
    c2.selectedPage = shown.length ? "list" : "empty";
    list_hostages.show(this.hostages, (row, hostage) => row.setData(hostage));
    list_notices.show(this.demands, (row, notice) => row.setData(notice));
    this.drawCost();
  }

  private drawCost(): void {
    const { group_cost, txt_cost, btn_redeem } = this.parts;
    const { openNotices } = PrisonUtils.Model;
    const pending = openNotices
      .flatMap(({ hostageData }) => hostageData)
      .filter(({ hostageState }) => hostageState === HOSTAGE_PENDING);
    group_cost.visible = btn_redeem.enabled = openNotices.length > 0;
    txt_cost.text = `${pending.reduce((sum, { ransomPrice }) => sum + ransomPrice, 0)}`;
    restForOthers(btn_redeem, [txt_cost.text]);
  }

  private openNotice({ index }: ItemClick): void {
    App.ViewMgr.openPanel("PrisonHostageRedeemView", [this.demands[index]]);
  }

  private takeAll(): void {
    const paid = this.hostages.filter(({ ransomState }) => ransomState === RANSOMSTATE_1);
    const ids = new Set(paid.map(({ prisonerOfWarId }) => prisonerOfWarId));
    if (ids.size) PrisonReq.reqCSreceiveRansom([...ids]);
    else App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_447008));
  }

  private redeemAll(): void {
    const ids = PrisonUtils.Model.openNotices.map(({ recordId }) => recordId);
    if (ids.length) PrisonReq.reqCSoperateHostage(REDEEM, ids);
  }
}
