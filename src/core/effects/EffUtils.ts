import type { Display } from "../../platform/display/Display";
import { type Filter, glow } from "../../platform/display/filters";
import { escapeMarkup } from "../../platform/text/markup";
import type { TextField } from "../../platform/text/TextField";
import { markupToTags, parseTags } from "../../platform/text/tagMarkup";
import { timers } from "../../platform/time/Timers";
import { ColorUtil } from "../text/ColorUtil";

const BLINK_MS = 400;

interface Typing {
  field: TextField;
  characters: string[];
  onDone: (() => void) | undefined;
}

/** One text that types itself and one blinking object at a time, for the whole client. */
export class EffUtils {
  private static typing: Typing | undefined;
  private static glowing: Display | undefined;
  private static lit = false;
  private static light: Filter | undefined;

  /** Types a text character by character, in its colours. For other markup the caller sets the whole text later. */
  static typerEffect(field: TextField, text = "", intervalMs = 100, onDone?: () => void): void {
    const characters = parseTags(markupToTags(text)).flatMap((run) =>
      [...run.text]
        .map(escapeMarkup)
        .map((character) => (run.color ? `[color=${run.color}]${character}[/color]` : character)),
    );
    const wasTyping = !!EffUtils.typing;
    EffUtils.typing = { field, characters, onDone };
    if (!characters.length && !wasTyping) {
      EffUtils.typing = undefined;
      return;
    }
    field.text = "";
    timers.start(intervalMs, -1, EffUtils.typeNext, EffUtils);
  }

  /** Stops the typing: what has been typed stays, and `onDone` isn't called. */
  static removeAddSrt(): void {
    timers.stop(EffUtils.typeNext, EffUtils);
    EffUtils.typing = undefined;
  }

  private static typeNext(): void {
    const { typing } = EffUtils;
    if (!typing) return;
    const next = typing.characters.shift();
    if (next) typing.field.text += next;
    if (typing.characters.length) return;
    EffUtils.removeAddSrt();
    typing.onDone?.();
  }

  /** Makes an object blink; another one stops. */
  static setGlowFilter(display: Display): void {
    EffUtils.removeGlow();
    EffUtils.glowing = display;
    EffUtils.lit = false;
    timers.start(BLINK_MS, -1, EffUtils.blink, EffUtils);
  }

  /** Ends the blinking of an object, or of whichever blinks. */
  static removeGlow(display = EffUtils.glowing): void {
    if (!EffUtils.glowing || display !== EffUtils.glowing) return;
    EffUtils.glowing.filters = null;
    EffUtils.glowing = undefined;
    timers.stop(EffUtils.blink, EffUtils);
  }

  private static blink(): void {
    const { glowing } = EffUtils;
    if (!glowing) return;
    EffUtils.light ??= glow({ color: ColorUtil.YELLOW, blurX: 20, blurY: 20, strength: 2 });
    glowing.filters = EffUtils.lit ? [EffUtils.light] : null;
    EffUtils.lit = !EffUtils.lit;
  }
}
