import { Arrival } from "../kit";

/** A confidant whom the player has just met. */
export default <Arrival place="moonrise" leaf="silkCurtain" />;
