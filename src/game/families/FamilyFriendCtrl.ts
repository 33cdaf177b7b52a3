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
  /** The last letter, until it is known whether it was sent. */
  private letter: Letter | undefined;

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
        this.letter = undefined;
        App.TipsMgr.ScaleTips("寄送成功!");
      },
      refused: () => this.judge(),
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
    this.onNotices({ LINE_RESTORED: this.judge });
  }

  /** Keeps the last letter as a draft if the server has taken no paper for it: then it wasn't sent. */
  private judge(): void {
    const { letter } = this;
    this.letter = undefined;
    if (letter && paper() > letter.paperLeft) this.model.keepDraft(letter.roleId, letter.msg);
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
    // If the server never answered the letter before this one, the paper tells whether it was sent.
    this.judge();
    this.letter = { roleId, msg, paperLeft: paper() - 1 };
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
