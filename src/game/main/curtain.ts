import { callPage } from "../../platform/page/page";
import { Urgency } from "../../platform/resources/LoadQueue";
import { resources } from "../../platform/resources/Resources";
import { stage } from "../../platform/stage/Stage";
import { loadFonts } from "../../platform/text/fonts";
import { timers } from "../../platform/time/Timers";
import { estate } from "./estate";

const LOOK_MS = 50;
/** So many looks in a row find nothing on its way: then all is there. Without an answer from the server it takes more. */
const LOOKS = 2;
const LOOKS_WITHOUT_TOWN = 12;
/** After that the player sees the rest come. */
const LONGEST_MS = 8000;
/** What people say, what a tap on a building shows, and the road of trade. */
const NEXT_GROUPS = ["Story", "Build", "Pass"];

let isLifted = false;
const waiting: (() => void)[] = [];

/** Calls back once the player sees the game. */
export function onceLifted(then: () => void): void {
  if (isLifted) then();
  else waiting.push(then);
}

/** The picture of the title covers the game until all that is in view is there. */
export function liftCurtain(): void {
  let quiet = 0;
  let most = 1;
  const latest = stage.now + LONGEST_MS;
  const look = () => {
    const { awaited } = resources;
    most = Math.max(most, awaited);
    quiet = awaited ? 0 : quiet + 1;
    const isReady = quiet >= (estate.isBuilt ? LOOKS : LOOKS_WITHOUT_TOWN);
    if (!isReady && stage.now < latest) {
      callPage("setProloadProgress", most - awaited, most);
      return;
    }
    timers.stop(look);
    callPage("removeLoadingPage");
    isLifted = true;
    for (const then of waiting.splice(0)) then();
    for (const group of NEXT_GROUPS) void resources.loadGroup(group, Urgency.passing);
    void loadFonts("rest");
  };
  look();
  timers.start(LOOK_MS, -1, look);
}
