import { Urgency } from "../../platform/resources/LoadQueue";
import { resources } from "../../platform/resources/Resources";
import type { Sound } from "../../platform/sound/Sound";
import type { SoundChannel } from "../../platform/sound/SoundChannel";
import { App } from "../App";

/** Plays one sound at a time: the last one asked for. */
export class OneSound {
  /** The URL asked for; empty when silent. */
  current = "";
  private last = "";
  private sound: Sound | null = null;
  private channel: SoundChannel | null = null;
  private _volume: number;

  /**
   * With `times` 0 a sound repeats for ever, and loads when nothing more urgent does. `onEnd` is called when a sound
   * has run out by itself.
   */
  constructor(
    volume: number,
    private readonly times: number,
    private readonly onEnd?: () => void,
  ) {
    this._volume = volume;
  }

  get isPlaying(): boolean {
    return !!this.channel;
  }

  get volume(): number {
    return this._volume;
  }
  set volume(value: number) {
    this._volume = value;
    if (this.channel) this.channel.volume = value;
  }

  play(url: string): void {
    if (url === this.current) return;
    if (this.times === 0) this.makeRoomFor(url);
    this.stop();
    this.current = url;
    if (url) void this.startWhenLoaded(url);
  }

  /** Unpacked music fills more memory than all that is in view, so only the last piece is kept: it often comes back. */
  private makeRoomFor(url: string): void {
    if (url !== this.last) resources.release(this.last);
    this.last = this.current;
  }

  stop(): void {
    this.pause();
    this.sound = null;
    this.current = "";
  }

  /** Stops the sound until `resume`, which starts it from its beginning. */
  pause(): void {
    this.channel?.stop();
    this.channel = null;
  }

  resume(): void {
    if (this.sound) this.start(this.sound);
  }

  /** A sound that can't be loaded ends at once. An endless one doesn't start while the client is paused. */
  private async startWhenLoaded(url: string): Promise<void> {
    const isMusic = this.times === 0;
    const isWanted = () => isMusic && url === this.current;
    const urgency = isMusic ? Urgency.later : Urgency.asked;
    const sound = await resources.loadWhile(isWanted, url, "sound", urgency).catch(() => null);
    if (url !== this.current) return;
    this.sound = sound;
    if (!sound) this.onSoundEnd();
    else if (!App.isPause || this.times) this.start(sound);
  }

  private start(sound: Sound): void {
    this.pause();
    this.channel = sound.play(0, this.times);
    this.channel.volume = this._volume;
    this.channel.on("soundEnd", this.onSoundEnd, this);
  }

  private onSoundEnd(): void {
    this.stop();
    this.onEnd?.();
  }
}
