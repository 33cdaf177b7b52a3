import { MovieClipBase } from "../core/clips/MovieClipBase";
import { PoolMgr } from "../core/collections/PoolMgr";
import { PathConfig } from "../core/text/PathConfig";
import { TileUtils } from "../engine/map/TileUtils";
import type { BuildData } from "../game/buildings/BuildData";
import { isBuiltBusiness } from "../game/buildings/catalogue";
import { EBuildType } from "../game/buildings/EBuildType";
import { getBuildTime } from "../game/buildings/ownBuildings";
import { ProductVo } from "../game/buildings/ProductVo";
import { Bitmap } from "../platform/display/Bitmap";
import type { Point, Rect } from "../platform/display/geometry";
import { Urgency } from "../platform/resources/LoadQueue";
import { after, type Delay } from "../platform/time/Timers";
import { stopTweens, tween } from "../platform/time/Tween";
import { Actor } from "./Actor";
import type { MapView } from "./MapView";
import { hurryPicture, showPicture } from "./mapPicture";

const GRASS = "BG_003";
/** Pictures of the ground have room for a shadow at the right and below. */
const [SHADE_X, SHADE_Y] = [1.25, 1.3];
/** The part of its picture that a building fills: this share of the width beside the middle, and all but the top. */
const HALF_WALL = 0.3;
const EMPTY_TOP = 0.15;
/** The picture of a field lies a little lower than its tiles. */
const FIELD_Y = 57;
/** How high a carried building hovers. */
const LIFT = 30;
const BOB_MS = 800;
/** Where the sparkle lies, from the building's position. Its height depends on the width of the footprint. */
const SPARKLE_X = -64;
const sparkleY: Readonly<Record<number, number>> = { 2: -84, 3: -104, 4: -124 };
const SPARKLE_SPREAD_MS = 500;
const SQUASHED = 0.9;
const SQUASH_MS = 200;
const FALL_MS = 120;
const LANDED = 0.94;
const LAND_MS = 90;
const PRESS_MS = 50;
const GLIDE_MS = 150;
/** Tints, so that shops of one kind don't all look alike. */
const TONES = [0xffffff, 0xffe2c0, 0xd4dcff, 0xe0f4d4, 0xffd2cc];
/** The picture of a scaffold: the width of the ground that it surrounds, and where that ground begins in it. */
const SCAFFOLD = { name: "scaffold", ground: 240, x: 8, y: 24 };

/** A building, a field, goods or a fixed part of the map, with the ground under it. */
export class Build extends Actor {
  declare owner: MapView | null;
  declare data: BuildData | null;
  /** The crop on a field. */
  plantId = -1;
  /** The building comes from the map file, not from the server. */
  isStaticBuild = false;
  private grass: Bitmap | null = null;
  private sparkle: MovieClipBase | null = null;
  private scaffold: Bitmap | null = null;
  private completion: Delay | null = null;
  /** The player carries the building. */
  isLifted = false;
  /** The point where the building is while it slides to its place. */
  private readonly glide: Point = { x: 0, y: 0 };

  constructor() {
    super();
    this._initBuildIcon_();
    this.on("added", this.showGround, this);
    this.on("added", this.hurryIcon, this);
    this.on("removed", this.hideGround, this);
  }

  override get isGoods(): boolean {
    return this.data instanceof ProductVo;
  }

  override get isBuilding(): boolean {
    return !this.isGoods;
  }

  /** Whether it is a building of the estate's owner: neither goods nor a fixed part of the map. */
  get isOwn(): boolean {
    return !this.isStaticBuild && !this.isGoods;
  }

  /** The building is under construction. */
  get building(): boolean {
    return !!this.data && getBuildTime(this.data) > 0;
  }

  /** The server has put the building there for good. */
  get isServerBuild(): boolean {
    return this.data?.buildType === 1;
  }

  // --- place ---

