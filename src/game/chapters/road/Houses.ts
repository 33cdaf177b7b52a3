import type { Texture } from "pixi.js";
import { Bitmap } from "../../../platform/display/Bitmap";
import { Display } from "../../../platform/display/Display";

/** Size of a house picture, and where the house's foot along the road meets its lower edge and its side. */
const SIZE = 512;
const FOOT_X = 342;
const FOOT_RISE = 190;
/** The houses of a row, from the horizon to the player. */
const row = [
  { scale: 0.1, speed: 20 },
  { scale: 0.3, speed: 60 },
  { scale: 0.9, speed: 98 },
  { scale: 2.7, speed: 137 },
] as const;
const BORN = row[0];
/** Once the farthest house is this large, the next one appears at the horizon. */
const GROWN = row[1].scale;
/** One house of a new pair comes later, so that the sides don't mirror each other. */
const LATE_MS = 400;
const FRAME_MS = 16;

interface House {
  scale: number;
  speed: number;
  y: number;
  waitMs: number;
  readonly picture: Bitmap;
}

const edgeAt = (y: number) => 251.2 - (Math.abs(y - 6.6) * 17) / 19;

/** Two rows of houses that come from the horizon and leave past the lower corners, always the same eight. */
export class Houses {
  readonly left = new Display();
  readonly right = new Display();
  private readonly sides: House[][];
  private textures: readonly Texture[] = [];
  private turn = 0;

  constructor() {
    this.left.setXY(90, 430);
    this.right.setXY(655, 430);
    this.right.scaleX = -1;
    this.sides = [this.left, this.right].map((host) =>
      row.map((start) => {
        const picture = new Bitmap();
        host.addChild(picture);
        return { ...start, y: 0, waitMs: 0, picture };
      }),
    );
    this.place();
  }

  /** Shows the houses in the pictures of a country. */
  dress(textures: readonly Texture[]): void {
    this.textures = textures;
    for (const houses of this.sides) for (const { picture } of houses) picture.texture = this.next();
  }

  /** The pictures take turns: with three of them, no house stands beside or opposite the same one. */
  private next(): Texture | null {
    return this.textures[this.turn++ % this.textures.length] ?? null;
  }

  /** Houses grow the faster, the longer they have been on their way. */
  step(ms: number): void {
    for (const houses of this.sides) {
      for (const house of houses) {
        house.speed += (0.1 * ms) / FRAME_MS;
        const growth = 0.00005 * house.speed;
        house.scale += growth;
        house.y += 30 * growth;
        house.waitMs = Math.max(0, house.waitMs - ms);
      }
    }
    if ((this.sides[0]?.[0]?.scale ?? 0) >= GROWN) this.sendNext();
    this.place();
  }

  /** Sends the houses that have passed back to the horizon, one on each side. */
  private sendNext(): void {
    const late = Math.random() < 0.5 ? 0 : 1;
    for (const [side, houses] of this.sides.entries()) {
      const gone = houses.pop();
      if (!gone) continue;
      Object.assign(gone, BORN, { y: 0, waitMs: side === late ? LATE_MS : 0 });
      gone.picture.texture = this.next();
      gone.picture.parent?.setChildIndex(gone.picture, 0);
      houses.unshift(gone);
    }
  }

  /** Places the houses of a row so that they join each other. */
  private place(): void {
    for (const houses of this.sides) {
      let bottom = 0;
      for (const [i, { scale, y, waitMs, picture }] of houses.entries()) {
        const size = SIZE * scale;
        bottom = i ? bottom + FOOT_RISE * scale : y + size / 2;
        picture.setXY(edgeAt(bottom) - FOOT_X * scale, bottom - size);
        picture.width = picture.height = size;
        picture.visible = waitMs <= 0;
        // A new house fades in out of the haze.
        picture.alpha = (scale - 0.09) / 0.06;
      }
    }
  }
}
