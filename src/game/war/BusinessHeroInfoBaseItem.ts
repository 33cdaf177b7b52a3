import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { proto } from "../../net/proto";
import { stopTweens, tween } from "../../platform/time/Tween";
import { showPlayer } from "../../ui/players/showPlayer";
import type { BusinessHeroItem } from "./BusinessHeroItem";
import type { Distance } from "./planDuel";

/** The places from left to right: for the fallen, for the one who fights, and for those who wait. */
const PLACES = 9;
const POINT = 4;
const LAST = PLACES - 1;
/** Scale of the pieces that don't fight. */
const SMALL = 0.8;
const ADVANCE_MS = 100;
const TOTAL_MS = 300;
/** On low screens the wedge is flatter, so that its ends don't get under the plates. */
const [LOW, HIGH, FLAT] = [1000, 1334, 0.3];

/** One side of the duel: its line-up, and the player behind it. */
export class BusinessHeroInfoBaseItem extends BaseSimpleView.of("BusinessWar/comp_battle_my") {
  private pieces: BusinessHeroItem[];
  private homes: readonly { readonly x: number; readonly y: number }[];
  private lineUp: readonly proto.BattleGuestData[] = [];
  private isOurs = true;
  /** The index in the line-up of the hero who fights. */
  private front = 0;
  private left = 0;

  override initSkin(): void {
    const { parts } = this.parts.comp_field.parts.comp_pieces;
    this.pieces = Array.from(
      { length: PLACES },
      (_, place) => parts[`item_hero_${place}` as keyof typeof parts] as BusinessHeroItem,
    );
    this.homes = this.pieces.map(({ x, y }) => ({ x, y }));
  }

  override onDispose(): void {
    for (const piece of this.pieces) piece.setFighter(undefined, this.isOurs);
  }

  /** Without a player the plate tells only how strong the side is. */
  initHeroItem(
    lineUp: readonly proto.BattleGuestData[],
    player: proto.SimpleRoleData | null,
    isOurs: boolean,
  ): void {
    this.lineUp = lineUp;
    this.isOurs = isOurs;
    this.front = 0;
    this.pieces.forEach((piece, place) => {
      piece.setFighter(lineUp[place - POINT], isOurs);
    });
    this.getMidHeadItem().isShowName(true);
    this.line();
    const { btn_head_mid, txt_name, bar_total } = this.parts.comp_general.parts;
    showPlayer({ parts: { btn_head: btn_head_mid, txt_name } }, player);
    this.left = lineUp.reduce((sum, { monSpeed }) => sum + monSpeed, 0);
    bar_total.max = bar_total.value = this.left;
    this.updateTatalBlood();
  }

  getMidHeadItem(): BusinessHeroItem {
    return this.pieces[POINT] as BusinessHeroItem;
  }

  /** Puts all pieces in their places at once. */
  line(): void {
    this.pieces.forEach((piece, place) => {
      stopTweens(piece);
      piece.setXY(this.homes[place]?.x ?? 0, this.homeY(place));
      piece.scaleX = piece.scaleY = place === POINT ? 1 : SMALL;
    });
  }

  /** The piece in front loses some of its strength. */
  lose(loss: number, left: number, factor: number): void {
    this.getMidHeadItem().lossBlood(loss, left, factor);
    this.left = Math.max(0, this.left - loss);
    this.updateTatalBlood();
  }

  /** The y of a place, moved by `short` towards the other side. */
  homeY(place = POINT, short: Distance = 0): number {
    const [tip, own] = [this.homes[POINT]?.y ?? 0, this.homes[place]?.y ?? 0];
    const share = Math.min(1, Math.max(0, (this.height - LOW) / (HIGH - LOW)));
    const steepness = FLAT + (1 - FLAT) * share;
    return tip + (own - tip) * steepness + (this.isOurs ? -short : short);
  }

  /** The next piece steps up; the one that fell joins the others on the left. */
  updateHeroUI(): void {
    const [first] = this.pieces;
    if (!first) return;
    this.pieces = [...this.pieces.slice(1), first];
    this.front++;
    first.setFighter(this.lineUp[this.front + LAST - POINT], this.isOurs);
    first.setXY(this.homes[LAST]?.x ?? 0, this.homeY(LAST));
    this.pieces.forEach((piece, place) => {
      if (piece === first) return;
      const scale = place === POINT ? 1 : SMALL;
      stopTweens(piece);
      tween<BusinessHeroItem>(piece)
        .to({ x: this.homes[place]?.x ?? 0, y: this.homeY(place), scaleX: scale, scaleY: scale }, ADVANCE_MS)
        .call(() => piece.isShowName(place === POINT));
    });
    this.stack();
  }

  /** The nearer a piece is to the point, the further in front it lies. */
  private stack(): void {
    const far = (place: number) => Math.abs(place - POINT);
    const places = this.pieces.map((_, place) => place).sort((a, b) => far(b) - far(a));
    for (const place of places) {
      const piece = this.pieces[place];
      if (piece) this.parts.comp_field.parts.comp_pieces.addChild(piece);
    }
  }

  private updateTatalBlood(): void {
    const { txt_total, bar_total } = this.parts.comp_general.parts;
    txt_total.text = `GDP:${EuiUtils.overLength(this.left)}`;
    bar_total.tweenTo(this.left, TOTAL_MS);
  }
}
