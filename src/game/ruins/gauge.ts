// The damage gauge: a half circle, divided among multipliers by their weights, and a pointer that sweeps over it.

/** Angles run from 180 at the left end over 90 at the top to 0 at the right end. */
export interface Sector {
  readonly times: number;
  readonly from: number;
  readonly to: number;
}

/** One sector for each weight, with its multiplier; none if either list is empty. */
export function sectorsOf(weights: readonly number[], multipliers: readonly number[]): Sector[] {
  if (!weights.length || !multipliers.length) return [];
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  let left = total;
  return weights.map((weight, i) => {
    const from = (180 * left) / total;
    left -= weight;
    return { times: multipliers[i] ?? 1, from, to: (180 * left) / total };
  });
}

/** A boundary belongs to the sector before it. */
export const sectorAt = (sectors: readonly Sector[], angle: number) => sectors.find(({ to }) => angle >= to);

const STEP = 10;
const STEP_MS = 50;

/** The pointer moves in steps towards ever new goals; what `shown` gives glides from step to step. */
export class Pointer {
  angle = 180;
  isStopped = false;
  private before = 180;
  private goal: number;
  private waited = 0;

  constructor(private readonly roll: () => number) {
    this.goal = roll();
  }

  get shown(): number {
    return this.before + (this.angle - this.before) * (this.waited / STEP_MS);
  }

  advance(ms: number): void {
    this.waited += ms;
    if (this.isStopped) {
      this.waited = Math.min(this.waited, STEP_MS);
      return;
    }
    while (this.waited >= STEP_MS) {
      this.waited -= STEP_MS;
      this.step();
    }
  }

  private step(): void {
    this.before = this.angle;
    const way = this.goal - this.angle;
    if (Math.abs(way) <= STEP) this.goal = this.roll();
    else this.angle += Math.sign(way) * STEP;
  }
}
