// Where `npm start` runs in this folder. Two servers of one town would each lose what the other's players do.
import { readFileSync, writeFileSync } from "node:fs";

const NOTE = "build/running.json";
/** How long to wait for an answer: the server may be busy with drawing. */
const LONGEST_MS = 10_000;

interface Note {
  /** Where it runs, since a copy of this folder holds the note, too. */
  folder: string;
  url: string;
  /** What it answers for its settings. No other server has the same ports. */
  settings: string;
}

export const noteRunning = (note: Note): void => writeFileSync(NOTE, JSON.stringify(note));

/** The address at which `npm start` runs in this folder; nothing if it has ended. */
export async function runningAt(): Promise<string | undefined> {
  try {
    const { folder, url, settings } = JSON.parse(readFileSync(NOTE, "utf8")) as Note;
    const answer = await fetch(`${url}/settings.json`, { signal: AbortSignal.timeout(LONGEST_MS) });
    return folder === process.cwd() && (await answer.text()) === settings ? url : undefined;
  } catch {
    return undefined;
  }
}
