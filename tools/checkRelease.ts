// npm run check: plays what npm run build wrote behind a plain web server, opens every panel, and tells what is missing
// and what errors there are.
import { existsSync } from "node:fs";
import { Client } from "../journeys/Client";
import { released } from "./release";

if (!existsSync(released)) {
  console.error("There is no release yet: npm run build writes one.");
  process.exit(1);
}
const client = await Client.start({ release: released });
await client.openAll();
await client.enter();
const standing = await client.showing();
const panels = await client.panels();
let failed = 0;
for (const [i, panel] of panels.entries()) {
  await client.call(panel);
  await client.settled();
  if (!standing.includes(panel)) await client.close(panel);
  // The browser reports missing files, too, but without their names.
  const errors = client.errors.splice(0).filter((error) => !error.includes("responded with a status of"));
  // The first panel also tells the faults of the start.
  const faults = [...client.missing.splice(0).map((file) => `missing: ${file}`), ...errors];
  console.log([`${i + 1}/${panels.length} ${panel}`, ...faults].join("\n    "));
  if (faults.length) failed++;
}
await client.stop();
console.log(failed ? `${failed} panels FAILED` : "nothing is missing, and there are no errors");
process.exit(failed ? 1 : 0);
