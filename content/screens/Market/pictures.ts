import { duel } from "./duel";
import { fame } from "./fame";

export default { ...duel, ...fame };
