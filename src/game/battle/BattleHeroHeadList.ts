import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { CGuest } from "../../data/tables";
import type { proto } from "../../net/proto";
import { stopTweens, tween } from "../../platform/time/Tween";
import { showStars } from "./showStars";

const HEAD = 126;
const MOVE_MS = 250;

export class BattleHeroHead extends BaseItemView.of("Battle/heroHeadItem") {
  show({ guestId, start }: proto.BattleGuestData, isLit: boolean, isSpent: boolean): void {
    const row = CGuest.take(guestId);
    this.parts.comp_seat.parts.load_head.url = row ? PathConfig.getHeadIcon(row.head) : "";
    showStars(this.parts.comp_stars, start);
    this.pages.state.selectedPage = isLit ? "lit" : "waits";
    this.grayed = isSpent;
  }
}

/** A line-up, with the hero who fights in the middle. The player's comes from the left, the other from the right. */
export class BattleHeroHeadList extends BaseSimpleView.of("Battle/heroHeadCom") {
  private guests: readonly proto.BattleGuestData[] = [];
  private isMine = true;
  private current = 0;
  private helped: readonly number[] | null = null;

  override initSkin(): void {
    this.parts.list.setRenderer((column, head) => {
      const place = this.columnOf(column);
      const guest = this.guests[place];
      if (!guest) return;
      const { helped, current } = this;
      const isLit = helped ? helped.includes(guest.guestId) : place === current;
      head.show(guest, isLit, !helped && place < current);
    }, this);
  }

  override onDispose(): void {
    stopTweens(this.parts.list);
  }

  init(guests: readonly proto.BattleGuestData[], isMine: boolean, speed: number): void {
    this.guests = guests;
    this.isMine = isMine;
    const { list } = this.parts;
    list.width = guests.length * HEAD;
    list.x = isMine ? -list.width : this.width;
    this.moveTo(0, speed);
  }

  /** Shows all heads side by side before the fight, and lights those whom a skill helps. */
  showHelped(guests: readonly proto.BattleGuestData[], heroIds: readonly number[]): void {
    this.guests = guests;
    this.helped = heroIds;
    const { list } = this.parts;
    list.width = guests.length * HEAD;
    list.x = (this.width - list.width) / 2;
    list.count = guests.length;
  }

  /** `current` is the place in the line-up of the hero who fights now. */
  moveTo(current: number, speed: number): void {
    this.current = current;
    const { list } = this.parts;
    list.count = this.guests.length;
    stopTweens(list);
    const x = this.width / 2 - (this.columnOf(current) + 0.5) * HEAD;
    tween<typeof list>(list).to({ x }, Math.floor(MOVE_MS / speed), "quadOut");
  }

  /** The player's heroes stand in reverse, so that the next ones are on the left. */
  private columnOf(place: number): number {
    return this.isMine ? this.guests.length - 1 - place : place;
  }
}
