// npm run look -- <Panel> [parameter …]: opens the client at a panel and writes a picture of it.
// Several panels: separated by a comma. --all: every panel that exists. --size=750x1624 for another screen.
// --unanswered: with all answers on their way. Whatever a panel tells then must be true; its texts are listed.
// --do="setlevel 12;gitem 1001 5": what the developer console does for a newcomer first. Else every panel opens.
import { mkdirSync } from "node:fs";
import { Client } from "../journeys/Client";
import type { PanelName } from "../src/core/registry/PanelResCfg";
import type { Display } from "../src/platform/display/Display";

const options = process.argv.slice(2).filter((word) => word.startsWith("--"));
const [names = "", ...params] = process.argv.slice(2).filter((word) => !word.startsWith("--"));
const option = (name: string) =>
  options.find((word) => word.startsWith(`--${name}=`))?.slice(name.length + 3);
const size = option("size")?.split("x").map(Number) ?? [750, 1334];

const client = await Client.start({ width: size[0], height: size[1], sharpness: 1, pace: 1 });
const role = await client.role();
const commands = option("do");
if (commands === undefined) await client.openAll();
for (const command of commands?.split(";") ?? []) {
  if (!role.server.command(role, command)) throw new Error(`the console doesn't know "${command}"`);
}
await client.enter();
const panels = options.includes("--all")
  ? await client.panels()
  : (names.split(",").filter(Boolean) as PanelName[]);
mkdirSync("build/look", { recursive: true });

/** Panels that stay open behind the others. */
const standing = await client.showing();

/** The client only warns when a panel doesn't open, so the reasons are collected here. */
const warnings: string[] = [];
client.page.on("console", (message) => {
  if (message.type() === "warning") warnings.push(message.text());
});

let failed = 0;
for (const panel of panels.length ? panels : (["MainView"] as const)) {
  warnings.length = 0;
  const file = `build/look/${panel}.png`;
  let opened = false;
  const look = async () => {
    opened = await client.open(panel, params.map(readParam));
    await client.picture(file);
    if (options.includes("--unanswered")) console.log(panel, await texts(panel));
  };
  if (options.includes("--unanswered")) await client.standins.game.holdWhile(look);
  else await look();
  // The first panel also tells the errors of the start.
  const errors = client.errors.splice(0);
  const result = opened && !errors.length ? file : `FAILED ${opened ? "" : "(didn't open) "}${file}`;
  console.log([panel.padEnd(28) + result, ...errors, ...(opened ? [] : warnings)].join("\n    "));
  if (!opened || errors.length) failed++;
  if (!standing.includes(panel)) await client.close(panel);
}
await client.stop();
process.exit(failed ? 1 : 0);

/** All that a panel tells, in the order of drawing. */
function texts(panel: PanelName): Promise<string> {
  return client.page.evaluate((name) => {
    const told: string[] = [];
    const left: (Display & { text?: unknown })[] = [App.ViewMgr.viewClzObj(name) ?? App.stage.root];
    for (let at = left.pop(); at; at = left.pop()) {
      if (!at.isSeen) continue;
      if (typeof at.text === "string" && at.text) told.push(at.text);
      left.push(...at.children.toReversed());
    }
    return told.join(" | ");
  }, panel);
}

/** Parameters are JSON where they can be, else text. */
function readParam(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
