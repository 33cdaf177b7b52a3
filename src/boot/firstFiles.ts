import { fetchPatiently } from "../platform/resources/patience";
import { fetchScript } from "./loadScript";

/** The groups that the first screen needs. The page asks for them before the client's script has come. */
export const START_GROUPS = ["start", "Tips", "Login"];
export const MANIFEST = "resource/default.res.json";
export const ROOT = "resource/";
export const TITLE = `${ROOT}assets/image/loader/login.png`;
const START_FONTS = ["sans-start", "song-start"].map((name) => `${ROOT}font/${name}.woff2`);

/** The files that the page asks for first. */
export const FIRST_FILES = [TITLE, ...START_FONTS, MANIFEST];

/**
 * Asks for the files of the first screen. The client takes the answers from a list, and asks again for what has
 * failed. The requests have a low priority, so that the client's script comes first: it takes longest to run. When all
 * of them are here, the game's tables and script are fetched while the client makes the login screen.
 */
export async function askForFirstFiles(
  answers: Map<string, Promise<Response>>,
  addressOf: (url: string) => string,
  versions: Promise<unknown>,
  client: Promise<unknown>,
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
  const files = [...answers.values()].map(async (answer) => (await answer).clone().arrayBuffer());
  await Promise.all([client, ...files]);
  ask(ROOT + resources.gameTable.url);
  if (gameScript) await fetchScript(gameScript);
}
