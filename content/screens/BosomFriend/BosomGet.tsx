import { Arrival } from "../kit";

/** Somebody whom the player has just met. */
export default <Arrival place="moonrise" leaf="silkCurtain" />;
