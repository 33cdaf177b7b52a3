import { campaign } from "./campaign";
import { chess } from "./chess";

export default { ...campaign, ...chess };
