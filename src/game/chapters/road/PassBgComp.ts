import type { Texture } from "pixi.js";
import { App } from "../../../core/App";
import { NotificationMgr } from "../../../core/notice/NotificationMgr";
import { Bitmap } from "../../../platform/display/Bitmap";
import { Display } from "../../../platform/display/Display";
import { Ground } from "../../../platform/display/Ground";
import { fillBlank } from "../../../platform/resources/PictureSource";
import { resources } from "../../../platform/resources/Resources";
import { frames, type Stepper } from "../../../platform/time/Frames";
import { Houses } from "./Houses";
import { lights } from "./lights";
import { CLOUDS, picturesOf } from "./pictures";

const [WALK, RUN] = [0.08, 0.32];
const FAST = 10;
const FRAME_MS = 1000 / 60;
const clouds = [
  { y: 96, speed: 6 },
  { y: 168, speed: 7.2 },
  { y: 214, speed: 8.4 },
  { y: 130, speed: 9.6 },
];
/** The ground beside the road shows from the end of the far picture to where the road is as wide as the screen. */
const [BESIDE_FROM, BESIDE_TO] = [590, 770];
const CLOUD_SCALE = 2 / 3;
/** Clouds that leave past the right edge come in again from the left. */
const [CLOUDS_FROM, CLOUDS_APART, CLOUDS_WAY] = [-300, 260, 1150];

/**
 * A street that runs into light, with houses on both sides:
 *
 *     this.road = new PassBgComp(holder, cityType);
 *     this.road.moveMin(); // moveMax(), stopMove()
 *
 * It is kept as long as its screen. `dispose` only pauses it, `addEvent` lets it go on.
 */
export class PassBgComp implements Stepper {
  private readonly fill = new Bitmap();
  private readonly back = new Bitmap();
  private readonly sky = clouds.map(() => new Bitmap());
  private readonly ground = new Ground();
  private readonly houses = new Houses();
  private readonly glow = new Bitmap();
  /** The city whose pictures were asked for last. */
  private wanted = 0;
  private pace = 0;
  private isFast = false;
  private time = 0;

  constructor(
    private readonly host: Display,
    private cityType = 1,
  ) {
    const { fill, back, sky, ground, houses, glow } = this;
    const scene = new Display();
    scene.touchChildren = false;
    for (const part of [fill, back, ...sky, ground, houses.left, houses.right, glow]) scene.addChild(part);
    host.addChildAt(scene, 0);
    fill.setXY(0, BESIDE_FROM);
    fill.width = 750;
    fill.height = BESIDE_TO - BESIDE_FROM;
    back.setXY(0, -100);
    back.width = 750;
    back.height = 700;
    glow.setXY(75, 265);
    glow.width = 600;
    glow.height = 260;
    for (const cloud of sky) cloud.scaleX = cloud.scaleY = CLOUD_SCALE;
    this.driftClouds();
  }

  /** The road reaches down to the foot of the screen. */
  fit(): void {
    this.ground.reach(App.stage.height);
  }

  addEvent(): void {
    this.fit();
    frames.add(this);
    NotificationMgr.addNotification("PassBgRoadChanged", this.onRoad, this);
    this.changedCityType(this.cityType, this.wanted === 0);
  }

  dispose(): void {
    frames.remove(this);
    NotificationMgr.removeNotification("PassBgRoadChanged", this.onRoad, this);
  }

  // --- motion ---

  stopMove(): void {
    this.pace = 0;
  }
  moveMin(): void {
    this.pace = WALK;
    this.isFast = false;
  }
  moveMax(): void {
    this.pace = RUN;
    this.isFast = true;
  }

  step(ms: number): void {
    if (!this.host.isSeen) return;
    this.time += ms;
    this.driftClouds();
    if (!this.pace) return;
    this.ground.travelled += (this.pace * ms) / FRAME_MS;
    this.houses.step(this.isFast ? ms * FAST : ms);
  }

  private driftClouds(): void {
    for (const [i, { y, speed }] of clouds.entries()) {
      const way = i * CLOUDS_APART + (this.time / 1000) * speed;
      this.sky[i]?.setXY((way % CLOUDS_WAY) + CLOUDS_FROM, y);
    }
  }

  // --- cities ---

  private onRoad([cityType, isForced]: readonly [cityType: number, isForced?: boolean]): void {
    this.changedCityType(cityType, isForced);
  }

  changedCityType(cityType: number, isForced = false): void {
    if (!isForced && cityType === this.cityType && this.wanted) return;
    this.cityType = this.wanted = cityType;
    void this.load(cityType);
  }

  /** Waits for all pictures, so that no house stands in another country. Only the last country asked for shows. */
  private async load(city: number): Promise<void> {
    const light = lights[city - 1] ?? lights[0];
    if (!light) return;
    const isWanted = () => this.wanted === city;
    const get = (file: string) => resources.loadWhile(isWanted, file, "image");
    const loaded = await Promise.all(picturesOf(city).map(get)).catch(() => null);
    if (!loaded || !isWanted()) return;
    const [fill, back, road, glow, ...rest] = loaded as [Texture, Texture, Texture, Texture, ...Texture[]];
    // Pictures that were dropped while the player was elsewhere show the haze's colour until they are loaded again.
    for (const picture of [fill, back, road]) fillBlank(picture, light.haze);
    this.fill.texture = fill;
    this.back.texture = back;
    this.glow.texture = glow;
    this.ground.show(road, light.haze);
    for (const [i, cloud] of this.sky.entries()) cloud.texture = rest[i] ?? null;
    this.houses.dress(rest.slice(CLOUDS));
    this.houses.left.tint = light.shade;
    this.houses.right.tint = light.sun;
  }
}
