import { coverScreen } from "../../core/load/coverScreen";
import { resources } from "../../platform/resources/Resources";
import { loadFonts } from "../../platform/text/fonts";
import { estate } from "./estate";

/** Without an answer from the server it takes more looks until all is there. */
const LOOKS_WITHOUT_TOWN = 12;
/** What people say, what a tap on a building shows, and the road of trade. */
const NEXT_GROUPS = ["Story", "Build", "Pass"];

let isLifted = false;
const waiting: (() => void)[] = [];

/** Calls back once the player sees the game. */
export function onceLifted(then: () => void): void {
  if (isLifted) then();
  else waiting.push(then);
}

export function liftCurtain(): void {
  const lift = () => {
    isLifted = true;
    for (const then of waiting.splice(0)) then();
    resources.fetchAhead(NEXT_GROUPS);
    void loadFonts("rest");
  };
  coverScreen(lift, () => (estate.isBuilt ? undefined : LOOKS_WITHOUT_TOWN));
}
