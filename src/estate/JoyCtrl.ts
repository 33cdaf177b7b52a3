import { App } from "../core/App";
import { PoolMgr } from "../core/collections/PoolMgr";
import { SoundConst } from "../core/sound/SoundConst";
import { ActConst } from "../engine/avatar/ActConst";
import { AptConst } from "../engine/avatar/AptConst";
import { TileUtils } from "../engine/map/TileUtils";
import { getGuildModel } from "../game/buildings/ownBuildings";
import type { proto } from "../net/proto";
import { after, type Delay, timers } from "../platform/time/Timers";
import { Actor } from "./Actor";
import { freePlacesAround } from "./freePlace";
import type { MapView } from "./MapView";

interface Joy {
  readonly id: string;
  readonly scene: MapView;
  readonly actor: Actor;
  /** How much longer than REST_MS this troublemaker rests before each hop. */
  readonly restMs: number;
  movedAt: number;
  next: Delay | null;
  isCaught: boolean;
}

const LOOK = "DS001";
const MODEL = "I_001";
/** Troublemakers are drawn larger than others, so that players notice them. */
const SIZE = 1.7;
const COME_MS = 1100;
const REST_MS = 5000;
const RUN_MS = 600;
const CATCH_MS = 300;
const LOOK_UP_MS = 200;
const REACH = 10;
/** Which share of the free places, the nearest first, a troublemaker chooses from: when it comes, and when it hops. */
const [FIRST, HOP] = [0.4, 0.7];
/** How many troublemakers show at once at most: on the player's own estate, and on a visit. */
const [OWN, VISITED] = [5, 8];
/** The area in which a finger catches a troublemaker, in pixels around its feet. */
const [WIDE, HIGH, LOW] = [44, 76, 26];

/** Troublemakers, who hop about where the player looks until somebody catches them. */
export class JoyCtrl {
  private static only: JoyCtrl | undefined;
  private readonly joyQueue = new Map<string, Joy>();

  static get ins(): JoyCtrl {
    JoyCtrl.only ??= new JoyCtrl();
    return JoyCtrl.only;
  }

  private constructor() {
    timers.start(LOOK_UP_MS, -1, this.loop, this);
  }

  /** Brings troublemakers one after the other, as long as the player stays and their event still exists. */
  gather(scene: MapView, events: () => readonly proto.MapEventObjPB[] | undefined): void {
    events()?.forEach(({ id }, i) => {
      after(i * COME_MS, () => {
        if (events()?.some((event) => event.id === id)) this.createJoy(String(id), scene);
      });
    });
  }

  createJoy(id: string, scene: MapView | null): void {
    if (!scene?.onStage) return;
    const joy = this.joyQueue.get(id) ?? this.call(id, scene);
    if (!joy.isCaught) this.settle(joy, FIRST);
  }

  private call(id: string, scene: MapView): Joy {
    const actor = Actor.getNew();
    actor.itemId = `joy_${id}`;
    actor.scaleX = actor.scaleY = SIZE;
    const model = scene.estate.getModeData(MODEL);
    if (model) actor.setItemModeData(model, true);
    actor.loadEffect(LOOK, AptConst.layer_body_top, { key: LOOK, offsetX: -1, offsetY: -1 });
    const restMs = Math.floor(Math.random() * 1000);
    const joy = { id, scene, actor, restMs, movedAt: 0, next: null, isCaught: false };
    this.joyQueue.set(id, joy);
    App.SoundMgr.playEffect("daodan1");
    return joy;
  }

  removeJoy(id: string): void {
    const joy = this.joyQueue.get(id);
    if (!joy) return;
    App.SoundMgr.playEffect(SoundConst.BTN_LEVEL_UP);
    this.drop(joy);
  }

  private drop({ id, scene, actor, next }: Joy): void {
    next?.cancel();
    this.joyQueue.delete(id);
    scene.estate.del(actor);
    actor.visible = true;
    actor.scaleX = actor.scaleY = 1;
    PoolMgr.recover(actor);
    scene.sortBuild();
  }

  /** Removes the troublemakers of an estate that the player has left. */
  leave(scene: MapView): void {
    for (const joy of [...this.joyQueue.values()]) if (joy.scene === scene) this.drop(joy);
  }

  /** Catches the troublemaker under a finger, and tells whether there was one. */
  catchAt(scene: MapView, stageX: number, stageY: number): boolean {
    const joy = [...this.joyQueue.values()].find(({ actor, ...one }) => {
      if (one.scene !== scene || !actor.visible) return false;
      const { x, y } = actor.toStage(0, 0);
      return Math.abs(stageX - x) < WIDE && stageY > y - HIGH && stageY < y + LOW;
    });
    if (!joy) return false;
    // A second tap is still meant for the troublemaker, not for the building behind.
    if (joy.isCaught) return true;
    joy.isCaught = true;
    joy.next?.cancel();
    joy.actor.loadEffect("KJ005");
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    after(CATCH_MS, () => {
      getGuildModel().doCSRemoveMole(joy.id);
      this.removeJoy(joy.id);
    });
    return true;
  }

  // --- hopping about ---

  private loop(): void {
    const { now } = App.stage;
    const seen = new Map<MapView, number>();
    for (const joy of this.joyQueue.values()) {
      const { scene, actor } = joy;
      if (!scene.isSeen) continue;
      const before = seen.get(scene) ?? 0;
      seen.set(scene, before + 1);
      actor.visible = before < (scene === App.LayerMgr.mainScene ? OWN : VISITED);
      if (!joy.isCaught && now - joy.movedAt > REST_MS + joy.restMs) this.hop(joy);
    }
  }

  private hop(joy: Joy): void {
    joy.movedAt = App.stage.now;
    this.act(joy, ActConst.Run, () => {
      if (joy.actor.isSeen) App.SoundMgr.playEffect("daodan2");
      this.settle(joy, HOP);
    });
  }

  /** Puts a troublemaker near the middle of what the player sees. */
  private settle(joy: Joy, share: number): void {
    const { actor, scene } = joy;
    const { estate } = scene;
    actor.freeTiles();
    const middle = scene.fromStage(App.stage.width / 2, App.stage.height / 2);
    const at = TileUtils.pixeToTile(middle.x, middle.y);
    const places = freePlacesAround(estate, actor, at, REACH).filter(({ x, y }) => !scene.isWanted(x, y));
    const place = places[Math.floor(Math.random() * Math.ceil(places.length * share))] ?? at;
    actor.setTileXY(place.x, place.y);
    estate.place(actor);
    scene.sortBuild();
    joy.movedAt = App.stage.now;
    this.act(joy, ActConst.Walk, () => this.act(joy, ActConst.Stand));
  }

  private act(joy: Joy, name: string, then?: () => void): void {
    const effect = joy.actor.takeAvatarActData(LOOK);
    if (effect) Object.assign(effect, { currAct: name, currFrame: 0 });
    joy.next?.cancel();
    joy.next = then ? after(RUN_MS, then) : null;
  }
}
