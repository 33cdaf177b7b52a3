import type { Display } from "../display/Display";
import { stage } from "../stage/Stage";
import { frames } from "../time/Frames";
import type { TouchEvent } from "../touch/TouchInput";
import { Button } from "./Button";
import { Component } from "./Component";
import { List } from "./list/List";
import { Popups } from "./Popups";
import { Shape } from "./Shape";
import { Window } from "./Window";

const MODAL_ALPHA = 0.8;
/** The second tap of a double tap comes within this time. */
const SECOND_TAP_MS = 300;
/** How long a list rests after a tap. Players who take one gift after the other tap every 0.4 s. */
const ROWS_REST_MS = 250;
/** The next tap of a hasty finger comes within this time; it may rest a little. */
export const NEXT_TAP_MS = 400;
/** After this time, a player who still taps means what he sees. */
export const HASTY_MS = 1000;
/** A hasty finger taps again within this many pixels. A tap further away is another finger's, or is meant. */
const SAME_PLACE = 100;

/** Holds all screens; always as large as the stage. */
export class Root extends Component {
  /** The one dark layer beneath modal windows. It stands where it is put and is always as large as the stage. */
  readonly modalLayer = new Shape({ kind: "rect", fill: "#000000", fillAlpha: MODAL_ALPHA });
  readonly popups: Popups;
  private readonly deafUntil = new WeakMap<Display, number>();
  private deafSince = Number.NEGATIVE_INFINITY;
  /** Since the root went deaf, a tap elsewhere was stopped. */
  private hasStrayed = false;
  /** After that, the first place was tapped again: two thumbs take turns. */
  private areTwo = false;
  /** The last touch that wasn't stopped. */
  private heard: TouchEvent | undefined;

  constructor() {
    super();
    this.name = "root";
    this.modalLayer.name = "modalLayer";
    stage.on("resize", this.fitStage, this);
    stage.on("sunk", () => this.deafen(this), this);
    this.on("added", this.fitStage, this);
    const { capture } = stage.touches;
    capture.on("touchBegin", this.stopIfDeaf, this);
    capture.on("tap", this.stopIfDeaf, this);
    this.popups = new Popups(this);
  }

  /**
   * For a while, neither `display` nor anything in it takes touches, and nothing beneath gets them. Used for what is
   * just coming or going: the second tap of a double tap is meant for what was there before. When the root is deaf, so
   * is the map.
   */
  deafen(display: Display, ms = SECOND_TAP_MS, since = frames.now): void {
    if (display === this) {
      this.deafSince = since;
      this.hasStrayed = this.areTwo = false;
    }
    this.deafUntil.set(display, since + ms);
  }

  /**
   * Runs when a window closes, since a hasty finger's next taps would press what lies beneath. If a touch that has just
   * begun closes the window, its own tap still counts: it may be on a tab beside the window.
   */
  deafenBeneath(): void {
    if (stage.touches.isBeginning) stage.touches.capture.on("touchEnd", this.onLifted, this);
    else this.deafen(this);
  }

  private onLifted(): void {
    stage.touches.capture.off("touchEnd", this.onLifted, this);
    // The tap comes right after the end of the touch.
    queueMicrotask(() => this.deafen(this));
  }

  /**
   * Runs at each `sendOnce`. If a tap on a button in a row has led to it, another row may take the place of that one. A
   * hasty second tap isn't meant for it, so the list takes no touches for a moment.
   */
  restRows(): void {
    // The client also asks by itself, for instance while a finger is on its way to a tap.
    if (this.heard?.type !== "tap") return;
    let isOnButton = false;
    for (let at: Display | null = this.heard.target; at; at = at.parent) {
      const { parent } = at;
      const mayLeave = isOnButton && !(at instanceof Button && at.isTappedOften);
      // A busy page hears late of the tap, so the time at which the finger did it counts. News may have brought a longer
      // rest since.
      if (mayLeave && parent instanceof List && !this.isDeaf(parent))
        this.deafen(parent, ROWS_REST_MS, stage.touches.time);
      isOnButton ||= at instanceof Button;
    }
  }

  /**
   * Just after a window has closed or the connection was lost: a player who still taps there hasn't chosen what lies
   * there now. Whatever spends at the first tap asks this first.
   */
  get isHasty(): boolean {
    return stage.touches.time < this.deafSince + HASTY_MS;
  }

  /** Whether `display` is deaf now, or for a touch at `time`. */
  isDeaf(display: Display, time = frames.now): boolean {
    const isOne = (one: Display) => time < (this.deafUntil.get(one) ?? 0);
    // The map lies beneath the root, not in it.
    if (isOne(this)) return true;
    for (let at: Display | null = display; at; at = at.parent) if (isOne(at)) return true;
    return false;
  }

  private stopIfDeaf(event: TouchEvent): void {
    const { time } = stage.touches;
    const isSamePlace = this.isWhereHeard(event);
    this.areTwo ||= this.hasStrayed && isSamePlace;
    if (!this.isDeaf(event.target, time)) {
      if (!this.areTwo && !isSamePlace) this.deafSince = Number.NEGATIVE_INFINITY;
      this.heard = event;
      return;
    }
    // A window has closed under a finger that goes on tapping.
    if (event.type === "touchBegin" && this.isDeaf(this, time)) {
      if (isSamePlace) this.deafUntil.set(this, Math.min(time + NEXT_TAP_MS, this.deafSince + HASTY_MS));
      else this.hasStrayed = true;
    }
    event.stop();
    stage.touches.drop(event.touchId);
  }

  private isWhereHeard({ stageX, stageY }: TouchEvent): boolean {
    const { heard } = this;
    return !!heard && Math.hypot(stageX - heard.stageX, stageY - heard.stageY) < SAME_PLACE;
  }

  /** Closes the windows on the root's layers, and those right in the root. */
  closeAllWindows(): void {
    for (const place of [this, ...this.children]) {
      for (const child of place.children.slice()) if (child instanceof Window) child.hide();
    }
  }

  private fitStage(): void {
    this.setSize(stage.width, stage.height);
    this.modalLayer.setSize(stage.width, stage.height);
  }
}

export const root = new Root();
