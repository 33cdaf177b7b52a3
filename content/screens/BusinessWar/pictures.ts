import { campaign } from "./campaign";
import { chess } from "./chess";
import { drumPrint } from "./drumPrint";
import { wantedPoster } from "./poster";

export default { ...campaign, ...chess, drumPrint, wantedPoster };
