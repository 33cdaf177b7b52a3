import { Arrival } from "../kit";

/** A new hero. */
export default <Arrival place="arrival" leaf="doorLeaf" />;
