import { callPage } from "../../platform/page/page";
import { resources } from "../../platform/resources/Resources";
import { stage } from "../../platform/stage/Stage";
import { timers } from "../../platform/time/Timers";

const LOOK_MS = 50;
/** Everything has loaded once this many looks in a row find nothing on its way. */
const LOOKS = 2;
/** The cover goes after this time at the latest; the player then sees the rest come. */
const LONGEST_MS = 20_000;

/** The picture of the title covers the screen until all that is in view is there. */
export function coverScreen(then = () => {}, looksNeeded?: () => number | undefined): void {
  let quiet = 0;
  let most = 1;
  const latest = stage.now + LONGEST_MS;
  const look = () => {
    const { awaited } = resources;
    most = Math.max(most, awaited);
    quiet = awaited ? 0 : quiet + 1;
    if (quiet < (looksNeeded?.() ?? LOOKS) && stage.now < latest) {
      callPage("setProloadProgress", most - awaited, most);
      return;
    }
    timers.stop(look);
    resources.isCovered = false;
    callPage("removeLoadingPage");
    then();
  };
  resources.isCovered = true;
  look();
  timers.start(LOOK_MS, -1, look);
}
