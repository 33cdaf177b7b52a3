// Controllers of other things on the map. They are asked by name: the client runs without any of them.
import { findClass } from "../../core/registry/classes";

/** The map of the player who is being visited. */
export const visitView = () => findClass("ActorScene")?.ins;
export const troublemakers = () => findClass("JoyCtrl")?.ins;
export const fog = () => findClass("FogCtrl")?.ins;
