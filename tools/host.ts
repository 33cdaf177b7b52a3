// Serves the client and runs all that stands around it, until the process that started it ends.
import { once } from "node:events";
import { startStandins } from "../standin/main";
import { noteRunning } from "./running";
import { serve, settingsOf } from "./serve";

process.on("disconnect", () => process.exit());
if (process.connected === false) process.exit();
if (process.send) {
  process.send("ready");
  // The last host keeps the port and the players until this message comes.
  await once(process, "message");
}

/** Delete the file to begin with a new town. */
const standins = await startStandins({ beginners: true, journal: "build/players.jsonl" });
const port = Number(process.env.PORT ?? 8080);
const { url } = await serve(standins, port).catch((error: Error) => {
  console.warn(`${error.message}; another port will do`);
  return serve(standins);
});
noteRunning({ folder: process.cwd(), url, settings: JSON.stringify(settingsOf(standins)) });
console.log(`The client runs at ${url}`);
