import { booths } from "./booths";
import { duel } from "./duel";
import { fame } from "./fame";
import { partners } from "./partners";

export default { ...booths, ...partners, ...duel, ...fame };
