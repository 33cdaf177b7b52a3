import { persuasion } from "./persuasion";

export default { ...persuasion };
