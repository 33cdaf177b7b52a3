/** Events that count as a touch for every browser: on a phone not before the finger is up again. */
const TOUCHES = ["touchend", "mouseup", "keydown"];

/**
 * The way to the loudspeaker. Browsers keep it shut until the player touches the page, and some shut it again
 * after a call, so every touch asks for it.
 */
class AudioOut {
  /** Whether a sound that starts now is heard. */
  unlocked = false;
  /** Made by the first touch: on iPhones a context that was there before may stay silent for good after a call. */
  context: AudioContext | undefined;
  /** Sounds that begin with the first touch. */
  readonly waiting = new Set<(context: AudioContext) => void>();

  constructor() {
    for (const type of TOUCHES) document.addEventListener(type, this.open, true);
  }

  private readonly open = (): void => {
    const context = this.context ?? this.make();
    // Sounds that start during a call would wait, and be heard all at once afterwards.
    this.unlocked = context.state !== "interrupted";
    if (context.state === "running") return;
    // A touch that doesn't count for the browser is refused; the next one asks again.
    context.resume().catch(() => {
      this.unlocked = false;
    });
  };

  private make(): AudioContext {
    const context = new AudioContext();
    this.context = context;
    context.onstatechange = () => {
      this.unlocked = context.state === "running";
    };
    for (const begin of this.waiting) begin(context);
    this.waiting.clear();
    return context;
  }
}

export const audioOut = new AudioOut();
