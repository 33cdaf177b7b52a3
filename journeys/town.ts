// Where things are on the map of the estate.
import type { MainScene } from "../src/estate/MainScene";
import type { Point } from "../src/platform/display/geometry";
import type { Component } from "../src/platform/kit/Component";
import type { Root } from "../src/platform/kit/Root";
import type { Client } from "./Client";

/** Opens the tab of the estate and waits until the buildings stand. */
export async function goToTown(client: Client): Promise<void> {
  await client.tap("MainDownIconView", "btn_build");
  await client.page.waitForFunction(() => App.LayerMgr.mainScene?.chengbao?.isSeen);
}

/** Brings a building into the middle and tells where its front tile is, once a finger could press it. */
export async function goToBuilding(client: Client, kind: number): Promise<Point> {
  const place = await client.page.waitForFunction((id) => {
    const scene = App.LayerMgr.mainScene as MainScene;
    if ((App.LayerMgr.topLayer.parent as Root).isDeaf(scene)) return null;
    const building = scene.findBuildById(id);
    if (!building) throw new Error(`there is no building ${id}`);
    scene.sceneMoveTo(building.x, building.y);
    return building.toStage(0, 20);
  }, kind);
  return (await place.jsonValue()) as Point;
}

/** The middle of a button that floats over the map, once that rests. */
export const inMapBar = (client: Client, button: string): Promise<[number, number]> =>
  client.atRest(() => findInBar(client, button));

async function findInBar(client: Client, button: string): Promise<[number, number]> {
  const found = await client.page.waitForFunction((name) => {
    const bars = App.LayerMgr.mainScene?.uiLayer.children as readonly Component<Record<string, Component>>[];
    const part = bars.find(({ parts }) => parts[name])?.parts[name];
    if (!part?.isSeen) return null;
    const { x, y, width, height } = part.rectToStage();
    return [x + width / 2, y + height / 2];
  }, button);
  return (await found.jsonValue()) as [number, number];
}
