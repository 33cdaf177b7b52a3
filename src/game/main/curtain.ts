import { App } from "../../core/App";
import { coverScreen } from "../../core/load/coverScreen";
import { resources } from "../../platform/resources/Resources";
import { loadFonts } from "../../platform/text/fonts";
import { MainDownIconEnum } from "../../ui/jump/MainDownIconEnum";
import { estate } from "./estate";
import { tabs } from "./tabs";

/**
 * How many looks of `coverScreen` in a row must find nothing on its way, until the curtain lifts without a scene. On a
 * slow connection, the server's answers take longest.
 */
const LOOKS_WITHOUT_ANSWER = 60;
/**
 * Resources that are fetched next: what people say, what a tap on a building shows, the road of trade, and pictures
 * that only code names.
 */
const NEXT_GROUPS = ["Story", "Build", "Pass", "byCode"];

let isLifted = false;
const waiting: (() => void)[] = [];

/** Calls back once the player sees the game. */
export function onceLifted(then: () => void): void {
  if (isLifted) then();
  else waiting.push(then);
}

/** Whether the scene in which the player begins is there: the town or the inner estate. */
const isThere = () =>
  estate.isEntered ? estate.isBuilt : App.ViewMgr.isShow(tabs[MainDownIconEnum.FU_NEI].scene);

function looksNeeded(): number | undefined {
  // The player reads at once why the game has ended.
  if (App.NetManager.state === "ended") return 0;
  return isThere() ? undefined : LOOKS_WITHOUT_ANSWER;
}

export function liftCurtain(): void {
  const lift = () => {
    isLifted = true;
    // Nothing comes over the reason why the game has ended.
    if (App.NetManager.state !== "ended") for (const then of waiting.splice(0)) then();
    // The rest of the fonts comes now: until it is here, names may lack a character.
    void loadFonts("rest");
    resources.fetchAhead(NEXT_GROUPS);
  };
  coverScreen(lift, looksNeeded);
}
