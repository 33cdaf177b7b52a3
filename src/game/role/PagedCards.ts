import { App } from "../../core/App";
import { SoundConst } from "../../core/sound/SoundConst";
import type { KitPart } from "../../platform/kit/KitObject";
import type { List } from "../../platform/kit/list/List";

/** Cards side by side, of which one shows. Arrows lead to its neighbours; there is none beyond the ends. */
export class PagedCards {
  constructor(
    private readonly arrows: { readonly btn_left: KitPart; readonly btn_right: KitPart },
    private readonly list: List,
    private readonly onCard: (index: number) => void = () => {},
  ) {
    arrows.btn_left.on("tap", () => this.step(-1), this);
    arrows.btn_right.on("tap", () => this.step(1), this);
    list.scrollPane.on("scrollEnd", this.settle, this);
  }

  begin(count: number, index = 0): void {
    this.list.count = count;
    this.show(index);
  }

  private step(by: 1 | -1): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    const next = this.list.scrollPane.page + by;
    if (next >= 0 && next < this.list.count) this.show(next);
  }

  private show(index: number): void {
    this.list.scrollPane.setPage(index);
    this.settle();
  }

  private settle(): void {
    const { page } = this.list.scrollPane;
    this.arrows.btn_left.visible = page > 0;
    this.arrows.btn_right.visible = page < this.list.count - 1;
    this.onCard(page);
  }
}
