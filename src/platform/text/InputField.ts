import type { NodeOptions } from "../kit/format";
import { stage } from "../stage/Stage";
import { callLater } from "../time/later";
import { riseAboveKeyboard, sinkBack } from "./aboveKeyboard";
import { cssColor } from "./color";
import { beginningWithin, DEFAULT_FONT, LINE_HEIGHT } from "./metrics";
import { PageInput } from "./PageInput";
import { assignGiven, TextField } from "./TextField";
import type { TextRun } from "./TextRun";

declare module "../events/Emitter" {
  interface EventMap {
    /** The player typed; a text set by code raises nothing. */
    input: undefined;
    /** The player left the input. */
    focusOut: undefined;
    /** After `focusOut`: the player left a single line by the Enter key. */
    enter: undefined;
  }
}

const PROMPT_COLOR = 0x998c7d;

let focused: InputField | null = null;

/** The input that the player is typing in. */
export const focusedInput = () => focused;

function endWriting(): void {
  if (!focused) sinkBack();
}

/** A text that the player can write: on one line, unless `singleLine` is set to false. */
export class InputField extends TextField {
  /** For code that checks the length; the field itself takes longer texts. */
  maxLength: number;
  /** Allowed characters such as "0-9a-zA-Z"; with "^" before them, the others. */
  restrict: string;
  editable: boolean;
  /** How far beyond its box the field takes touches: mostly as far as its frame. */
  reach: NonNullable<NodeOptions["reach"]>;
  private shownPrompt: string;
  private hidden: boolean;
  private pageInput: PageInput | undefined;

  constructor(options?: NodeOptions) {
    super();
    this.maxLength = 0;
    this.restrict = "";
    this.editable = true;
    this.reach = [0, 0, 0, 0];
    this.singleLine = true;
    if (options) this.apply(options);
    this.on("tap", this.focus, this);
  }

  override apply(options: NodeOptions): void {
    super.apply(options);
    assignGiven(this, options, ["prompt", "maxLength", "restrict", "password", "reach"]);
  }

  /** Shows while the text is empty. */
  get prompt(): string {
    return this.shownPrompt ?? "";
  }
  set prompt(value: string) {
    this.shownPrompt = value;
    this.refresh();
  }

  get password(): boolean {
    return !!this.hidden;
  }
  set password(value: boolean) {
    this.hidden = value;
    this.refresh();
  }

  override get text(): string {
    return super.text;
  }
  override set text(value: string) {
    super.text = value;
    if (this.pageInput) this.pageInput.text = this.text;
  }

  /** The position behind what the player has just written. */
  get cursor(): number {
    return this.pageInput?.cursor ?? this.text.length;
  }

  focus(): void {
    if (!this.editable || this.pageInput || !this.onStage) return;
    focused?.blur();
    focused = this;
    this.node.renderable = false;
    this.pageInput = new PageInput(
      this.text,
      {
        lines: this.singleLine ? "one" : "several",
        password: this.password,
        digits: this.restrict === "0-9",
      },
      {
        typed: (text) => this.type(text),
        left: () => this.blur(),
        entered: () => this.emit("enter"),
      },
    );
    stage.on("frame", this.placePageInput, this);
    this.placePageInput();
  }

  blur(): void {
    if (!this.pageInput) return;
    this.type(this.pageInput.text);
    this.pageInput.remove();
    this.pageInput = undefined;
    this.node.renderable = true;
    focused = null;
    stage.off("frame", this.placePageInput, this);
    // The touch that ended the typing is heard first, while the stage still stands where it was touched.
    callLater(endWriting);
    this.emit("focusOut");
  }

  override dispose(): void {
    this.blur();
    super.dispose();
  }

  protected override hitsSelf(x: number, y: number): boolean {
    const [left, top, right, bottom] = this.reach;
    return x >= -left && y >= -top && x < this.width + right && y < this.height + bottom;
  }

  protected override toRuns(): readonly TextRun[] {
    if (!this.text) return this.prompt ? [{ text: this.fitting(this.prompt), color: PROMPT_COLOR }] : [];
    return [{ text: this.fitting(this.password ? "•".repeat(this.text.length) : this.text) }];
  }

  /** Cuts a single line where the field ends. */
  private fitting(text: string): string {
    const { fixedWidth, font, fontSize: size, bold, italic } = this;
    if (!this.singleLine || fixedWidth === undefined) return text;
    return beginningWithin(fixedWidth, text, { font, size, bold, italic });
  }

  private type(written: string): void {
    const text = this.restrict ? written.replace(forbidden(this.restrict), "") : written;
    const changed = text !== this.text;
    this.text = text;
    if (this.pageInput && text !== written) this.pageInput.text = text;
    if (changed) this.emit("input");
  }

  /** Keeps the page's input where the field stands. */
  private placePageInput(): void {
    const page = stage.canvas?.getBoundingClientRect();
    if (!page || !this.isSeen) {
      this.blur();
      return;
    }
    const scale = page.width / stage.width;
    const box = this.rectToStage();
    const size = (this.fontSize * scale * box.height) / this.height;
    const place = {
      x: page.left + box.x * scale,
      y: page.top + box.y * scale,
      width: box.width * scale,
      height: box.height * scale,
    };
    const [, above, , below] = this.reach;
    riseAboveKeyboard(place.y - above * scale, place.y + place.height + below * scale);
    // The page's input begins with its text at the top, so it is put where the text will stand afterwards.
    const line = size * LINE_HEIGHT;
    const written = (this.textHeight * place.height) / this.height;
    const lines = this.singleLine ? line : Math.max(line, Math.min(written, place.height));
    const free = (place.height - lines) * { top: 0, middle: 0.5, bottom: 1 }[this.valign];
    place.y += free;
    place.height -= free;
    if (this.singleLine) {
      // The browser centres a single line, and cuts letters that reach out of the element.
      place.y -= size * 0.2;
      place.height = size * 1.6;
    }
    // The browser puts half of the spacing above each line.
    const spacing = this.singleLine ? 0 : this.lineSpacing * scale;
    place.y -= spacing / 2;
    this.pageInput?.place(place, {
      fontSize: `${size}px`,
      lineHeight: `${size * LINE_HEIGHT + spacing}px`,
      fontFamily: `${JSON.stringify(this.font)}, ${DEFAULT_FONT}, sans-serif`,
      fontWeight: this.bold ? "bold" : "normal",
      fontStyle: this.italic ? "italic" : "normal",
      color: cssColor(this.color),
      textAlign: this.align,
    });
  }
}

function forbidden(restrict: string): RegExp {
  const others = restrict.startsWith("^");
  const characters = restrict.slice(others ? 1 : 0).replace(/[[\]\\]/g, "\\$&");
  return new RegExp(others ? `[${characters}]` : `[^${characters}]`, "gu");
}
