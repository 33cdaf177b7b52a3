import { RichText } from "../text/RichText";
import { onScreen } from "./onScreen";

/** A text with markup in a screen. */
export class ScreenRichText extends onScreen(RichText) {}
