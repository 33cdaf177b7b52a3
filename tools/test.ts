// Runs all tests, or those that are named as Vitest wants it. A journey that fails begins anew with another client, for
// its cases build on each other. If it passes then, it is listed at the end all the same, since something went wrong.
import { createVitest, parseCLI } from "vitest/node";

const { filter, options } = parseCLI(["vitest", "run", ...process.argv.slice(2)]);
const vitest = await createVitest("test", { ...options, watch: false });
await vitest.start(filter);
const { state } = vitest;
const errors = state.getUnhandledErrors().length;

const unlucky = state.getTestModules().filter((one) => one.project.name === "journeys" && !one.ok());
const firstErrors = unlucky.map((one) => {
  const [test] = one.children.allTests("failed");
  const [error] = test?.result().errors ?? one.errors();
  return `  ${one.relativeModuleId}, ${test?.name ?? "before its tests"}: ${error?.message.split("\n", 1)}`;
});
if (unlucky.length) await vitest.runTestSpecifications(unlucky.map((one) => one.toTestSpecification()));
const isFine = !errors && state.getTestModules().every((one) => one.ok());
await vitest.close();
const request = "Needed a second try. Real faults have hidden there: look into each until you know why.";
if (unlucky.length) console.log([request, ...firstErrors].join("\n"));
process.exitCode = isFine ? 0 : 1;
