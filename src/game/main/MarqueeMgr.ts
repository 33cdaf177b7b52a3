import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { SingtonCls } from "../../core/SingtonCls";

declare module "../../core/App" {
  interface Managers {
    MarqueeMgr: MarqueeMgr;
  }
}

interface MarqueeMsgVo {
  readonly msg: string;
  readonly weight: number;
}

const USUAL_WEIGHT = 10;

/** Announcements that wait to run over the screen, the lightest first. */
export class MarqueeMgr extends SingtonCls {
  private list: MarqueeMsgVo[] = [];

  addNotice(msg: string, weight = USUAL_WEIGHT): void {
    this.list.push({ msg, weight });
    this.list.sort((a, b) => a.weight - b.weight);
    NotificationMgr.sendNotification("PLAY_NOTICE_MSG");
  }

  hasMsg(): boolean {
    return this.list.length > 0;
  }

  getContext(): string | undefined {
    return this.list.shift()?.msg;
  }
}
