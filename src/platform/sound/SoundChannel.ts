import { Emitter } from "../events/Emitter";
import { audioOut } from "./audioOut";
import type { Span } from "./Sound";

declare module "../events/Emitter" {
  interface EventMap {
    /** The sound has played to its end; one that was stopped raises nothing. */
    soundEnd: undefined;
  }
}

/** A sound that ends in the midst of a wave clicks, so it fades out. */
const FADE_SECONDS = 0.02;

/** One playing of a sound. */
export class SoundChannel extends Emitter {
  private gain: GainNode | undefined;
  private source: AudioBufferSourceNode | undefined;
  private silence: ReturnType<typeof setTimeout> | undefined;
  private loudness = 1;

  /** `times` 0 repeats for ever. */
  constructor(
    private readonly buffer: AudioBuffer,
    private readonly span: Span,
    private readonly from: number,
    private readonly times: number,
  ) {
    super();
    const { context, unlocked, waiting } = audioOut;
    // An endless sound begins with the first touch; a short one would be late by then and passes unheard.
    if (context && (unlocked || !times)) this.start(context);
    else if (!times) waiting.add(this.start);
    else this.silence = setTimeout(() => this.end(), this.seconds * 1000);
  }

  private get seconds(): number {
    return Math.max(0, this.span.length * this.times - this.from);
  }

  /** From 0 to 1. */
  get volume(): number {
    return this.loudness;
  }
  set volume(value: number) {
    this.loudness = Math.min(1, Math.max(0, value));
    if (this.gain) this.gain.gain.value = this.loudness;
  }

  stop(): void {
    clearTimeout(this.silence);
    audioOut.waiting.delete(this.start);
    const { gain, source } = this;
    if (!gain || !source) return;
    const now = gain.context.currentTime;
    gain.gain.setTargetAtTime(0, now, FADE_SECONDS / 5);
    source.onended = () => gain.disconnect();
    source.stop(now + FADE_SECONDS);
    this.source = undefined;
  }

  private readonly start = (context: AudioContext): void => {
    const { buffer, from, times } = this;
    const { start, length } = this.span;
    this.gain = context.createGain();
    this.gain.gain.value = this.loudness;
    const source = context.createBufferSource();
    source.buffer = buffer;
    // Only sounds that repeat are looped: a loop ends on the first tone of the next round, which clicks.
    source.loop = times !== 1;
    source.loopStart = start;
    source.loopEnd = start + length;
    source.onended = () => this.end();
    source.connect(this.gain).connect(context.destination);
    source.start(0, start + from, times ? this.seconds : undefined);
    this.source = source;
  };

  private end(): void {
    this.gain?.disconnect();
    this.source = undefined;
    this.emit("soundEnd");
  }
}
