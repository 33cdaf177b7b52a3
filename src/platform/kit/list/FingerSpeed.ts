/** Moves older than this hardly count any more. */
const MEMORY_MS = 25;

/** How fast a finger moves at the moment, in pixels per millisecond. The speed fades while the finger rests. */
export class FingerSpeed {
  private speedX = 0;
  private speedY = 0;
  private lastX = 0;
  private lastY = 0;
  private lastAt = 0;
  private since = 0;

  begin(x: number, y: number, at: number): void {
    this.speedX = this.speedY = 0;
    this.lastX = x;
    this.lastY = y;
    this.lastAt = this.since = at;
  }

  move(x: number, y: number, at: number): void {
    const ms = Math.max(at - this.lastAt, 1);
    const left = Math.exp(-ms / MEMORY_MS);
    this.speedX = this.speedX * left + ((x - this.lastX) / ms) * (1 - left);
    this.speedY = this.speedY * left + ((y - this.lastY) / ms) * (1 - left);
    this.lastX = x;
    this.lastY = y;
    this.lastAt = at;
  }

  x(at: number): number {
    return this.speedX * this.trust(at);
  }

  y(at: number): number {
    return this.speedY * this.trust(at);
  }

  /** Raises the speed of a short flick, which had little time to add to it, and lowers it while the finger rests. */
  private trust(at: number): number {
    const known = 1 - Math.exp(-Math.max(this.lastAt - this.since, 1) / MEMORY_MS);
    const rested = Math.max(0, at - this.lastAt - MEMORY_MS);
    return Math.exp(-rested / MEMORY_MS) / known;
  }
}
