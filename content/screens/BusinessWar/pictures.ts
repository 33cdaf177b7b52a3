import { campaign } from "./campaign";
import { chess } from "./chess";
import { wantedPoster } from "./poster";

export default { ...campaign, ...chess, wantedPoster };
