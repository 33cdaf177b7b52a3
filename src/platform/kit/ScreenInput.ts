import { InputField } from "../text/InputField";
import { onScreen } from "./onScreen";

/** An input in a screen. */
export class ScreenInput extends onScreen(InputField) {}
