import type { Screens } from "../../../build/types/screens";
import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import type { Component } from "../../platform/kit/Component";
import type { Loader } from "../../platform/kit/Loader";
import { stopTweens, tween } from "../../platform/time/Tween";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { Birds } from "../main/Birds";
import { Passers, type Walk } from "../main/Passers";
import { MissionState, type Order, OrderState } from "./OrderModel";

type Harbour = Screens["Order/Harbour"];

const TRADER = "GYZY_QY_npc1";
const SWELL_MS = 2600;
const SWELL = 5;
const VOYAGE_MS = 1200;
/** The heights of the table and the lintel, and the room between them for which the ship was drawn. */
const [TABLE, LINTEL, ROOM] = [546, 104, 720];
const [LEAST, MOST] = [0.5, 1.16];
/** The smallest scale of the trader and the scenery, which shrink less than the ship. */
const SMALLEST = 0.7;

/** People who walk on the quay, in pixels from its edge. */
const people: readonly Walk[] = [
  {
    look: "porter",
    way: [
      [70, 64],
      [232, 70],
    ],
    size: 1.3,
  },
  { look: "elder", way: [[34, 100]], size: 1.3 },
  {
    look: "maid",
    way: [
      [470, 60],
      [420, 66],
    ],
    size: 1.3,
  },
];

/** What moves at the harbour: the ship, the trader, people and birds. */
export class HarbourLife {
  private readonly birds: Birds;
  private readonly passers = new Passers();
  private readonly trader: PersonFigure;
  /** The ship at the quay: null for none, undefined before the first look at a berth. */
  private moored: number | null | undefined;

  constructor(private readonly harbour: Harbour) {
    this.birds = new Birds(harbour.comp_birds);
    this.trader = new PersonFigure(harbour.loader_model, "fit");
  }

  start(): void {
    const { comp_people, comp_ship } = this.harbour;
    const { loader_ship } = comp_ship.parts;
    this.moored = undefined;
    this.trader.show({ model: TRADER });
    this.passers.start(comp_people, people);
    this.birds.start();
    loader_ship.y = 0;
    tween<Loader>(loader_ship, { loop: true })
      .to({ y: SWELL }, SWELL_MS, "sineInOut")
      .to({ y: 0 }, SWELL_MS, "sineInOut");
  }

  /** Scales ship, trader and scenery to the room between table and lintel. */
  fit(): void {
    const { comp_ship, loader_model, loader_scene } = this.harbour;
    const room = (App.stage.height - TABLE - LINTEL) / ROOM;
    comp_ship.scaleX = comp_ship.scaleY = Math.max(LEAST, Math.min(room, MOST));
    loader_scene.scaleY = loader_model.scaleX = loader_model.scaleY = Math.max(SMALLEST, Math.min(room, 1));
  }

  stop(): void {
    this.passers.stop();
    this.birds.stop();
    stopTweens(this.harbour.comp_ship);
    stopTweens(this.harbour.comp_ship.parts.loader_ship);
  }

  /** Shows the ship of a berth at the quay unless it is at sea, and the goods that are ready for it. */
  show(shipId: number, order: Order | undefined): void {
    const isHere = !!order && order.state !== OrderState.sailing;
    this.moor(isHere ? shipId : null);
    const isWaiting = order?.state === OrderState.collecting;
    const ready = isWaiting
      ? order.orderMissionList.filter(({ state }) => state === MissionState.fulfilled)
      : [];
    const { loader_goods0, loader_goods1, loader_goods2 } = this.harbour;
    for (const [i, loader] of [loader_goods0, loader_goods1, loader_goods2].entries()) {
      const mission = ready[i];
      loader.url = mission ? EuiUtils.getItemUrl(mission.reqItem) : "";
    }
  }

  /** Lets a ship leave to the left, or come in from there. The first one is just there when the harbour opens. */
  private moor(shipId: number | null): void {
    const { comp_ship } = this.harbour;
    const { moored } = this;
    if (shipId === moored) return;
    this.moored = shipId;
    stopTweens(comp_ship);
    const away = -comp_ship.width - 100;
    const x = shipId === null ? away : 0;
    if (moored === undefined) comp_ship.x = x;
    else {
      if (shipId !== null) comp_ship.x = away;
      tween<Component>(comp_ship).to({ x }, VOYAGE_MS, shipId === null ? "quadIn" : "quadOut");
    }
  }
}
