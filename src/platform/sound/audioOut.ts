const FIRST_TOUCH = ["pointerdown", "pointerup", "touchend", "keydown"];

/**
 * The way to the loudspeaker. Browsers keep it shut until the player touches the page, and some shut it again
 * after a call, so every touch asks for it.
 */
class AudioOut {
  /** The player has touched the page; what starts now is heard. */
  unlocked = false;
  private made: AudioContext | undefined;

  constructor() {
    for (const type of FIRST_TOUCH) document.addEventListener(type, this.open, true);
  }

  get context(): AudioContext {
    this.made ??= new AudioContext();
    return this.made;
  }

  private readonly open = (): void => {
    this.unlocked = true;
    if (this.context.state === "running") return;
    // A touch that doesn't count for the browser is refused; the next one asks again.
    this.context.resume().catch(() => {});
  };
}

export const audioOut = new AudioOut();
