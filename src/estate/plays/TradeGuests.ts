import { App } from "../../core/App";
import type { Point } from "../../platform/display/geometry";
import { after } from "../../platform/time/Timers";
import type { Actor } from "../Actor";
import type { MapView } from "../MapView";
import type { Cast } from "./Cast";

const SPEED = 120;
const [UP_LEFT, DOWN] = [7, 4];
const STREET_X = -6;
const [FROM_Y, TO_Y] = [116, 103];
/** Where the guests stand when the player doesn't see them arrive: tile and direction. */
const places = [
  { tileX: -7, tileY: 104, dir: DOWN },
  { tileX: -8, tileY: 104, dir: UP_LEFT },
];
const LOOK_MS = 1000;
const APART_MS = 600;
/** From the first guest to the point that is in the middle of the view. */
const AHEAD: Point = { x: 100, y: 200 };

/** A merchant from down the river and his cart, who bring the first great order. They stay until the page closes. */
export class TradeGuests {
  private guests: readonly Actor[] = [];

  constructor(
    private readonly map: MapView,
    private readonly cast: Cast,
  ) {}

  private call(): readonly Actor[] {
    if (!this.guests.length) {
      this.guests = ["xfm005", "MC001"].map((look) =>
        this.cast.enter({ look, tileX: 0, tileY: 0, dir: DOWN, speed: SPEED }),
      );
    }
    return this.guests;
  }

  stand(): void {
    if (this.guests.length) return;
    this.call().forEach((guest, i) => {
      const { tileX = 0, tileY = 0, dir = DOWN } = places[i] ?? {};
      guest.setTileXY(tileX, tileY);
      guest.dir = dir;
    });
  }

  /** The guests walk along the street to the house, while the player is told of them. */
  walkIn(): void {
    const { cast, map } = this;
    const guests = this.call();
    const [first] = guests;
    if (!first) return;
    guests.forEach((guest, i) => {
      guest.stopMove();
      guest.setTileXY(STREET_X, FROM_Y + i);
      guest.dir = UP_LEFT;
      guest.onMoveEnd = () => {
        guest.onMoving = null;
        guest.dir = DOWN;
      };
      after(LOOK_MS + APART_MS * i, () => cast.walk(guest, STREET_X - i, TO_Y));
    });
    map.sceneMoveTo(first.x + AHEAD.x, first.y + AHEAD.y, true, 500);
    first.onMoving = () => {
      // The view follows them only while the story is told. After that, the player looks where he likes.
      if (App.ViewMgr.isShow("StoryMainView")) map.sceneMoveTo(first.x + AHEAD.x, first.y + AHEAD.y);
    };
  }
}
