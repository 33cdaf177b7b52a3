import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { pairIn } from "../../data/lists";
import { CSenate } from "../../data/tables";
import type { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import { drawBadges, hangBadge } from "../../ui/badge/news";
import { FigureStand } from "../../ui/figures/FigureStand";
import { StepThrough } from "../../ui/widgets/StepThrough";
import { SenateReq } from "./SenateReq";
import { SenateUtils } from "./SenateUtils";
import { showSenator } from "./showSenator";

type Senator = proto.SenateRankRoleInfoStruct;

const MAY_WORSHIP = 1;
/** Height of the scene above the desk, on a screen of the usual height. */
const ROOM = 921;
const LEAST_SWIPE = 50;

const waits = ({ canWorship }: Senator) => canWorship === MAY_WORSHIP;

/** Senators who can still be worshipped come first; among equals, the one who was elected last. */
export const inSeatOrder = (senators: readonly Senator[]): Senator[] =>
  [...senators].sort((a, b) => b.canWorship - a.canWorship || b.time - a.time);

/** One seat, and who has just been elected to it. */
export class SenateHouseView extends BaseView.of("Senate/SenateHouseView") {
  static override sample = (): [seatId: number] => [SenateUtils.getYuanlaoList()[0]?.id ?? 0];

  override extraParams: [seatId: number];
  private showAry: readonly Senator[];
  private stand: FigureStand;
  private steps: StepThrough;

  override initSkin(): void {
    const { frame, btn_left: left, btn_right: right, btn_slide: area, btn_mobai } = this.parts;
    this.stand = new FigureStand(frame, ROOM);
    this.steps = new StepThrough(
      { left, right, area, figure: this.stand.holder },
      () => this.showSenator(),
      LEAST_SWIPE,
    );
    hangBadge(left, () => this.showAry.slice(0, this.steps.index).some(waits));
    hangBadge(right, () => this.showAry.slice(this.steps.index + 1).some(waits));
    hangBadge(btn_mobai, () => !!this.senator && waits(this.senator));
  }

  override addEvent(): void {
    this.onTaps({
      btn_yuanlaopu: () => App.ViewMgr.openPanel("SenateRankView", this.extraParams),
      btn_mobai: this.worship,
    });
    this.onNotices({ UPDATE_SENATE: this.showSeat, UPDATE_MOBAI: this.showWorship });
  }

  override initData(): void {
    const [seatId] = this.extraParams;
    this.setTitleStr(CSenate.take(seatId)?.senate_name ?? "");
    this.showAll([]);
    this.pages.c2.selectedPage = "asking";
  }

  override askServer(): void {
    const [seatId] = this.extraParams;
    if (seatId) SenateReq.reqCSgetAllSenateInfo(seatId);
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }

  private get senator(): Senator | undefined {
    return this.showAry[this.steps.index];
  }

  /** The senator who shows stays, even when the list comes again after the connection was lost. */
  private showSeat(): void {
    const { senator } = this;
    const senators = inSeatOrder(SenateUtils.getSenateList(this.extraParams[0]));
    const isShown = ({ time, simpleRoleDate }: Senator) =>
      time === senator?.time && simpleRoleDate?.roleId === senator.simpleRoleDate?.roleId;
    this.showAll(senators, senators.findIndex(isShown));
  }

  private showAll(senators: readonly Senator[], at = 0): void {
    this.showAry = senators;
    this.steps.begin(senators.length, at);
    this.showSenator();
  }

  /** There is no arrow beyond the first and the last senator, but a swipe goes round and round. */
  private showSenator(): void {
    const { showAry, senator, parts, pages } = this;
    const [seatId] = this.extraParams;
    const player = senator?.simpleRoleDate;
    parts.btn_left.visible = this.steps.index > 0;
    parts.btn_right.visible = this.steps.index < showAry.length - 1;
    pages.c2.selectedPage = player ? "senator" : "nobody";
    if (player) {
      this.stand.show(showSenator(parts, player));
      parts.comp_name.parts.txt_service.text = senator.serverName;
      const [itemId, count] = pairIn(CSenate.take(seatId)?.reward);
      if (itemId) parts.mobaiAward.setLoaderId(itemId);
      parts.mobaiAward.setCount2(count, "+");
      parts.mobaiAward.setTextGreenColor();
      this.playTransition("t0");
    } else {
      this.stand.show(null);
      parts.titleCom.setTitleByData(RoleUtils.getTitleDataByTitle("", seatId));
    }
    this.showWorship();
  }

  private showWorship(): void {
    const { senator } = this;
    const mayWorship = !!senator && waits(senator);
    this.pages.c1.selectedPage = mayWorship ? "open" : "done";
    this.parts.btn_mobai.visible = !!senator;
    drawBadges();
  }

  private worship(): void {
    const { senator } = this;
    if (!senator?.simpleRoleDate || !waits(senator)) return;
    SenateReq.reqCSsenateWorship(senator.simpleRoleDate.roleId, this.extraParams[0], senator.time);
  }
}
