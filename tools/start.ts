// npm start: runs the client with everything around it. What changes is built again and shows after a reload.
import { type ChildProcess, execFile, fork } from "node:child_process";
import { once } from "node:events";
import { existsSync, type FSWatcher, readdirSync, watch } from "node:fs";
import { join } from "node:path";
import type { Step } from "./build";
import { runningAt } from "./running";

/** What a change in a folder asks for: steps of the build, and a new host where its own code or data changed. */
const watched: Record<string, (Step | "host")[]> = {
  src: ["classes", "screens", "script", "fonts"],
  "src/data": ["tables"],
  "src/net/messages": ["messages", "script", "host"],
  "src/shell": ["shellPages"],
  "content/art": ["screens", "map", "shellPages", "host"],
  "content/map": ["map", "host"],
  "content/screens": ["screens", "fonts"],
  "content/sound": ["host"],
  "content/tables": ["screens", "tables", "map", "fonts", "host"],
  standin: ["host"],
};
// With the build's own code, anything may change.
watched.tools = ["config", ...Object.values(watched).flat()];

/** Files that an editor keeps beside the one that is open, such as ".mail.ts.swp". */
const ofEditors = /^[.#]|~$/;

const due = new Set<Step | "host">();
const watchers: FSWatcher[] = [];
let host: ChildProcess | undefined;
/** The build or the new host that is underway. */
let underway: ChildProcess | undefined;
const PATIENCE_MS = 15_000;
/** How long a build or a new host may go on after the next change. */
let patienceMs = PATIENCE_MS;
/** The files of the host's code, which shares rules with the client. */
let ofHost: readonly string[] = [];
let timer: NodeJS.Timeout | undefined;

/** Runs a tool in a process of its own, where it reads the drawings, plans and messages as they are now. */
const run = (tool: string, ...options: string[]) => fork("tools/run.mjs", [tool, ...options]);

/** What has failed is tried again after the next change. */
function postpone(failed: readonly (Step | "host")[]): void {
  for (const one of failed) due.add(one);
  if (underway?.killed) return;
  if (!host?.connected) console.log("The client starts once this is mended.");
  else if (due.has("host")) console.log("The last server goes on until this is mended.");
}

/** Builds what is due, then starts a new host if one is due. */
async function catchUp(): Promise<void> {
  if (!host?.connected) due.add("host");
  // If somebody has emptied the folder, everything is due again.
  if (!existsSync("build/site")) for (const one of Object.values(watched).flat()) due.add(one);
  const steps = [...due].filter((one) => one !== "host");
  for (const step of steps) due.delete(step);
  if (steps.length > 0 && !(await builds(steps))) postpone(steps);
  // Whatever else is due by now has changed during the build, and is built next.
  else if (due.has("host") && due.size === 1) await startHost();
  if (due.size > 0) return;
  patienceMs = PATIENCE_MS;
  // Whoever only plays needs no check.
  if (timer) {
    const change = timer;
    checks = checks.then(() => checkTypes(change));
  }
}

/** Tells type errors, with which the client runs all the same. After a further change only the next check counts. */
async function checkTypes(change: typeof timer): Promise<void> {
  if (change !== timer) return;
  const options = ["--singleThreaded", "--incremental", "--tsBuildInfoFile", "build/types.tsbuildinfo"];
  const errors = await new Promise<string>((tell) => {
    execFile("node_modules/.bin/tsc", options, (error, stdout) => tell(error ? stdout : "no type errors\n"));
  });
  if (change !== timer) return;
  timer = undefined;
  process.stdout.write(errors);
}

async function builds(steps: readonly string[] = []): Promise<boolean> {
  if (steps.length) console.log(`Building ${steps.join(", ")} …`);
  underway = run("tools/build.ts", ...steps);
  const [code] = await once(underway, "exit");
  return code === 0;
}

/** The last host serves until the new one is ready. If the new one's code has a mistake, the last one goes on. */
async function startHost(): Promise<void> {
  due.delete("host");
  const next = run("tools/host.ts");
  underway = next;
  const [files] = await Promise.race([once(next, "message"), once(next, "exit").then(() => [])]);
  if (!files || next.killed) {
    postpone(["host"]);
    return;
  }
  underway = undefined;
  if (host?.connected) {
    host.kill();
    await once(host, "exit");
  }
  host = next;
  ofHost = files;
  host.send("begin");
  // Open pages find the next host at the same address, even if another port had to do.
  host.once("message", (port) => {
    process.env.PORT = String(port);
  });
}

/** Folder by folder, and anew after each change: a recursive watcher loses sight of files that editors replace. */
function watchAll(): void {
  const last = watchers.splice(0);
  for (const [root, wanted] of Object.entries(watched)) {
    const inside = readdirSync(root, { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isDirectory())
      .map((entry) => join(entry.parentPath, entry.name));
    for (const folder of [root, ...inside])
      watchers.push(watch(folder, (_, file) => changed(wanted, folder, file ?? "")));
  }
  // The last watchers end after the new ones have begun, so that no change is missed.
  for (const watcher of last) watcher.close();
}

function changed(wanted: readonly (Step | "host")[], folder: string, file: string): void {
  if (ofEditors.test(file)) return;
  for (const one of wanted) due.add(one);
  if (ofHost.includes(join(folder, file))) due.add("host");
  clearTimeout(timer);
  timer = setTimeout(() => {
    watchAll();
    // The very first build takes as long as it takes.
    if (host) setTimeout(endLoop, patienceMs, underway);
    work = work.then(catchUp);
  }, 200);
}

/** Ends a build that still runs: a half-typed loop may run for ever. On a slow machine, the next one gets more time. */
function endLoop(last: ChildProcess | undefined): void {
  if (last === underway && last?.kill()) patienceMs *= 2;
}

async function begin(): Promise<void> {
  const isBuilt = await builds();
  // Only now, since another `npm start` may have been building, too.
  const running = await runningAt();
  if (running) {
    console.log(`The client runs already at ${running}`);
    process.exit();
  }
  if (isBuilt) await catchUp();
  else postpone(Object.values(watched).flat());
  run("tools/drawAhead.ts");
}

watchAll();
let checks = Promise.resolve();
let work = begin();
