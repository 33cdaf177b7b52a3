import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { dayTimeWords } from "../../core/text/dates";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { BagConsts } from "../../ui/items/BagConsts";
import { FamilyFriendUtils, type LettleVo } from "./FamilyFriendUtils";

const INDENT = "    ";
const UNREAD = 0;
/** More characters than the paper has room for, however small they are. */
const MOST_CHARACTERS = 400;

/** Letters are read one at a time, the newest first, and answered on the same paper. */
export abstract class LetterView extends BaseView.of("FamilyFriend/FamilyFriendWriteMailView") {
  private index: number;
  private shown: LettleVo | undefined;
  /** Who is being written to; null while the player reads. */
  private addressee: proto.SimpleRoleData | null;

  /** The oldest first. */
  protected abstract get letters(): readonly LettleVo[];
  /** Who would get a letter while `shown` is on the paper. If nobody, the player is told why. */
  protected abstract recipient(shown: LettleVo | undefined): proto.SimpleRoleData | undefined;

  override initSkin(): void {
    this.parts.input_msg.singleLine = false;
  }

  override addEvent(): void {
    this.onTaps({
      btn_left: () => this.read(this.index - 1),
      btn_right: () => this.read(this.index + 1),
      btn_write: this.write,
      btn_reply: this.write,
      btn_send: this.send,
      btn_close: this.hide,
    });
    EventMgr.addEvent(this.parts.input_msg, "input", this.onInput, this);
    this.onNotices({
      FRIEND_LIST_UPDATE: this.onChange,
      FRIEND_LIST_HISTORY: this.onChange,
      FRIEND_LIST_DELUPDATE: this.onChange,
    });
  }

  override initData(): void {
    this.addressee = null;
    this.readLast();
  }

  override onDispose(): void {
    this.keepDraft();
  }

  // --- reading ---

  private readLast(): void {
    this.read(this.letters.length - 1);
  }

  private read(index: number): void {
    this.keepDraft();
    this.index = index;
    this.showSteps();
    const letter = this.letters[index];
    this.shown = letter;
    this.pages.mode.selectedPage = letter ? "read" : "none";
    if (!letter) return;
    const { roleInfo, msg, read, timeStap } = letter;
    const { comp_msg } = this.parts;
    this.sign(App.roleData.name, roleInfo.name, timeStap);
    comp_msg.parts.txt_msg.text = msg;
    comp_msg.scrollPane.scrollToTop();
    if (read !== UNREAD) return;
    const place = FamilyFriendUtils.getReadLetterIndex(roleInfo.roleId, timeStap);
    if (place >= 0) FamilyFriendUtils.Ctrl.reqCSReadLetter(roleInfo.roleId, place);
  }

  private sign(to: string, from: string, time: number): void {
    const { txt_to, txt_from, txt_time } = this.parts;
    txt_to.text = to;
    txt_from.text = from;
    txt_time.text = dayTimeWords(time);
  }

  private showSteps(): void {
    const { txt_count, btn_left, btn_right } = this.parts;
    const { length } = this.letters;
    txt_count.text = `${length && this.index + 1}/${length}`;
    btn_left.visible = this.index > 0;
    btn_right.visible = this.index < length - 1;
  }

  /** Letters have come, or a family is gone with its letters. A player who reads or writes isn't disturbed. */
  protected onChange(): void {
    const { addressee, shown } = this;
    const isOrphan = addressee && !FamilyFriendUtils.Model.getFamily(addressee.roleId);
    const place = this.letters.findIndex(
      ({ roleInfo, timeStap }) => timeStap === shown?.timeStap && roleInfo.roleId === shown.roleInfo.roleId,
    );
    if (isOrphan || (place < 0 && !addressee)) {
      this.readLast();
      return;
    }
    this.index = place;
    this.showSteps();
  }

  // --- writing ---

  private write(): void {
    const to = this.recipient(this.shown);
    if (!to) return;
    const { input_msg, btn_send } = this.parts;
    this.addressee = to;
    this.pages.mode.selectedPage = "write";
    this.sign(to.name, App.roleData.name, App.TimerMgr.serverUnixtime);
    btn_send.parts.cost.setBagResInfo(BagConsts.LETTER_ID, 1);
    input_msg.text = FamilyFriendUtils.Model.takeDraft(to.roleId) ?? INDENT;
    input_msg.focus();
  }

  /** Cuts off what has no more room on the paper. */
  private onInput(): void {
    const { input_msg } = this.parts;
    const { text, cursor } = input_msg;
    const behind = text.slice(cursor);
    let written = [...text.slice(0, cursor)].slice(0, MOST_CHARACTERS);
    while (written.length && input_msg.textHeight > input_msg.height) {
      written = written.slice(0, -1);
      input_msg.text = written.join("") + behind;
    }
  }

  private keepDraft(): void {
    const { addressee } = this;
    if (addressee) FamilyFriendUtils.Model.keepDraft(addressee.roleId, this.parts.input_msg.text);
    this.addressee = null;
  }

  private send(): void {
    const { input_msg, btn_send } = this.parts;
    const { cost } = btn_send.parts;
    const { text } = input_msg;
    if (!this.addressee) return;
    if (!text.trim()) App.TipsMgr.ErrorInfo("請輸入信件内容!");
    else if (!cost.isEnough) cost.showTips();
    else if (FamilyFriendUtils.Ctrl.reqCSSendLetter(this.addressee.roleId, text)) {
      this.addressee = null;
      this.hide();
    }
  }
}
