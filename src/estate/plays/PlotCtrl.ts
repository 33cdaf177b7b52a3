import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import type { ItemDisplay } from "../../engine/map/ItemDisplay";
import { TileUtils } from "../../engine/map/TileUtils";
import type { StoryParams } from "../../game/story/StoryCtrl";
import type { Display } from "../../platform/display/Display";
import type { MainScene } from "../MainScene";
import { Cast } from "./Cast";
import { FogRing } from "./FogRing";
import { Lens } from "./Lens";
import { Newcomers } from "./Newcomers";
import { endOpening, playOpening } from "./opening";
import { Play } from "./Play";
import { TradeGuests } from "./TradeGuests";
import { playPrisoner, playRecruit } from "./walkers";

const TRADE_STORY = 2055;
const TRADE_LEVEL = 4;
/** How many people stroll about from the first day. Others come as the town grows. */
const RESIDENTS = 8;
/** `storyNode` of players who have met the guests. */
const KNOWN = 1;

const isUnseen = () => App.roleData.openingAni === -1;
const expectsGuests = () => App.roleData.storyNode !== KNOWN;

/** The scripted plays on the estate, and what starts them. */
export class PlotCtrl {
  static ins: PlotCtrl;

  private readonly opening = new Play();
  /** The fog of the opening, which only new players see. */
  private fog: FogRing | null = null;
  private readonly lens: Lens;
  private readonly cast: Cast;
  private readonly guests: TradeGuests;
  private readonly newcomers: Newcomers;
  private wasPlayed = false;
  /** The guests' story began before the town stood, so they still have to come. */
  private areGuestsDue = false;

  constructor(
    private readonly scene: MainScene,
    figures: Set<ItemDisplay>,
  ) {
    PlotCtrl.ins = this;
    this.lens = new Lens(scene);
    this.cast = new Cast(scene, figures);
    this.guests = new TradeGuests(scene, this.cast);
    this.newcomers = new Newcomers(scene, this.lens);
    NotificationMgr.listen({ OPEN_STORY: this.onStory, UPRECRUIT: this.onRecruit }, this);
  }

  get isPlotPlaying(): boolean {
    return this.opening.isRunning;
  }

  /** Hides the town behind fog until a new player sees the opening. */
  hideTown(): void {
    if (!isUnseen() || this.wasPlayed) return;
    this.fog ??= new FogRing();
    this.fog.showClosed();
  }

  /** Called when the town stands as the server has it. Starts the plays that are due. */
  onTown(): void {
    if (isUnseen()) void this.runOpening();
    else this.fillStreets();
    if (!expectsGuests()) return;
    if (this.areGuestsDue) this.playTradeTaskPlot();
    else if (App.roleData.lvl >= TRADE_LEVEL) this.playTradeTaskPlot(1);
    this.areGuestsDue = false;
  }

  private async runOpening(): Promise<void> {
    const { opening, scene, cast, fog, lens } = this;
    if (opening.isRunning) return;
    scene.touchSelf = scene.touchChildren = false;
    try {
      // The opening plays once. If the server still calls it unseen, the connection broke before the server was told.
      if (fog && !this.wasPlayed) await opening.run(() => playOpening(opening, { scene, cast, fog, lens }));
    } finally {
      // The game begins even if something in the opening went wrong.
      this.wasPlayed = true;
      scene.touchSelf = scene.touchChildren = true;
      scene.buildings.restoreCastle();
      this.fillStreets();
      this.newcomers.greet();
      endOpening();
    }
  }

  private fillStreets(): void {
    this.scene.strollers.start(RESIDENTS);
    this.newcomers.expect();
  }

  private onStory([groupId]: StoryParams): void {
    if (groupId !== TRADE_STORY || !expectsGuests()) return;
    if (this.scene.isBuilt) this.playTradeTaskPlot();
    else this.areGuestsDue = true;
  }

  /** Lets the guests walk in. With any mode but 0, they stand there already. */
  playTradeTaskPlot(mode = 0): void {
    if (mode) this.guests.stand();
    else this.guests.walkIn();
  }

  /** Lets a new worker come to the building at which the player looks. */
  private onRecruit(): void {
    const { on: building } = this.scene.light;
    if (!building) return;
    const { x, y, model } = building;
    const { sideX, sideY } = model;
    const { TileWH, TileHH, TileHeight } = TileUtils;
    this.playRecruitPlotChar(
      x + sideX * TileWH,
      y + TileHeight,
      x + ((sideX - sideY) * TileWH) / 2,
      y + ((4 - sideX - sideY) * TileHH) / 2,
    );
  }

  playRecruitPlotChar(x0: number, y0: number, x1: number, y1: number): void {
    void playRecruit(this.scene, { x: x0, y: y0 }, { x: x1, y: y1 });
  }

  /** Lets a prisoner walk into the prison's factory. */
  playPlotChar(container: Display, x0: number, y0: number, x1: number, y1: number, avatar?: string): void {
    void playPrisoner(container, { x: x0, y: y0 }, { x: x1, y: y1 }, avatar);
  }
}
