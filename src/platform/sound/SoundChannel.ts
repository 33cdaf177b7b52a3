import { Emitter } from "../events/Emitter";
import { audioOut } from "./audioOut";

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

  constructor(buffer: AudioBuffer, from: number, times: number) {
    super();
    const seconds = Math.max(0, buffer.duration * times - from);
    // What plays for ever comes in with the first touch; a short sound would be late by then and passes unheard.
    if (audioOut.unlocked || times <= 0) this.start(buffer, from, times, seconds);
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

  private start(buffer: AudioBuffer, from: number, times: number, seconds: number): void {
    const { context } = audioOut;
    const source = context.createBufferSource();
    source.buffer = buffer;
    source.loop = times !== 1;
    source.onended = () => this.end();
    source.connect(this.gain).connect(context.destination);
    source.start(0, from);
    if (times > 1) source.stop(context.currentTime + seconds);
    this.source = source;
  }

  private end(): void {
    this.stop();
    this.emit("soundEnd");
  }
}
