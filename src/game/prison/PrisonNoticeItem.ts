import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { clockText } from "../../core/text/durations";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseItemView } from "../../core/view/BaseItemView";
import { PrisonConsts } from "./PrisonConsts";
import { type HostageNoticeVo, ransomEnd } from "./PrisonModel";

const pages = {
  [PrisonConsts.HOSTAGE_PENDING]: "pending",
  [PrisonConsts.HOSTAGESTATUS3]: "free",
  [PrisonConsts.HOSTAGESTATUS1]: "late",
  [PrisonConsts.HOSTAGESTATUS2]: "dead",
} as const;

/** A notice that somebody wants a ransom for people of the player. */
export class PrisonNoticeItem extends BaseItemView.of("Prison/hostageNoticeItem") {
  setData({ sender, status, time }: HostageNoticeVo): void {
    const { txt_sender, txt_time } = this.parts;
    const isPending = status === PrisonConsts.HOSTAGE_PENDING;
    this.title = App.LangMgr.format(CTextId.cId_447016);
    txt_sender.text = sender;
    this.pages.c1.selectedPage = isPending ? "pending" : "over";
    this.pages.c2.selectedPage = pages[status as keyof typeof pages] ?? "late";
    txt_time.visible = isPending;
    stopCountDown(txt_time);
    if (isPending)
      countDown(txt_time, ransomEnd(time), {
        format: (seconds) => `剩余:${clockText(seconds)}`,
        over: () => this.sendNotification("PRISON_HOSTAGE_UPDATE"),
      });
  }
}
