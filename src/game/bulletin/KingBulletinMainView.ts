import { App } from "../../core/App";
import { EventMgr } from "../../core/events/EventMgr";
import { BaseView } from "../../core/view/BaseView";
import type { Skin } from "../../core/view/skin";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import type { Component } from "../../platform/kit/Component";
import { createObject } from "../../platform/kit/Packages";
import { stopTweens, tween } from "../../platform/time/Tween";
import { KingBulletinUtil, type NextPage, PageKind } from "./KingBulletinUtil";

type Page = Component & { pageId: number };

const skins: Readonly<Record<PageKind, Skin>> = {
  [PageKind.opening]: "KingBulletin/KingFirst",
  [PageKind.information]: "KingBulletin/KingInfo",
  [PageKind.players]: "KingBulletin/KingPlayer",
  [PageKind.gift]: "KingBulletin/KingReward",
};

const BELL = "wangguotebao1";
const FADE_MS = 300;
const ASKED_FOR = 1;

/** The newspaper, one page after the other. Opened without a page, it asks for the last edition. */
export class KingBulletinMainView extends BaseView.of("KingBulletin/Main") {
  override extraParams: [pageId?: number];
  private page: Page | null = null;
  /** The next page, while it fades in over the last one. */
  private incoming: Page | null = null;

  override initSkin(): void {
    this.exclusion = ViewExclusionEnum.King_Bulletin_MainView;
  }

  override addEvent(): void {
    EventMgr.addClick(this.sheet.btn_clickView, this.hide, this);
    this.onNotices({ King_Info_Update: this.openEdition, King_Changed_Next: this.turn });
  }

  override initData(): void {
    const isCalledOut = this.extraParams.length > 0;
    // The player has read the announced edition while this panel loaded.
    if (isCalledOut && !KingBulletinUtil.Model.isNews) {
      this.hideImmediately();
      return;
    }
    // There may be a newer edition than the one that was announced.
    if (isCalledOut) this.openEdition();
    App.SoundMgr.playEffect(BELL);
  }

  /** A reader keeps his edition when the connection comes back. */
  override askServer(): void {
    if (!this.page) KingBulletinUtil.Ctrl.CS_Newspaper(ASKED_FOR);
  }

  /** On a low screen the whole sheet gets smaller. */
  override onResize(): void {
    super.onResize();
    const { comp_sheet } = this.parts;
    const scale = this.height / comp_sheet.height;
    comp_sheet.scaleX = comp_sheet.scaleY = scale;
    comp_sheet.x = ((1 - scale) * comp_sheet.width) / 2;
  }

  override onDispose(): void {
    this.clear();
  }

  private get sheet() {
    return this.parts.comp_sheet.parts;
  }

  /** Shows a new edition in place of the old one; a reader of the same edition stays on his page. */
  private openEdition(): void {
    const { Model } = KingBulletinUtil;
    const { startId, idAry } = Model;
    const read = this.incoming ?? this.page;
    Model.isNews = false;
    if (startId && !(read && idAry.includes(read.pageId))) this.openAt(startId);
  }

  private openAt(pageId: number): void {
    this.clear();
    this.page = this.print(pageId, PageKind.opening);
  }

  private turn(next: NextPage | undefined): void {
    const { page } = this;
    if (!next || !page || this.incoming) return;
    const incoming = this.print(...next);
    this.incoming = incoming;
    Object.assign(incoming, { alpha: 0, touchable: false });
    tween<Page>(page).to({ alpha: 0 }, FADE_MS);
    tween<Page>(incoming).wait(FADE_MS).to({ alpha: 1 }, FADE_MS, "elasticInOut").call(this.onTurned, this);
  }

  private onTurned(): void {
    const { page, incoming } = this;
    this.page = incoming;
    this.incoming = null;
    page?.dispose();
    if (incoming) incoming.touchable = true;
  }

  private print(pageId: number, kind: PageKind): Page {
    const page = createObject(skins[kind]) as unknown as Page;
    Object.assign(page, { pageId, name: "page" });
    return this.sheet.comp_empty.addChild(page);
  }

  private clear(): void {
    for (const page of [this.page, this.incoming]) {
      if (!page) continue;
      stopTweens(page);
      page.dispose();
    }
    this.page = this.incoming = null;
  }
}
