import type { NoticeBodies } from "../../core/notice/AppConst";
import { BaseView } from "../../core/view/BaseView";
import { inRows } from "../../ui/choose/cardRows";
import type { BosomData } from "./BosomData";
import { BosomUtils } from "./BosomUtils";

const OPENING_SWING = 7;

/** The confidants of another player. */
export class BosomFriendVisitView extends BaseView.of("BosomFriend/BosomFriendVisitView") {
  static override sample = () => ["900001"];

  override readonly asksAnew = true;
  override extraParams: [roleId: string];
  private confidants: readonly BosomData[] = [];
  private rows: readonly BosomData[][] = [];

  override addEvent(): void {
    this.drawnOn("BOSOM_LIST_VISIT_UPDATE");
    this.onNotices({ BOSOM_LIST_VISIT_UPDATE: this.onList });
  }

  override initData(): void {
    BosomUtils.Model.isVisitMode = true;
    this.confidants = this.rows = [];
  }

  override askServer(): void {
    BosomUtils.Ctrl.CS_BeautyListVisit(this.extraParams[0]);
  }

  override onDispose(): void {
    BosomUtils.Model.isVisitMode = false;
    this.parts.list_show.count = 0;
  }

  /** The list may be a late one, of a player visited before. */
  private onList({ roleId, confidants }: NoticeBodies["BOSOM_LIST_VISIT_UPDATE"]): void {
    if (roleId === this.extraParams[0]) this.confidants = confidants;
  }

  draw(): void {
    const { confidants } = this;
    const isFirst = !this.rows.length;
    const { list_show, txt_count, txt_friendship, txt_charm } = this.parts;
    const sum = (field: "fovar" | "charm") => confidants.reduce((total, one) => total + one[field], 0);
    this.rows = inRows(confidants);
    this.pages.state.selectedPage = confidants.length ? "some" : "nobody";
    list_show.show(this.rows, (line, row) => {
      line.itemData = row;
    });
    txt_count.text = `貴族數量：${confidants.length}`;
    txt_friendship.text = `總影響力:${sum("fovar")}`;
    txt_charm.text = `總榮譽:${sum("charm")}`;
    if (isFirst) for (const line of list_show.rowsInView) line.swing(OPENING_SWING);
  }
}
