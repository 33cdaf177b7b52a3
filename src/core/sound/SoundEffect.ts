import { Urgency } from "../../platform/resources/LoadQueue";
import { resources } from "../../platform/resources/Resources";
import type { SoundChannel } from "../../platform/sound/SoundChannel";

/** How many starts of one effect may overlap, at first and once one of them has run out. */
const FIRST_STARTS = 5;
const LATER_STARTS = 3;
const LONG_SECONDS = 1;
const LONG_GAP_MS = 500;
const SHORT_GAP_MS = 100;
/** An effect that loads for longer than this after its tap isn't heard. */
const LATE_MS = 2000;

/** How often an effect may still start, so that quick taps don't pile up. */
interface Allowance {
  next: number;
  playTime: number;
  channel: SoundChannel | null;
}

export class SoundEffect {
  private readonly allowances = new Map<string, Allowance>();
  private readonly coming = new Set<string>();

  play(url: string): void {
    const sound = resources.get<"sound">(url);
    if (!sound) {
      void this.playWhenLoaded(url);
      return;
    }
    const known = this.allowances.get(url);
    const allowance = known ?? { next: FIRST_STARTS, playTime: Number.NEGATIVE_INFINITY, channel: null };
    if (!known) this.allowances.set(url, allowance);
    const now = performance.now();
    const gap = sound.length > LONG_SECONDS ? LONG_GAP_MS : SHORT_GAP_MS;
    if (allowance.next <= 0 || now - allowance.playTime < gap) return;
    allowance.playTime = now;
    allowance.next--;
    setTimeout(() => {
      allowance.next = Math.min(LATER_STARTS, allowance.next + 1);
    }, sound.length * 1000);
    allowance.channel = sound.play();
  }

  /** Ends the latest start of an effect. */
  stopSound(url: string): void {
    this.allowances.get(url)?.channel?.stop();
  }

  /** Plays an effect once, however often it was asked for while it loaded, and only soon after the tap. */
  private async playWhenLoaded(url: string): Promise<void> {
    if (this.coming.has(url)) return;
    this.coming.add(url);
    const askedAt = performance.now();
    const sound = await resources.load(url, "sound", Urgency.asked).catch(() => null);
    this.coming.delete(url);
    if (sound && performance.now() - askedAt < LATE_MS) sound.play();
  }
}