  /** Moves the building to a tile. The player sees it slide there. */
  standOn(tileX: number, tileY: number): void {
    const { glide, x, y } = this;
    const to = TileUtils.tileToPixel(tileX, tileY);
    stopTweens(glide);
    this.setXY(to.x, to.y);
    this.owner?.place(this);
    if (!this.onStage || (x === to.x && y === to.y)) return;
    const follow = () => {
      this.setXY(glide.x, glide.y);
      this.updateGrassPos();
      this.setBuffPos();
    };
    Object.assign(glide, { x, y });
    follow();
    tween(glide, { onStep: follow }).to(to, GLIDE_MS);
  }

  // --- looks ---

  /** Shows a record, with an animated body (`mid`) in place of the picture if it has one. The map places it. */
  setData(data: BuildData, mid: string | null = null): void {
    this.data = data;
    if (data.itemMode) this.setItemModeData(data.itemMode, true);
    if (!mid) this.showIcon(data.build_model);
    const tone = isBuiltBusiness(data.cbuildBasic) && TONES[data.objId % TONES.length];
    if (this.icon) this.icon.tint = tone || 0xffffff;
    this.showBody(mid);
    this.showWorks();
  }

  /** Puts a scaffold before the building until it is finished. */
  showWorks(): void {
    const seconds = this.data ? getBuildTime(this.data) : 0;
    this.completion?.cancel();
    // Looks again each second, since a longer timer would stand still while the phone is away.
    this.completion = seconds > 0 ? after(Math.min(seconds, 1) * 1000, this.showWorks, this) : null;
    if (seconds > 0) this.scaffold ??= this.addChild(newScaffold(this.tilesGroup.getBounds()));
    else if (this.scaffold) {
      this.scaffold.dispose();
      this.scaffold = null;
      this.land();
    }
  }

  /** Shows an animated body in place of the picture; null brings the picture back. */
  showBody(mid: string | null): void {
    if (mid === this.mid) return;
    this.mid = mid;
    if (this.icon) this.icon.visible = !mid;
    if (mid) this.loadMid(mid, 0, this.isField ? -FIELD_Y : 0);
    else this.removeAvatarParts();
  }

  showIcon(model: string): void {
    const { icon } = this;
    if (!icon || !model) return;
    this.iconUrl = model;
    // The whole town is made at once, so only buildings in sight hurry. Most that show first came along with it.
    showPicture(icon, model, () => this.fitIcon(), this.onStage ? Urgency.seen : Urgency.passing);
  }

  private hurryIcon(): void {
    if (this.icon) hurryPicture(this.icon);
  }

  private get isField(): boolean {
    return this.data?.cbuildBasic?.type === EBuildType.FARMLAND;
  }

  override fitIcon(): void {
    super.fitIcon();
    if (!this.isLifted || !this.icon) return;
    this.icon.y -= LIFT;
    this.fitTouchArea();
  }

  /** Lifts the building, or puts it down. While it is carried, its ground comes along, above whatever it passes. */
  isDropState(isLifted: boolean): void {
    this.isLifted = isLifted;
    if (this.icon) stopTweens(this.icon);
    this.fitIcon();
    if (isLifted) this.bob();
    if (isLifted && this.grass) this.addChildAt(this.grass, 0);
    else this.showGround();
    this.updateGrassPos();
  }

  private bob(): void {
    const { icon } = this;
    if (!icon) return;
    const { y } = icon;
    tween(icon, { loop: true })
      .to({ y: y - TileUtils.TileHH / 2 }, BOB_MS)
      .to({ y }, BOB_MS);
  }

  /** Whether the building's walls or roof are at a point of the stage. The corners of its picture are empty. */
  shows(stageX: number, stageY: number): boolean {
    const point = this.fromStage(stageX, stageY);
    const { x, y, width, height } = this.measure();
    const isBeside = Math.abs(point.x - x - width / 2) > width * HALF_WALL;
    return !isBeside && point.y > y + height * EMPTY_TOP && point.y < y + height;
  }

  // --- the ground under it, which lies in a layer of its own ---

  showGrass(name: string = GRASS): void {
    if (!this.grass) {
      this.grass = new Bitmap();
      this.grass.touchSelf = false;
      this.showGround();
    }
    showPicture(this.grass, name);
    this.updateGrassPos();
  }

