// Draws many files at once, in as many processes as there are cores.
import { type ChildProcess, fork } from "node:child_process";
import { mkdirSync } from "node:fs";
import { writeFile } from "node:fs/promises";
import { availableParallelism } from "node:os";
import { dirname, join } from "node:path";
import { madeFile } from "./madeFile";

/** How many files a process has at a time: while one is drawn, the next is described. */
const AT_ONCE = 2;

type Answer = [path: string, isMade: boolean] | [];

/** Writes files into a folder, and returns those that nothing draws. Files of an earlier release aren't drawn anew. */
export async function drawFiles(
  folder: string,
  paths: readonly string[],
  progress: (done: number) => void,
): Promise<string[]> {
  const waiting = paths.values();
  const undrawn: string[] = [];
  let done = 0;
  const work = (worker: ChildProcess) =>
    new Promise<void>((resolve, reject) => {
      const inHand = new Set<string>();
      const next = () => {
        const { value: path } = waiting.next();
        if (path) worker.send(path);
        if (path) inHand.add(path);
        else if (!inHand.size && worker.connected) worker.disconnect();
      };
      worker.on("message", ([path, isMade]: Answer) => {
        if (!path) {
          for (let i = 0; i < AT_ONCE; i++) next();
          return;
        }
        if (!isMade) undrawn.push(path);
        inHand.delete(path);
        progress(++done);
        next();
      });
      worker.on("exit", (code, signal) =>
        code || signal
          ? reject(new Error(`one of these can't be drawn: ${[...inHand].join(", ")}`))
          : resolve(),
      );
    });
  const workers = Array.from({ length: availableParallelism() }, () =>
    fork("tools/run.mjs", ["tools/drawFiles.ts", folder]),
  );
  try {
    await Promise.all(workers.map(work));
  } finally {
    for (const worker of workers) if (worker.connected) worker.disconnect();
  }
  return undrawn;
}

if (/tools[\\/]drawFiles\.ts$/.test(process.argv[1] ?? "")) {
  process.on("disconnect", () => process.exit());
  const [, , folder = ""] = process.argv;
  process.on("message", async (path: string) => {
    const content = await madeFile(path);
    const file = join(folder, path);
    mkdirSync(dirname(file), { recursive: true });
    if (content) await writeFile(file, content);
    process.send?.([path, !!content] satisfies Answer);
  });
  process.send?.([] satisfies Answer);
}
