import { MovieClip } from "../display/MovieClip";
import { kitted } from "./kitted";

/** A frame clip of a screen. */
export class Clip extends kitted(MovieClip) {}
