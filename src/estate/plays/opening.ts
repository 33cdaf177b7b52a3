import { App } from "../../core/App";
import { CVRLogType } from "../../core/CVRLogType";
import { TweenUtils } from "../../core/effects/TweenUtils";
import { Log } from "../../core/Log";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { AptConst } from "../../engine/avatar/AptConst";
import { Effect } from "../../engine/avatar/Effect";
import { onceLifted } from "../../game/main/curtain";
import { StoryUtils } from "../../game/story/StoryUtils";
import { shell } from "../../platform/page/Shell";
import { storage } from "../../platform/page/storage";
import { figureOf } from "../../ui/figures/looks";
import type { Actor } from "../Actor";
import type { MainScene } from "../MainScene";
import type { Cast } from "./Cast";
import type { FogRing } from "./FogRing";
import { FAR, type Lens, NEAR } from "./Lens";
import type { Play } from "./Play";

export interface Props {
  readonly scene: MainScene;
  readonly cast: Cast;
  readonly fog: FogRing;
  readonly lens: Lens;
}

const SPEED = 80;
/** Tiles: where heir and steward come from, and the street before the house. */
const [RIVER_X, RIVER_Y] = [37, 128];
const [STREET_X, STREET_Y] = [-6, 103];
const [TO_CASTLE, DOWN, UP_RIGHT] = [6, 4, 1];
/** The door of the house, in pixels of the map. */
const DOOR = { x: 4227, y: 2868 };
/** How far the castle's middle and its roof are above its front tile. */
const [MIDDLE, ROOF] = [110, 250];
/** The play goes on after this time at the latest, since something else may take the effect away. */
const LONGEST_MS = 6000;
/** From the corner of the castle's button to its middle. */
const BUTTON = 60;
const SEEN = 1;

/** The heir comes home after years, looks at what has become of the house, and opens it again. */
export async function playOpening(play: Play, props: Props): Promise<void> {
  const { scene, cast, fog, lens } = props;
  Log.CVRLog(CVRLogType.TYPE_9);
  const heir = cast.enter({
    look: figureOf(),
    tileX: RIVER_X,
    tileY: RIVER_Y,
    dir: DOWN,
    speed: SPEED,
  });
  const steward = cast.enter({
    look: "xnp002",
    tileX: RIVER_X + 1,
    tileY: RIVER_Y,
    dir: UP_RIGHT,
    speed: SPEED,
  });
  const both = [heir, steward];
  const walkHome = () => both.forEach((one, i) => void cast.walk(one, STREET_X + i, STREET_Y));
  try {
    scene.sceneMoveTo(steward.x, steward.y);
    await play.until((done) => {
      onceLifted(done);
      return () => {};
    });
    fog.open();
    await play.wait(1000);
    lens.zoomTo(NEAR, steward);
    await play.wait(2000);
    await told(play, 2011, "gameStart1");

    walkHome();
    await play.wait(1000);
    lens.zoomTo(FAR, steward);
    await play.wait(800);
    fog.close();
    await play.wait(3200);

    both.forEach((one, i) => void one.setTileXY(STREET_X, STREET_Y + 4 + i));
    scene.sceneMoveTo(heir.x, heir.y, true);
    walkHome();
    fog.open();
    await play.wait(2000);
    lens.zoomTo(NEAR, steward);
    await firstArrives(play, both);
    for (const one of both) {
      one.stopMove();
      one.dir = TO_CASTLE;
    }
    await play.wait(1000);
    await told(play, 2012, "gameStart2");

    await rebuildCastle(play, scene);
    await lightFlies(play, scene);
    if (scene.chengbao) lens.zoomTo(FAR, scene.chengbao);
    for (const one of both) one.moveTo(DOOR.x, DOOR.y);
    await firstArrives(play, both);
  } finally {
    for (const one of both) cast.leave(one);
    fog.hide();
  }
}

const told = (play: Play, groupId: number, tag: string) =>
  play.until((done) => {
    const listener = {};
    const onOver = ([, endedTag]: readonly unknown[]) => {
      if (endedTag !== tag) return;
      stop();
      done();
    };
    const stop = () => NotificationMgr.removeNotification("STORY_PLAYOVER", onOver, listener);
    NotificationMgr.addNotification("STORY_PLAYOVER", onOver, listener);
    StoryUtils.openStory(groupId, tag);
    return stop;
  });

/** Waits until the first of several people arrives. Somebody who doesn't walk counts as arrived. */
const firstArrives = (play: Play, people: readonly Actor[]) =>
  play.until((done) => {
    const stop = () => {
      for (const one of people) one.onMoveEnd = null;
    };
    const onArrival = () => {
      stop();
      done();
    };
    if (people.some(({ isMoving }) => !isMoving)) done();
    else for (const one of people) one.onMoveEnd = onArrival;
    return stop;
  });

async function rebuildCastle(play: Play, scene: MainScene): Promise<void> {
  const { chengbao: castle } = scene;
  if (!castle) return;
  scene.sceneMoveTo(castle.x, castle.y, true);
  const effect = play.until((done) => {
    castle.setEffectEndCallBack((_, name) => name.endsWith("Dl001") && done(), castle);
    castle.loadEffect("Dl001", AptConst.layer_body_top, { offsetY: MIDDLE });
    return () => castle.removeAllEffect();
  });
  await Promise.race([effect, play.wait(LONGEST_MS)]);
  scene.buildings.restoreCastle();
}

/** A light flies from the castle's roof to where its button will be. */
async function lightFlies(play: Play, scene: MainScene): Promise<void> {
  const { chengbao: castle } = scene;
  if (!castle) return;
  const from = castle.toStage(0, -ROOF);
  const button = App.mainView.parts.MainBuildIcon.parts.btn_chengbao.toStage();
  const to = { x: button.x + BUTTON, y: button.y + BUTTON };
  const bend = { x: 0.3 * from.x + 0.7 * to.x, y: 0.3 * from.y + 0.7 * to.y };
  const light = App.LayerMgr.topLayer.addChild(new Effect());
  light.loadEffect("ui001");
  await play.until((done) => {
    TweenUtils.BezierCurveTW(light, [from, bend, to], { onDone: done });
    return () => {};
  });
  light.dispose();
  NotificationMgr.sendNotification("Build_PlayChengBao_Eff");
}

/** Tells the server that the player has seen the opening, and the operator how far the player has come. */
export function endOpening(): void {
  if (App.roleData.openingAni === SEEN) return;
  Log.CVRLog(CVRLogType.TYPE_10);
  if (App.isCVRSend) {
    storage.set("isCVRSend", "true");
    shell.call("CVRLogFlag", "");
  }
  App.GuideMgr.completeOpeningAni();
}
