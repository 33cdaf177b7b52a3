import { chess } from "./chess";

export default { ...chess };
