import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { CTextId } from "../../core/text/CTextId";
import { fullDateText } from "../../core/text/dates";
import { PathConfig } from "../../core/text/PathConfig";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseView } from "../../core/view/BaseView";
import { CItem } from "../../data/tables";
import { BagUtils } from "../../ui/items/BagUtils";
import { showAbove, tipOf } from "../../ui/tips/tipOf";
import { PrisonConsts } from "./PrisonConsts";
import { type HostageNoticeVo, ransomEnd } from "./PrisonModel";
import { PrisonReq } from "./PrisonReq";
import { PrisonUtils } from "./PrisonUtils";
import { showHead } from "./showCaptive";

const { HOSTAGE_PENDING, HOSTAGESTATUS1, HOSTAGESTATUS3, REDEEM, itemId } = PrisonConsts;
/** Spaces that leave room for the money's picture before a number. */
const ROOM = "    ";

/** Who holds people of the player, and what it costs to have them back. */
export class PrisonHostageRedeemView extends BaseView.of("Prison/PrisonHostageRedeemView") {
  static override sample = (): [notice: HostageNoticeVo | undefined] => [
    [...PrisonUtils.Model.hostageNoticeData.values()][0],
  ];

  override extraParams: [notice: HostageNoticeVo | undefined];

  override initSkin(): void {
    this.parts.loader_price.url = PathConfig.getItemIconUrl(CItem.take(itemId)?.Icon ?? 0);
  }

  override addEvent(): void {
    this.onTaps({ btn_redeem: this.redeem, btn_tips_eff: this.explain });
    this.drawnOn("PRISON_HOSTAGE_UPDATE");
  }

  /**
   * The notice as the server's last list has it, which may be the first to give it an id; else as the panel was opened
   * with it.
   */
  private get notice(): HostageNoticeVo | undefined {
    const [opened] = this.extraParams;
    const notices = [...PrisonUtils.Model.hostageNoticeData.values()];
    return notices.find(({ sender, time }) => sender === opened?.sender && time === opened.time) ?? opened;
  }

  private get price(): number {
    return this.notice?.hostageData.reduce((sum, { ransomPrice }) => sum + ransomPrice, 0) ?? 0;
  }

  draw(): void {
    PrisonUtils.Model.expireRansoms();
    const { notice, price, parts } = this;
    if (!notice) return;
    const { sender, status, deBuff, hostageData } = notice;
    const isPending = status === HOSTAGE_PENDING;
    const count = hostageData.length;
    parts.txt_sender.text = sender;
    parts.list.show(hostageData, showHead);
    parts.txt_desc.text = App.LangMgr.format(CTextId.cId_447006, [count, ""]);
    parts.loader_price.x = parts.txt_desc.x + parts.txt_desc.textWidth;
    parts.txt_desc.text = App.LangMgr.format(CTextId.cId_447006, [count, `${ROOM}${price}`]);
    parts.img_free.visible = status === HOSTAGESTATUS3;
    parts.img_lost.visible = !isPending && status !== HOSTAGESTATUS3;
    parts.txt_eff.text = `-${EuiUtils.thousandForm(deBuff)}%`;
    parts.cost.setBagResInfo(itemId, price);
    parts.cost.visible = isPending;
    parts.btn_redeem.enabled = isPending;
    this.showDate(notice);
  }

  private showDate({ status, time }: HostageNoticeVo): void {
    const { txt_date } = this.parts;
    stopCountDown(txt_date);
    if (status === HOSTAGE_PENDING)
      countDown(txt_date, ransomEnd(time), { over: () => this.sendNotification("PRISON_HOSTAGE_UPDATE") });
    else if (status === HOSTAGESTATUS1) txt_date.text = "已過期";
    else txt_date.text = fullDateText(time * 1000);
  }

  private redeem(): void {
    const { notice, price } = this;
    // The server hasn't listed the notice yet.
    if (!notice?.recordId) return;
    if (BagUtils.getCountById(itemId) < price) BagUtils.openBagGetAccessView(itemId, price);
    else PrisonReq.reqCSoperateHostage(REDEEM, [notice.recordId]);
  }

  private explain(): void {
    const { txt_effDesc, txt_desc1, txt_desc2 } = tipOf("Prison/PrisonCurrentView").parts;
    const rate = EuiUtils.thousandForm(this.notice?.deBuff ?? 0);
    txt_effDesc.text = App.LangMgr.format(CTextId.cId_447035, [rate]);
    txt_desc1.text = App.LangMgr.format(CTextId.cId_447014);
    txt_desc2.text = App.LangMgr.format(CTextId.cId_447015);
    showAbove(tipOf("Prison/PrisonCurrentView"), this.parts.btn_tips_eff);
  }
}
