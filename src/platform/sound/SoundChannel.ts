import { Emitter } from "../events/Emitter";
import { audioOut } from "./audioOut";
import type { Span } from "./Sound";

declare module "../events/Emitter" {
  interface EventMap {
    /** The sound has played to its end; one that was stopped raises nothing. */
    soundEnd: undefined;
  }
}

/** One playing of a sound. */
export class SoundChannel extends Emitter {
  private readonly gain: GainNode = audioOut.context.createGain();
  private source: AudioBufferSourceNode | undefined;
  private silence: ReturnType<typeof setTimeout> | undefined;

  constructor(buffer: AudioBuffer, span: Span, from: number, times: number) {
    super();
    const seconds = Math.max(0, span.length * times - from);
    // What plays for ever comes in with the first touch; a short sound would be late by then and passes unheard.
    if (audioOut.unlocked || times <= 0) this.start(buffer, span, from, times > 0 ? seconds : undefined);
    else this.silence = setTimeout(() => this.end(), seconds * 1000);
  }

  /** From 0 to 1. */
  get volume(): number {
    return this.gain.gain.value;
  }
  set volume(value: number) {
    this.gain.gain.value = Math.min(1, Math.max(0, value));
  }

  stop(): void {
    clearTimeout(this.silence);
    this.gain.disconnect();
    if (!this.source) return;
    this.source.onended = null;
    this.source.stop();
    this.source = undefined;
  }

  /** Without `seconds` it plays for ever. */
  private start(buffer: AudioBuffer, { start, length }: Span, from: number, seconds?: number): void {
    const { context } = audioOut;
    const source = context.createBufferSource();
    source.buffer = buffer;
    source.loop = true;
    source.loopStart = start;
    source.loopEnd = start + length;
    source.onended = () => this.end();
    source.connect(this.gain).connect(context.destination);
    source.start(0, start + from, seconds);
    this.source = source;
  }

  private end(): void {
    this.stop();
    this.emit("soundEnd");
  }
}
