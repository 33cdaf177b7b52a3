// npm run check: plays what npm run build wrote behind a plain web server, opens every panel, and tells what is missing.
import { Client } from "../journeys/Client";
import { released } from "./release";

const client = await Client.start({ release: released });
await client.openAll();
await client.enter();
const standing = await client.showing();
const panels = await client.panels();
let told = 0;
for (const [i, panel] of panels.entries()) {
  await client.call(panel);
  await client.settled();
  if (!standing.includes(panel)) await client.close(panel);
  console.log([`${i + 1}/${panels.length} ${panel}`, ...client.missing.slice(told)].join("\n    missing: "));
  told = client.missing.length;
}
const { missing } = client;
await client.stop();
console.log(missing.length ? `${missing.length} files are missing` : "nothing is missing");
process.exit(missing.length ? 1 : 0);
