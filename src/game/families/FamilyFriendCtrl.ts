import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { isAwaited, send, sendOnce } from "../../net/send";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { BagConsts } from "../../ui/items/BagConsts";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { FamilyFriendModel } from "./FamilyFriendModel";

/** Asks for the badge, by which the server tells whether letters wait. */
const checkBadge = () => RedPointUtil.handleReqPointUpdate(EsystemType.Diplomatic_Relations);

interface Letter {
  readonly roleId: string;
  readonly msg: string;
  /** How much paper the player has left once the server has taken a sheet for this letter. */
  readonly paperLeft: number;
}

const paper = () => BagUtils.getCountById(BagConsts.LETTER_ID);

export class FamilyFriendCtrl extends BaseController {
  override readonly model = new FamilyFriendModel();
  /** Letters on their way, the oldest first: the answers don't tell which one they mean. */
  private sent: Letter[] = [];
  /** Letters whose answers were lost with the connection. */
  private doubtful: Letter[] = [];

  override readonly messages: Messages = {
    SCGetFriendList: {
      done: ({ fs, historyMarriageObj }) => this.model.fill(fs, historyMarriageObj),
      tells: "FRIEND_LIST_UPDATE",
    },
    SCDissolutionFriend: ({ roleId }) => {
      this.part(roleId);
      App.TipsMgr.ScaleTips("世交關係解除成功!");
    },
    SCDissolutionFriendOther: ({ roleId }) => this.part(roleId),
    SCSendLetter: {
      done: () => {
        this.sent.shift();
        App.TipsMgr.ScaleTips("寄送成功!");
      },
      refused: () => this.takeBack(this.sent.shift()),
    },
    SCSendLetterToOther: {
      done: ({ simgame, msg, read, timeStap }) => {
        this.model.getFamily(simgame?.roleId ?? "")?.ls.push({ msg, read, timeStap });
        checkBadge();
      },
      tells: "FRIEND_LIST_HISTORY",
    },
    SCReadLetter: {
      done: ({ roleId, index }) => {
        this.model.markRead(roleId, index);
        checkBadge();
      },
      tells: ["FRIEND_LIST_UPDATE", "FRIEND_LIST_HISTORY"],
    },
  };

  protected override regNotification(): void {
    this.onNotices({ UPDATE_ITEM: this.onBag });
  }

  protected override onLogin(): void {
    this.doubtful.push(...this.sent);
    this.sent = [];
  }

  /** After the connection was lost, the paper tells which letters have arrived. */
  private onBag(): void {
    this.judge(this.doubtful);
  }

  private judge(letters: Letter[]): void {
    const left = paper();
    for (const letter of letters.splice(0)) if (left > letter.paperLeft) this.takeBack(letter);
  }

  /** The letter wasn't sent, so it is kept as a draft. */
  private takeBack(letter: Letter | undefined): void {
    if (letter) this.model.keepDraft(letter.roleId, letter.msg);
  }

  reqCSGetFriendList(): void {
    send("CSGetFriendList", {});
  }

  reqCSDissolutionFriend(roleId: string): void {
    sendOnce("CSDissolutionFriend", { roleId });
  }

  /** Sends one letter at a time, since a refusal may not name it. Returns whether it was sent. */
  reqCSSendLetter(roleId: string, msg: string): boolean {
    if (isAwaited("CSSendLetter")) return false;
    if (!sendOnce("CSSendLetter", { roleId, msg })) return false;
    // The server has never answered the letters before this one.
    this.judge(this.sent);
    this.sent.push({ roleId, msg, paperLeft: paper() - 1 });
    return true;
  }

  reqCSReadLetter(roleId: string, index: number): void {
    sendOnce("CSReadLetter", { roleId, index });
  }

  private part(roleId: string): void {
    this.model.delFamilyData(roleId);
    checkBadge();
    this.sendNotification("FRIEND_LIST_DELUPDATE");
  }
}
