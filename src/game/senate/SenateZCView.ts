import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { CTextId } from "../../core/text/CTextId";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { settings } from "../../data/settings";
import type { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import { after } from "../../platform/time/Timers";
import { stopTweens, tween } from "../../platform/time/Tween";
import { SECOND_MS } from "../../platform/time/units";
import { FigureStand } from "../../ui/figures/FigureStand";
import { cheerText, Festivity } from "./Festivity";
import { SenateConts } from "./SenateConts";
import { SenateReq } from "./SenateReq";
import { SenateUtils } from "./SenateUtils";
import { sampleShow } from "./samples";
import { showSenator } from "./showSenator";

const ROOM = 819;
const COIN_MS = 1000;
const SHOUT_MS = 300;
const TITLE_MS = 300;
const SLIDE_MS = 400;
/** How long a title keeps the player from cheering. */
const SECONDS_A_TITLE = 3;
const NEXT_SHOW_MS = 600;

/** A senator proclaims a policy, with titles, gold and cheers, until the viewer joins in or skips it. */
export class SenateZCView extends BaseView.of("Senate/SenateZCView") {
  static override sample(): unknown[] {
    SenateUtils.Model.addShow(sampleShow());
    return [];
  }

  private scdistribute: proto.SCdistribute | undefined;
  private playIndex: number;
  private playTime: number;
  private stand: FigureStand;
  private festivity: Festivity;

  override initSkin(): void {
    const { frame, comp_zs } = this.parts;
    this.stand = new FigureStand(frame, ROOM);
    this.festivity = new Festivity(comp_zs, frame.parts.comp_txt);
  }

  override addEvent(): void {
    this.onTaps({ btn_send: this.cheer, btn_skip: this.askToSkip });
  }

  override initData(): void {
    this.scdistribute = SenateUtils.Model.takeShow();
    if (!this.scdistribute) {
      Log.log(" 推行政策界面 数据异常！");
      this.hide();
      return;
    }
    const { roleIdInfo, declaration, titleId } = this.scdistribute;
    const { comp_declaration, txt_input, list_title } = this.parts;
    const player = roleIdInfo?.simpleRoleDate;
    if (player) this.stand.show(showSenator(this.parts, player));
    comp_declaration.parts.txt_zc.text = declaration;
    txt_input.text = cheerText(settings.cheers[0]);
    this.playTransition("t0");

    this.playIndex = 0;
    list_title.show(titleId, (row, id) => row.show(player?.title ?? "", id));
    list_title.scrollPane.scrollToTop();
    if (titleId.length) this.addTimer(TITLE_MS, titleId.length, this.revealTitle, this);
    this.playTime = SECONDS_A_TITLE * titleId.length + 1;
    this.addTimer(SECOND_MS, this.playTime, this.countDown, this);
    this.showSend(`(${this.playTime}秒)`);

    this.addTimer(COIN_MS, -1, this.festivity.dropCoin, this.festivity);
    this.addTimer(SHOUT_MS, -1, this.festivity.shout, this.festivity);
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }

  override onDispose(): void {
    this.festivity.end();
    for (const row of this.parts.list_title.rowsInView) stopTweens(row);
    SenateUtils.Model.endShow();
  }

  // --- titles ---

  private get playOver(): boolean {
    return this.playIndex >= (this.scdistribute?.titleId.length ?? 0);
  }

  private revealTitle(): void {
    const { list_title } = this.parts;
    const row = list_title.rowAt(this.playIndex);
    list_title.scrollToItem(this.playIndex, true);
    this.playIndex++;
    row?.comeIn(SLIDE_MS);
  }

  // --- the answer ---

  private showSend(label: string): void {
    const { btn_send } = this.parts;
    btn_send.title = label;
    btn_send.enabled = this.playTime <= 0;
  }

  private countDown(): void {
    this.playTime--;
    this.showSend(this.playTime > 0 ? `${this.playTime}秒` : "發送");
  }

  private cheer(): void {
    if (this.playOver) this.answer(SenateConts.OPERATETYPE1);
  }

  private askToSkip(): void {
    const question = App.LangMgr.format(CTextId.cId_431005);
    const skip = () => this.answer(SenateConts.OPERATETYPE2);
    App.AlertMgr.show(question, "", skip, null, true, "确定", "取消");
  }

  /** Sends the player's answer and closes. Without a connection the show goes on, since the answer would be lost. */
  private answer(option: 1 | -1): void {
    const { scdistribute } = this;
    if (!scdistribute) return;
    if (!SenateReq.reqCSdistributeReward(option, scdistribute.id, settings.cheers[0] ?? 0)) return;
    this.hide();
    after(NEXT_SHOW_MS, () => SenateUtils.Ctrl.tellNext());
  }
}

export class SenateTitleItem extends BaseItemView.of("Senate/titleItem") {
  /** The title is there, but out of sight until `comeIn`. */
  show(title: string, titleId: number): void {
    const { titleCom } = this.parts;
    titleCom.setTitleByData(RoleUtils.getTitleDataByTitle(title, titleId));
    titleCom.x = -titleCom.width;
  }

  comeIn(ms: number): void {
    tween<{ x: number }>(this.parts.titleCom).to({ x: 0 }, ms, "backOut");
  }
}
