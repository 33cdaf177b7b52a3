import { patience } from "../platform/resources/patience";

/** What the first screen needs. The page asks for it while the client's script is still on its way. */
export const START_GROUPS = ["start", "Tips", "Login"];
export const MANIFEST = "resource/default.res.json";
export const ROOT = "resource/";
export const TITLE = `${ROOT}assets/image/loader/login.png`;
const START_FONTS = ["sans-start", "song-start"].map((name) => `${ROOT}font/${name}.woff2`);

/** Fills a list of answers, which the client empties; what fails the client asks for itself. The script comes first: it keeps the processor busy for longest. */
export async function askForFirstFiles(answers: Map<string, Promise<Response>>): Promise<void> {
  const ask = (url: string) => {
    const answer = fetch(url, { priority: "low", signal: patience(url) });
    answer.catch(() => {});
    answers.set(url, answer);
    return answer;
  };
  for (const file of [TITLE, ...START_FONTS]) ask(file);
  const manifest = (await ask(MANIFEST)).clone();
  const { resources, groups } = await manifest.json();
  const keys: string[] = START_GROUPS.flatMap((group) => groups[group] ?? []);
  for (const key of new Set(keys)) ask(ROOT + resources[key].url);
}
