import { Emitter } from "../events/Emitter";

declare module "../events/Emitter" {
  interface EventMap {
    /** Repeats while the key is held. */
    keyDown: KeyEvent;
    keyUp: KeyEvent;
  }
}

export class KeyEvent {
  constructor(private readonly event: KeyboardEvent) {}

  /** The browser's number of the key: 13 is Enter, letters have that of their capital. */
  get code(): number {
    return this.event.keyCode;
  }

  /** Keeps the event from all other listeners of the page. */
  stop(): void {
    this.event.stopImmediatePropagation();
  }
}

/** The keys of the page, whatever has the focus; `focusedInput()` tells whether the player is writing. */
class Keys extends Emitter {
  constructor() {
    super();
    window.addEventListener("keydown", (event) => this.emit("keyDown", new KeyEvent(event)), true);
    window.addEventListener("keyup", (event) => this.emit("keyUp", new KeyEvent(event)), true);
  }
}

export const keys = new Keys();
