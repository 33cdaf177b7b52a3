import type { Rect } from "../display/geometry";

export interface PageInputLook {
  lines: "one" | "several";
  password: boolean;
  /** Only digits are allowed, so a phone shows its number keys. */
  digits: boolean;
}

export interface PageInputEvents {
  typed(text: string): void;
  left(): void;
  /** The Enter key ended a single line; the input has been left. */
  entered(): void;
}

/** The code of keys that an input method takes for itself; some browsers tell it in no other way. */
const TAKEN_BY_INPUT_METHOD = 229;
const TOUCHES = ["pointerdown", "pointerup"];

/** The page's own input element, laid over the canvas while the player types. */
export class PageInput {
  private readonly element: HTMLInputElement | HTMLTextAreaElement;
  private isComposing = false;
  private isLeaving = false;

  constructor(
    text: string,
    { lines, password, digits }: PageInputLook,
    private readonly events: PageInputEvents,
  ) {
    const element = document.createElement(lines === "one" ? "input" : "textarea");
    this.element = element;
    if (element instanceof HTMLInputElement) element.type = password ? "password" : "text";
    if (digits) element.inputMode = "numeric";
    element.value = text;
    element.autocomplete = "off";
    element.spellcheck = false;
    // Phones write "Ann" for "ann", which is another account.
    element.autocapitalize = "off";
    element.setAttribute("autocorrect", "off");
    element.style.cssText =
      "position:fixed;margin:0;padding:0;border:0;outline:0;background:none;resize:none;line-height:1.2;" +
      "user-select:text;-webkit-user-select:text";
    element.addEventListener("input", this.onInput);
    element.addEventListener("compositionend", this.onInput);
    element.addEventListener("keydown", this.onKey as EventListener);
    element.addEventListener("blur", this.onBlur);
    for (const type of TOUCHES) document.addEventListener(type, this.onTouch, true);
    document.body.append(element);
    element.focus();
  }

  get text(): string {
    return this.element.value;
  }
  /** Characters that are just being composed stay, and so does the place where the player writes on. */
  set text(value: string) {
    const { element, cursor: at } = this;
    const before = element.value;
    if (value === before || this.isComposing) return;
    element.value = value;
    // Either what stood before the cursor is the same, or what stood behind it.
    const now = value.startsWith(before.slice(0, at)) ? at : Math.max(0, at + value.length - before.length);
    element.setSelectionRange(now, now);
  }

  get cursor(): number {
    return this.element.selectionEnd ?? this.text.length;
  }

  /** In pixels of the page. */
  place({ x, y, width, height }: Rect, style: Partial<CSSStyleDeclaration>): void {
    Object.assign(this.element.style, style, {
      left: `${x}px`,
      top: `${y}px`,
      width: `${width}px`,
      height: `${height}px`,
    });
  }

  remove(): void {
    for (const type of TOUCHES) document.removeEventListener(type, this.onTouch, true);
    this.element.removeEventListener("blur", this.onBlur);
    this.element.remove();
  }

  private readonly onInput = (event: Event): void => {
    // Half-written characters of an input method aren't text yet.
    this.isComposing = event instanceof InputEvent && event.isComposing;
    if (!this.isComposing) this.events.typed(this.element.value);
  };

  private readonly onKey = (event: KeyboardEvent): void => {
    const isTaken = event.isComposing || event.keyCode === TAKEN_BY_INPUT_METHOD;
    if (event.key !== "Enter" || isTaken || !(this.element instanceof HTMLInputElement)) return;
    this.element.blur();
    this.events.entered();
  };

  private readonly onBlur = (): void => this.events.left();

  /** A touch beside the input ends the typing once the finger lifts: the page moves when the keyboard goes. */
  private readonly onTouch = ({ type, target }: Event): void => {
    if (type === "pointerdown") this.isLeaving = target !== this.element;
    else if (this.isLeaving) this.element.blur();
  };
}
