// Runs all tests, or those that are named as Vitest wants it. A journey that fails begins anew with another client, for
// its cases build on each other: on a busy machine a finger may come too late, but a fault comes again.
import { createVitest, parseCLI } from "vitest/node";

const { filter, options } = parseCLI(["vitest", "run", ...process.argv.slice(2)]);
const vitest = await createVitest("test", { ...options, watch: false });
await vitest.start(filter);
const { state } = vitest;
const errors = state.getUnhandledErrors().length;

const unlucky = state.getTestModules().filter((one) => one.project.name === "journeys" && !one.ok());
if (unlucky.length) {
  console.log(`Once more: ${unlucky.map(({ relativeModuleId }) => relativeModuleId).join(", ")}`);
  await vitest.runTestSpecifications(unlucky.map((one) => one.toTestSpecification()));
}
const isFine = !errors && state.getTestModules().every((one) => one.ok());
await vitest.close();
process.exitCode = isFine ? 0 : 1;
