// Does only what the game shows: taps where a finger points, and reads what covers the screen.
import type { MovieClipBase } from "../src/core/clips/MovieClipBase";
import type { BaseView } from "../src/core/view/BaseView";
import type { Display } from "../src/platform/display/Display";
import type { Point } from "../src/platform/display/geometry";
import type { Client } from "./Client";

export interface Hint {
  /** What gives the hint: the view that covers the screen, or the step of the guide. */
  why: string;
  from: Point;
  /** Where `from` is to be dragged. */
  to?: Point;
}

/** Some players press for so long that the guide nearly goes on, and a building is lifted. */
const REST_MS = 700;
const HASTY_MS = 100;

/** What the game shows to be done next; null while it shows nothing. */
export const nextHint = (client: Client): Promise<Hint | null> =>
  client.page.evaluate(() => {
    const { viewTopLayer, topLayer, guideLayer } = App.LayerMgr;
    const { width, height } = App.stage;
    if (App.ViewMgr.isShow("StoryMainView"))
      return { why: "StoryMainView", from: { x: width / 2, y: height / 3 } };
    const isPopup = (child: Display): child is BaseView =>
      "clsName" in child &&
      child.isSeen &&
      ((child as BaseView).outTouchAndClose || (child as BaseView).clickClose);
    const popup = [...viewTopLayer.children, ...topLayer.children].findLast(isPopup);
    const pointed = App.guideView?.isShowing && App.guideView.visible ? App.guideView : null;
    // A popup into which the guide leads is used, any other one is read and closed.
    if (popup && App.GuideMgr.currStepCfg?.viewName !== popup.clsName) {
      // Some popups close by a tap beside them, others by one on them.
      const y = popup.outTouchAndClose ? height - 12 : height / 2;
      return { why: popup.clsName, from: { x: width / 2, y } };
    }
    const way = pointed?.way;
    if (pointed && way) return { why: `step ${pointed.stepCfg.id}`, from: way[0], to: way[1] };
    const isFinger = (display: Display) => {
      const { url = "", visible } = display as unknown as { url?: string; visible: boolean };
      return visible && /\/(finger|guide|halo|GQ_zdzy)$/.test(url);
    };
    const find = (display: Display): Display | undefined => {
      if (!display.visible) return undefined;
      if (isFinger(display)) return display;
      for (const child of [...display.children].reverse()) {
        const found = find(child);
        if (found) return found;
      }
      return undefined;
    };
    const finger = find(guideLayer) ?? find(guideLayer.parent as Display);
    if (!finger) return null;
    const from = (finger as MovieClipBase).toStage();
    return { why: pointed ? `step ${pointed.stepCfg.id}` : "finger", from };
  });

/** Where a point of the stage is on the page. */
const onPage = (client: Client, point: Point): Promise<Point> =>
  client.page.evaluate(({ x, y }) => {
    const box = (document.querySelector("canvas") as HTMLCanvasElement).getBoundingClientRect();
    const scale = box.width / App.stage.width;
    return { x: box.left + x * scale, y: box.top + y * scale };
  }, point);

export async function follow(client: Client, { why, from, to }: Hint, isHasty = false): Promise<void> {
  const { mouse } = client.page;
  const start = await onPage(client, from);
  if (!to) {
    // Where the game points; what is only read is soon put away.
    const rests = !isHasty && /^(step|finger)/.test(why);
    await mouse.click(start.x, start.y, { delay: rests ? REST_MS : HASTY_MS });
    return;
  }
  const end = await onPage(client, to);
  await mouse.move(start.x, start.y);
  await mouse.down();
  await client.frames(3);
  await mouse.move(end.x, end.y, { steps: 6 });
  await client.frames(3);
  await mouse.up();
}
