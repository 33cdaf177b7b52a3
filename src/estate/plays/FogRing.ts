import { App } from "../../core/App";
import { LayerMgr } from "../../core/view/LayerMgr";
import { Bitmap } from "../../platform/display/Bitmap";
import { Display } from "../../platform/display/Display";
import { stopTweens, tween } from "../../platform/time/Tween";
import { showPicture } from "../mapPicture";

/** The radius of the inner ring when everything is hidden, and when everything is seen. */
const [CLOSED, OPEN] = [200, 1205];
const PIXELS_A_SECOND = 300;
/** How much larger the radius of the outer ring is. */
const BEYOND = 200;
const CLOUDS = 10;
const [WIDTH, HEIGHT, SIZE] = [80, 60, 9];
/** How opaque each ring is when it is closed, and what it loses for each pixel on its way. */
const rings = [
  { beyond: 0, alpha: 0.9, fading: 0.0004 },
  { beyond: BEYOND, alpha: 0.92, fading: 0.0002 },
];
/** The height of the screen that the closed rings cover. */
const COVERED = 1334;

interface Cloud {
  readonly picture: Bitmap;
  readonly angle: number;
  readonly ring: (typeof rings)[number];
}

/** Two rings of clouds around what the player looks at, which open and close. */
export class FogRing extends Display {
  private readonly clouds: readonly Cloud[];
  private inner = CLOSED;

  constructor() {
    super();
    this.touchSelf = this.touchChildren = false;
    this.clouds = rings.flatMap((ring) =>
      Array.from({ length: CLOUDS }, (_, i) => {
        const picture = this.addChild(new Bitmap());
        picture.scaleX = picture.scaleY = SIZE;
        showPicture(picture, "fog");
        return { picture, ring, angle: (i / CLOUDS) * 2 * Math.PI };
      }),
    );
    App.stage.on("resize", this.place, this);
  }

  get radius(): number {
    return this.inner;
  }
  set radius(value: number) {
    this.inner = value;
    for (const { picture, ring, angle } of this.clouds) {
      const radius = value + ring.beyond;
      picture.setXY(
        Math.cos(angle) * radius - (WIDTH * SIZE) / 2,
        -Math.sin(angle) * radius - (HEIGHT * SIZE) / 2,
      );
      picture.alpha = ring.alpha - (value - CLOSED) * ring.fading;
    }
  }

  /** Centres the rings on the screen. On a high screen they are larger. */
  private place(): void {
    const { width, height } = App.stage;
    this.setXY(width / 2, height / 2);
    this.scaleX = this.scaleY = Math.max(1, height / COVERED);
  }

  showClosed(): void {
    this.place();
    this.radius = CLOSED;
    App.LayerMgr.addTo(LayerMgr.LAYER_SCENE, this);
  }

  open(): void {
    this.moveTo(OPEN).call(this.removeFromParent, this);
  }

  /** Closes the rings from wherever they are. */
  close(): void {
    App.LayerMgr.addTo(LayerMgr.LAYER_SCENE, this);
    this.moveTo(CLOSED);
  }

  hide(): void {
    stopTweens(this);
    this.removeFromParent();
  }

  private moveTo(radius: number) {
    stopTweens(this);
    const ms = (Math.abs(radius - this.inner) / PIXELS_A_SECOND) * 1000;
    return tween<FogRing>(this).to({ radius }, ms);
  }
}
