import { fetchPatiently } from "../platform/resources/patience";
import { fetchScript } from "./loadScript";

/** What the first screen needs. The page asks for it while the client's script is still on its way. */
export const START_GROUPS = ["start", "Tips", "Login"];
export const MANIFEST = "resource/default.res.json";
export const ROOT = "resource/";
export const TITLE = `${ROOT}assets/image/loader/login.png`;
const START_FONTS = ["sans-start", "song-start"].map((name) => `${ROOT}font/${name}.woff2`);

/** What the page asks for first. */
export const FIRST_FILES = [TITLE, ...START_FONTS, MANIFEST];

/**
 * Fills a list of answers, which the client empties; what fails the client asks for itself. The script comes first: it
 * keeps the processor busy for longest. Once all are whole, the game has the line, while the login screen is made.
 */
export async function askForFirstFiles(
  answers: Map<string, Promise<Response>>,
  addressOf: (url: string) => string,
  versions: Promise<unknown>,
  gameScript: string | undefined,
): Promise<void> {
  const ask = (url: string) => {
    const answer = fetchPatiently(addressOf(url), { priority: "low" });
    answer.catch(() => {});
    answers.set(url, answer);
    return answer;
  };
  const manifest = FIRST_FILES.map(ask).at(-1) as Promise<Response>;
  const { resources, groups } = await (await manifest).clone().json();
  await versions;
  const keys: string[] = START_GROUPS.flatMap((group) => groups[group] ?? []);
  for (const key of new Set(keys)) ask(ROOT + resources[key].url);
  await Promise.all([...answers.values()].map(async (answer) => (await answer).clone().arrayBuffer()));
  if (gameScript) await fetchScript(gameScript);
}
