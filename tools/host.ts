// Serves the client and runs all that stands around it, until the process that started it ends.
import { once } from "node:events";
import { startStandins } from "../standin/main";
import { noteRunning } from "./running";
import { serve, settingsOf } from "./serve";

declare global {
  /** The sources of the tool that runs, as `run.mjs` found them. */
  var toolFiles: readonly string[];
}

process.on("disconnect", () => process.exit());
if (process.connected === false) process.exit();
if (process.send) {
  // If the stand-ins can't start, this process ends here.
  await (await startStandins({ beginners: true })).stop();
  // A promise that nobody handles may have been rejected meanwhile. It ends this process before the next turn.
  await new Promise(setImmediate);
  process.send(toolFiles);
  // The last host keeps the port and the players until this message comes.
  await once(process, "message");
}

/** Delete the file to begin with a new town. */
const standins = await startStandins({ beginners: true, journal: "build/players.jsonl" });
const { url, port } = await serve(standins, Number(process.env.PORT ?? 8080)).catch((error: Error) => {
  console.warn(`${error.message}; another port will do`);
  return serve(standins);
});
noteRunning({ folder: process.cwd(), url, settings: JSON.stringify(settingsOf(standins)) });
console.log(`The client runs at ${url}`);
process.send?.(port);
