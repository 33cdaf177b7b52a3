import { TextField } from "../text/TextField";
import { onScreen } from "./onScreen";

/** A text in a screen. */
export class ScreenText extends onScreen(TextField) {}