  /** Changes the look of the ground; without a name, the usual one comes back. */
  markGround(name: string = GRASS): void {
    if (this.grass) showPicture(this.grass, name);
  }

  updateGrassPos(): void {
    const { grass } = this;
    if (!grass) return;
    const { x, y, width, height } = this.tilesGroup.getBounds();
    grass.width = width * SHADE_X;
    grass.height = height * SHADE_Y;
    if (this.isLifted) grass.setXY(x, y);
    else grass.setXY(this.x + x, this.y + y);
  }

  private showGround(): void {
    if (!this.owner || !this.onStage) return;
    if (this.grass && !this.isLifted) {
      this.updateGrassPos();
      this.owner.terrainLayer.addChild(this.grass);
    }
    if (this.sparkle) this.owner.effLayer2.addChild(this.sparkle);
  }

  private hideGround(): void {
    if (!this.isLifted) this.grass?.removeFromParent();
    this.sparkle?.removeFromParent();
  }

  // --- effects ---

  /** Whether the building sparkles, since others help it. Decorations never do. */
  get isShowBuffEff(): boolean {
    return !!this.sparkle;
  }
  set isShowBuffEff(isShown: boolean) {
    const shows = isShown && this.data?.cbuildBasic?.type !== EBuildType.DECORATE;
    if (!shows) this.cleanBuff();
    else if (!this.sparkle) this.addSparkle();
    else this.setBuffPos();
  }

  private addSparkle(): void {
    const sparkle = PoolMgr.create(MovieClipBase, "buildBuffEff");
    this.sparkle = sparkle;
    this.setBuffPos();
    if (this.onStage) this.owner?.effLayer2.addChild(sparkle);
    after(Math.random() * SPARKLE_SPREAD_MS, () => {
      if (this.sparkle === sparkle) sparkle.playMC(PathConfig.getEffectUrl("buildBuffEff"), -1);
    });
  }

  setBuffPos(): void {
    this.sparkle?.setXY(this.x + SPARKLE_X, this.y + (sparkleY[this.model.sideX] ?? -104));
  }

  cleanBuff(): void {
    if (this.sparkle) PoolMgr.recover(this.sparkle);
    this.sparkle = null;
  }

  /** Goods are squeezed for a moment when they are tapped. */
  clickEff(): void {
    if (this.isGoods) this.squash(SQUASHED, SQUASH_MS);
  }

  /** The building falls onto its place. */
  land(): void {
    const { icon } = this;
    if (!icon) return;
    stopTweens(icon);
    this.fitIcon();
    const { y } = icon;
    icon.y = y - LIFT;
    tween(icon)
      .to({ y }, FALL_MS, "quadIn")
      .call(() => this.squash(LANDED, LAND_MS));
  }

  /** Squeezes the picture for a moment. Its lower edge stays where it is. */
  private squash(scaleY: number, ms: number): void {
    const { icon } = this;
    if (!icon) return;
    stopTweens(icon);
    this.fitIcon();
    const { y, height } = icon;
    const onStep = () => {
      icon.y = y + height * (1 - icon.scaleY);
    };
    tween(icon, { onStep }).to({ scaleY }, ms, "backInOut").set({ scaleY: 1 }).set({ y });
  }

  btnClickEff(): void {
    this.scaleX = this.scaleY = 1;
    tween<Build>(this).to({ scaleX: 0.99, scaleY: 0.99 }, PRESS_MS, "backOut").set({ scaleX: 1, scaleY: 1 });
  }

  override dispose(): void {
    stopTweens(this.glide);
    this.completion?.cancel();
    this.cleanBuff();
    this.grass?.dispose();
    this.grass = null;
    super.dispose();
    this.data = null;
  }
}

function newScaffold({ x, y, width }: Rect): Bitmap {
  const scaffold = new Bitmap();
  const scale = width / SCAFFOLD.ground;
  scaffold.scaleX = scaffold.scaleY = scale;
  scaffold.setXY(x - SCAFFOLD.x * scale, y - SCAFFOLD.y * scale);
  scaffold.touchSelf = false;
  showPicture(scaffold, SCAFFOLD.name);
  return scaffold;
}
