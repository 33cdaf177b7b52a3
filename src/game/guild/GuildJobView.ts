import { App } from "../../core/App";
import { TweenUtils } from "../../core/effects/TweenUtils";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CN } from "../../core/text/CN";
import { PathConfig } from "../../core/text/PathConfig";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseView } from "../../core/view/BaseView";
import { pairsIn } from "../../data/lists";
import { CPartyJob } from "../../data/tables";
import { Effect } from "../../engine/avatar/Effect";
import type { Point } from "../../platform/display/geometry";
import { after } from "../../platform/time/Timers";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { fitFigure } from "../../ui/figures/fitFigure";
import { BagConsts } from "../../ui/items/BagConsts";
import { bagInitCFG_1_Data } from "../../ui/items/cells";
import { EsystemType } from "../../ui/open/EsystemType";
import { tipByButton } from "../../ui/tips/holdTip";
import { tipOf } from "../../ui/tips/tipOf";
import { GuildReq } from "./GuildReq";
import { GuildUtils, hangGuildBadge } from "./GuildUtils";
import { GuildConst } from "./guildConsts";

/** Pictures of the jobs' names; jobs take them in turn, by their ids. */
const names = ["guchengfang", "baike", "houji", "junbei", "xiujiangtang"];
/** The height of the scene with the worker, on a screen of the usual height. */
const ROOM = 867;
/** How fast the silver flies, in pixels a second, and how long until its amount shows. */
const [SPEED, GAIN_MS] = [600, 800];
const INSET = 25;

/** Members work for their guild as long as their energy lasts. */
export class GuildJobView extends BaseView.of("Guild/GuildJobView") {
  static override readonly FuncId = EsystemType.GUILD_JOB;

  private readonly glint = new Effect();
  /** Where the player tapped for the work that is under way; its pay flies up from there. */
  private from: Point | null = null;

  private get business() {
    return GuildUtils.Model.jobData;
  }
  private get job() {
    return CPartyJob.take(this.business?.sideHustleId ?? 0);
  }

  override initSkin(): void {
    this.parts.comp_effect.addChild(this.glint);
    hangGuildBadge(this.parts.btn_work, GuildConst.REDMODUEL_5);
  }

  override addEvent(): void {
    this.onTaps({
      btn_work: ({ stageX: x, stageY: y }: TouchEvent) => this.work({ x, y }),
      btn_onekey: this.switchOneKey,
      btn_record: () => App.ViewMgr.openPanel("GuildJobRecordView"),
      btn_tips: this.showGains,
    });
    this.drawnOn("UPDATE_GUILD_SIDEHUSTLE");
    this.onNotices({
      UPDATE_GUILD_JOB_ONEKEY: this.workOn,
      GUILD_JOB_PAID: this.showPay,
      LINE_RESTORED: this.takeUp,
    });
  }

  override initData(): void {
    this.parts.cost_silver.setBagResInfo(BagConsts.Sliver_Coin);
    this.parts.btn_onekey.selected = GuildUtils.Model.isCheckOneKey;
    this.from = null;
    this.glint.loadEffect("ui018");
  }

  override askServer(): void {
    GuildReq.reqCSSideHustleData();
  }

  override onResize(): void {
    super.onResize();
    fitFigure(this.parts.frame, ROOM);
  }

  draw(): void {
    const { business, job } = this;
    if (!business || !job) return;
    const { loader_name, loader_quality, loader_grade, txt_desc, pro_job, comp_effect, cost_pay } =
      this.parts;
    const { sideHustleId: id, progress, sideHustlePay } = business;
    loader_name.url = `ui://Guild/G_gonghui_chengjie_${names[id % names.length]}`;
    loader_quality.url = `ui://Guild/pinzhi_${job.quality}`;
    loader_grade.url = PathConfig.getTypeQuatilyBg(job.quality);
    this.parts.frame.parts.comp_stand.parts.loader_job.url = PathConfig.getGuildJobBgUrl(job.background);
    txt_desc.text = job.dec;
    pro_job.max = job.rate;
    pro_job.value = progress;
    comp_effect.x = pro_job.x + (pro_job.width * Math.min(progress, job.rate)) / job.rate;
    cost_pay.setLoaderId(BagConsts.Sliver_Coin);
    cost_pay.setCount(sideHustlePay, CN.GUILD_SECOND);
    this.showEnergy();
  }

  private showEnergy(): void {
    const { business } = this;
    const { txt_spirit, txt_time } = this.parts;
    if (!business) return;
    const isTired = business.curSpirit <= 0;
    txt_spirit.text = `${business.curSpirit}/${GuildConst.MAXSPIRIT}`;
    txt_spirit.visible = !isTired;
    txt_time.visible = isTired;
    stopCountDown(txt_time);
    if (isTired) countDown(txt_time, GuildUtils.Model.recoveryEnd, { over: () => this.recover() });
  }

  private recover(): void {
    if (this.business) this.business.curSpirit = 1;
    this.showEnergy();
  }

  // --- work ---

  private work(from: Point): void {
    if (!this.business || this.business.curSpirit <= 0) {
      App.TipsMgr.ScaleTips("經營次數不足");
      return;
    }
    this.from = from;
    GuildReq.reqCSManagement();
  }

  /** The next work follows by itself; its pay flies up from the middle of the button. */
  private workOn(): void {
    const { btn_work } = this.parts;
    if (this.business && this.business.curSpirit > 0)
      this.work(btn_work.toStage(btn_work.width / 2, btn_work.height / 2));
  }

  /** Goes on working by itself, though the answer to the last work was lost with the connection. */
  private takeUp(): void {
    const { from } = this;
    this.from = null;
    if (from && GuildUtils.Model.isCheckOneKey) this.workOn();
  }

  private showPay(pay: number): void {
    const { from } = this;
    const { cost_silver, comp_tip } = this.parts;
    this.from = null;
    if (from)
      TweenUtils.itemTween(BagConsts.Sliver_Coin, cost_silver.toStage(INSET, INSET), { from, speed: SPEED });
    after(GAIN_MS, () => {
      if (this.onStage) App.TipsMgr.ResGetTips(comp_tip, BagConsts.Sliver_Coin, pay, false, "+");
    });
  }

  private switchOneKey(): void {
    const { btn_onekey } = this.parts;
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.GUILD_ONEKEY_BUILD, true).val) btn_onekey.selected = false;
    GuildUtils.Model.isCheckOneKey = btn_onekey.selected;
  }

  private showGains(): void {
    const { business, job } = this;
    if (!business || !job) return;
    const tip = tipOf("Guild/GuildJobTipsView");
    const { list, txt_total, txt_pay } = tip.parts;
    bagInitCFG_1_Data(list, pairsIn(job.reward));
    txt_total.text = `${EuiUtils.overLength(business.gangTotalMoneySpeed)}/秒`;
    txt_pay.text = `+${EuiUtils.overLength(business.sideHustlePay)}`;
    tipByButton(tip, this.parts.btn_tips, "below");
  }
}
