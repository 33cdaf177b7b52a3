import { PoolMgr } from "../../core/collections/PoolMgr";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { ActConst } from "../../engine/avatar/ActConst";
import type { Display } from "../../platform/display/Display";
import type { Point } from "../../platform/display/geometry";
import { Actor } from "../Actor";
import type { MapView } from "../MapView";
import { Play } from "./Play";

const RECRUIT = "xfm004";
const FADE_MS = 500;

/** Lets somebody drop onto a layer from above and act there. When the layer leaves the stage, he is gone as well. */
async function dropIn(
  look: string,
  layer: Display,
  at: Point,
  heightAndMs: readonly [height: number, ms: number],
  act: (play: Play, walker: Actor) => Promise<void>,
): Promise<void> {
  const [height, ms] = heightAndMs;
  const play = new Play();
  const walker = layer.addChild(Actor.getNew());
  const cancel = () => play.cancel();
  layer.on("removed", cancel);
  await play.run(async () => {
    try {
      walker.loadMid(look);
      walker.setXY(at.x, at.y - height);
      await play.move<Actor>(walker, { y: at.y }, ms);
      await act(play, walker);
    } finally {
      layer.off("removed", cancel);
      PoolMgr.recover(walker);
    }
  });
}

/** A new worker lands before a building and goes in. */
export const playRecruit = (map: MapView, at: Point, door: Point): Promise<void> =>
  dropIn(RECRUIT, map.topLayer, at, [320, 300], async (play, worker) => {
    worker.speed = 150;
    worker.moveTo(door.x, door.y);
    await play.wait(500);
    await play.move<Actor>(worker, { alpha: 0 }, FADE_MS);
  });

/** A prisoner lands in the factory's yard and goes to work. */
export const playPrisoner = (yard: Display, at: Point, door: Point, look = RECRUIT): Promise<void> =>
  dropIn(look, yard, at, [420, 400], async (play, prisoner) => {
    prisoner.faceTo(door.x, door.y);
    prisoner.play(ActConst.Walk);
    await play.move<Actor>(prisoner, door, 1000);
    prisoner.play(ActConst.Stand);
    await play.wait(500);
    await play.move<Actor>(prisoner, { alpha: 0 }, FADE_MS);
    NotificationMgr.sendNotification("PRISON_EFF");
  });
