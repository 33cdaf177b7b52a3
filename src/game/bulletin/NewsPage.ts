import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { type Skin, skinned } from "../../core/view/skin";
import { CNewspaper } from "../../data/tables";
import { KingBulletinUtil } from "./KingBulletinUtil";

/** The parts that all pages have. */
type Sheet = Screens["KingBulletin/KingReward"];

const LETTER_MS = 100;
const RUSTLE = "wangguotebao2";

/** A page of the newspaper. Its text is typed letter by letter, or completed by a tap; then the reader may go on. */
export abstract class NewsPage extends BaseSimpleView {
  static override of<S extends Skin>(skin: S) {
    return skinned(NewsPage, skin);
  }

  pageId: number;
  private text: string;
  private isTyped: boolean;

  private get sheet(): Sheet {
    return this.parts as Sheet;
  }
  protected get row(): Partial<Readonly<CNewspaper>> {
    return CNewspaper.take(this.pageId) ?? {};
  }

  override addEvent(): void {
    const { txt_des, btn_next } = this.sheet;
    EventMgr.addClick(txt_des, this.showWords, this);
    EventMgr.addClick(btn_next, this.goOn, this);
  }

  override initData(): void {
    const { txt_title, txt_des } = this.sheet;
    const { title = "", text = "" } = this.row;
    txt_title.text = title;
    txt_des.text = "";
    txt_des.touchable = true;
    this.text = this.wordsOf(text);
    this.isTyped = false;
    this.showNext();
    EffUtils.typerEffect(txt_des, this.text, LETTER_MS, () => this.showWords());
  }

  /** Only one text is typed at a time in the whole client, and by now it may be another one. */
  override onDispose(): void {
    if (!this.isTyped) EffUtils.removeAddSrt();
  }

  protected wordsOf(text: string): string {
    return text;
  }

  protected mayGoOn(): boolean {
    return true;
  }

  protected showNext(): void {
    this.sheet.btn_next.visible = this.isTyped && this.mayGoOn();
  }

  protected goOn(): void {
    const next = KingBulletinUtil.openNextPanel(this.pageId);
    App.SoundMgr.playEffect(RUSTLE);
    this.sendNotification("King_Changed_Next", next);
  }

  private showWords(): void {
    if (this.isTyped) return;
    const { txt_des } = this.sheet;
    EffUtils.removeAddSrt();
    this.isTyped = true;
    txt_des.text = this.text;
    txt_des.touchable = false;
    this.showNext();
  }
}
