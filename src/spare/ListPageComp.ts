import { BaseSimpleView } from "../core/view/BaseSimpleView";
import type { List } from "../platform/kit/list/List";

/** Turns the pages of a list, which then scrolls by this alone. */
export class ListPageComp extends BaseSimpleView.of("Spare/listPage") {
  maxPage = 0;
  private list: List | undefined;

  override addEvent(): void {
    this.onTaps({ btn_left: this.onBack, btn_right: this.onNext });
  }

  /** Without `maxPage`, the pages are counted. */
  setPageData(list: List, maxPage = 0): void {
    this.list = list;
    this.maxPage = maxPage || countPages(list);
    list.scrollPane.touchScrolls = false;
    this.setPage(0);
  }

  setPage(page: number): void {
    this.list?.scrollPane.setPage(page);
    this.pageUI();
  }

  pageUI(): void {
    const { maxPage, page } = this;
    const { btn_left, btn_right, txt_page } = this.parts;
    txt_page.text = `${maxPage > 0 ? page + 1 : 0}/${maxPage}`;
    btn_left.enabled = page > 0;
    btn_right.enabled = page < maxPage - 1;
  }

  private get page(): number {
    return this.list?.scrollPane.page ?? 0;
  }

  private onBack(): void {
    this.setPage(this.page - 1);
  }

  private onNext(): void {
    this.setPage(this.page + 1);
  }
}

function countPages(list: List): number {
  const { count, rows, rowGap, viewHeight } = list;
  const rowHeight = list.rowAt(0)?.height ?? 0;
  const perPage = rows || Math.floor((viewHeight + rowGap) / (rowHeight + rowGap));
  return count ? Math.ceil(count / Math.max(1, perPage)) : 0;
}
