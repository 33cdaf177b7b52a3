// Where `npm start` runs in this folder. Two would play one town, and each lose what the other's players do.
import { readFileSync, writeFileSync } from "node:fs";

const NOTE = "build/running.json";
/** It may be busy with drawing. */
const LONGEST_MS = 10_000;

interface Note {
  /** A copy of it holds the note, too. */
  folder: string;
  url: string;
  /** As it answers them: no other one has the same ports. */
  settings: string;
}

export const noteRunning = (note: Note): void => writeFileSync(NOTE, JSON.stringify(note));

/** None where it has ended since. */
export async function runningAt(): Promise<string | undefined> {
  try {
    const { folder, url, settings } = JSON.parse(readFileSync(NOTE, "utf8")) as Note;
    const answer = await fetch(`${url}/settings.json`, { signal: AbortSignal.timeout(LONGEST_MS) });
    return folder === process.cwd() && (await answer.text()) === settings ? url : undefined;
  } catch {
    return undefined;
  }
}
