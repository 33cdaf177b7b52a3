import type { Point } from "../../platform/display/geometry";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { WorldHeroItem } from "./WorldHeroItem";
import type { WorldServantData } from "./WorldServantData";

const SLOTS = 9;
/** The place of the hero who fights. */
export const MIDDLE = 4;
const SHIFT_MS = 100;
const [LARGE, SMALL] = [1, 0.8];

/** The heroes by place: the last of the spent ones up to the middle, then those who can still fight. */
export function placesOf<Hero>(ready: readonly Hero[], spent: readonly Hero[]): (Hero | null)[] {
  const before = spent.slice(-MIDDLE);
  return Array.from({ length: SLOTS }, (_, i) =>
    i < MIDDLE ? (before[i - MIDDLE + before.length] ?? null) : (ready[i - MIDDLE] ?? null),
  );
}

/** The heroes around the drum. When the one in the middle is spent, all move up by one place. */
export class HeroRow {
  isShifting = false;
  private places: (WorldServantData | null)[] = [];
  private homes: Point[] = [];

  /** The items stand in the order of their places, which changes with every shift. */
  constructor(private readonly items: WorldHeroItem[]) {}

  get fighting(): WorldServantData | null {
    return this.places[MIDDLE] ?? null;
  }

  /** Keeps the row at the lower edge of a screen that is higher than the designed one by `grown`. */
  fit(grown: number): void {
    this.homes = this.items
      .map(({ designX, designY }) => ({ x: designX, y: designY + grown }))
      .sort((a, b) => a.x - b.x);
    this.settle();
  }

  show(places: (WorldServantData | null)[]): void {
    this.places = places;
    this.settle();
    this.items.forEach((item, i) => {
      item.setHero(places[i] ?? null);
      item.isShowPower(i === MIDDLE);
    });
  }

  shift(places: (WorldServantData | null)[]): void {
    this.places = places;
    const first = this.items.shift();
    if (!first) return;
    this.items.push(first);
    this.isShifting = true;
    this.items.forEach((item, i) => {
      const home = this.homes[i] as Point;
      const scale = i === MIDDLE ? LARGE : SMALL;
      stopTweens(item);
      if (item === first) item.setXY(home.x, home.y);
      else tween<WorldHeroItem>(item).to({ ...home, scaleX: scale, scaleY: scale }, SHIFT_MS, "quadOut");
    });
    const fighter = this.items[MIDDLE] as WorldHeroItem;
    tween<WorldHeroItem>(fighter)
      .wait(SHIFT_MS)
      .call(() => this.finish());
  }

  /** Ends a shift at once: when a frame takes long, the next turn comes before the row has moved. */
  finish(): void {
    if (this.isShifting) this.show(this.places);
  }

  /** Puts all heroes in their places at once. */
  settle(): void {
    this.isShifting = false;
    this.items.forEach((item, i) => {
      const home = this.homes[i];
      stopTweens(item);
      if (home) item.setXY(home.x, home.y);
      item.scaleX = item.scaleY = i === MIDDLE ? LARGE : SMALL;
    });
  }
}
