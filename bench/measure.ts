/** Compares our way of doing something with a plain way. */
export interface Bench {
  name: string;
  /** The time of `ours`, divided by that of `base`, should stay below this. */
  aim?: number;
  /** Runs once before; may prepare both sides. */
  setUp?(): void | Promise<void>;
  ours(): void;
  base(): void;
}

/** Many short rounds: other work of the machine disturbs only a few of them. */
const ROUNDS = 60;
const ROUND_MS = 10;

function callsPerMs(run: () => void): number {
  const start = performance.now();
  let calls = 0;
  let now = start;
  while (now - start < ROUND_MS) {
    run();
    calls++;
    now = performance.now();
  }
  return calls / (now - start);
}

const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1] as number;

/** Both sides take turns, so that other work of the machine slows both. */
export async function measure(benches: Bench[], wanted: string): Promise<void> {
  for (const bench of benches.filter(({ name }) => name.includes(wanted))) {
    await bench.setUp?.();
    callsPerMs(bench.ours);
    callsPerMs(bench.base);
    const ratios: number[] = [];
    for (let i = 0; i < ROUNDS; i++) {
      const ours = callsPerMs(bench.ours);
      ratios.push(callsPerMs(bench.base) / ours);
    }
    const ratio = median(ratios);
    const verdict =
      bench.aim === undefined ? "" : `  aim ${bench.aim}${ratio > bench.aim * 1.05 ? "  MISSED" : ""}`;
    console.log(`${bench.name.padEnd(60)} ${ratio.toFixed(2)}${verdict}`);
  }
  console.log("done");
}
