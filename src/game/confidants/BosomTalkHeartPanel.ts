import { App } from "../../core/App";
import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { lengthOf, travel, type Way } from "../../core/effects/flight";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import { Effect } from "../../engine/avatar/Effect";
import type { Point } from "../../platform/display/geometry";
import { confidantLook, ownLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { BosomUtils } from "./BosomUtils";

const TALK_MS = 3000;
/** When the first hearts have almost arrived. */
const BLOOM_MS = 1000;
const HEARTS = 5;
const HEART_EVERY_MS = 100;
/** Pixels a millisecond. */
const SPEED = 0.6;
/** How far along its way a heart bends, which it does by `aside` pixels. */
const BEND = 0.2;

const FIGURE_SCALE = 0.62;
/** The tint of people who are seen as shadows on the lit paper. */
const SHADOW = 0x3a1410;

interface Trail {
  readonly from: (width: number) => Point;
  readonly to: Point;
  readonly aside: number;
  /** The effect that goes on where a heart has opened. */
  readonly petals: string;
}

const trails: readonly Trail[] = [
  { from: () => ({ x: -50, y: 100 }), to: { x: 130, y: 700 }, aside: 300, petals: "ljl001" },
  { from: (width) => ({ x: width + 50, y: 100 }), to: { x: 546, y: 563 }, aside: -200, petals: "ljl003" },
  { from: () => ({ x: -50, y: 940 }), to: { x: 290, y: 370 }, aside: 300, petals: "ljl002" },
];

function wayOf({ from, to, aside }: Trail, width: number): Way {
  const start = from(width);
  const bend = {
    x: start.x + (to.x - start.x) * BEND + aside,
    y: start.y + (to.y - start.y) * BEND,
  };
  return [start, bend, to];
}

/** A talk, seen as an evening in the tea house; after a while the server tells who has come. */
export class BosomTalkHeartPanel extends BaseView.of("BosomFriend/BosomTalkHeart") {
  private host: PersonFigure;
  private guest: PersonFigure;
  private clips: MovieClipBase[] = [];
  private petals: Effect[] = [];
  private flights: (() => void)[] = [];
  private launched = 0;

  override initSkin(): void {
    const { loader_house, comp_evening } = this.parts;
    // The people show once the picture of the house has loaded.
    comp_evening.visible = !!loader_house.texture;
    loader_house.on("loaded", () => {
      comp_evening.visible = true;
    });
    const { comp_host, comp_guest } = comp_evening.parts.comp_guests.parts;
    comp_host.tint = comp_guest.tint = SHADOW;
    this.host = new PersonFigure(comp_host, FIGURE_SCALE);
    this.guest = new PersonFigure(comp_guest, FIGURE_SCALE);
  }

  override addEvent(): void {
    // The answer for which this panel waits may have been lost with the connection.
    this.onNotices({ LINE_RESTORED: this.hide });
  }

  override initData(): void {
    App.SoundMgr.playEffect("yuehui");
    const known = BosomUtils.getActBosomAry();
    const somebody = known[Util.getRandomInt(0, known.length - 1)];
    this.host.show(ownLook());
    this.guest.show(somebody ? confidantLook(somebody.ID) : null);
    this.launched = 0;
    this.launch();
    this.addTimer(HEART_EVERY_MS, HEARTS - 1, this.launch, this);
    this.addTimer(BLOOM_MS, 1, this.bloom, this);
    this.addTimer(TALK_MS, 1, this.talk, this);
  }

  override onDispose(): void {
    for (const stop of this.flights) stop();
    for (const clip of this.clips) PoolMgr.recover(clip);
    for (const effect of this.petals) effect.dispose();
    this.clips = [];
    this.petals = [];
    this.flights = [];
  }

  private talk(): void {
    BosomUtils.Ctrl.CS_TalkHeart(false);
  }

  /** Sends one heart along each way, smaller and fainter than those before. */
  private launch(): void {
    const size = (HEARTS - this.launched++) / HEARTS;
    for (const trail of trails) {
      const way = wayOf(trail, this.width);
      const heart = this.play("bosom_date_gq", way[0]);
      heart.scaleX = heart.scaleY = heart.alpha = size;
      const onDone = () => {
        heart.visible = false;
      };
      this.flights.push(
        travel(heart, way, { ms: lengthOf(way) / SPEED, ease: "quadOut", turns: "upright", onDone }),
      );
    }
  }

  private bloom(): void {
    for (const { to, petals } of trails) {
      const effect = this.parts.comp_hearts.addChild(new Effect());
      effect.setXY(to.x, to.y);
      effect.loadEffect(petals);
      this.petals.push(effect);
      this.play("bosom_date_bp", to, 1);
    }
    this.host.act("joy");
    this.guest.act("joy");
  }

  private play(name: string, { x, y }: Point, times?: number): MovieClipBase {
    const clip = PoolMgr.create(MovieClipBase, "BosomTalkHeartPanel");
    this.clips.push(clip);
    this.parts.comp_hearts.addChild(clip);
    clip.setXY(x, y);
    clip.playMcByName(name, true, times);
    return clip;
  }
}
