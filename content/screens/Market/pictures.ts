import { duel } from "./duel";

export default { ...duel };
