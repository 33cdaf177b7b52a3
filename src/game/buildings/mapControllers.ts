// Finds the map's controllers by name, since the client also runs without them.
import { findClass } from "../../core/registry/classes";

/** The map of the player who is being visited. */
export const visitView = () => findClass("ActorScene")?.ins;
export const troublemakers = () => findClass("JoyCtrl")?.ins;
export const fog = () => findClass("FogCtrl")?.ins;
