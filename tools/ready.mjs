// Installs what the lock file asks for when it isn't there yet. Runs before every npm command of the project.
import { execSync } from "node:child_process";
import { existsSync, readFileSync } from "node:fs";

const packagesIn = (lock) => (existsSync(lock) ? JSON.parse(readFileSync(lock, "utf8")).packages : {});

/** Written by npm at the end of each installation. */
const installed = packagesIn("node_modules/.package-lock.json");
const lacks = ([path, { version, optional }]) => path && !optional && installed[path]?.version !== version;
if (Object.entries(packagesIn("package-lock.json")).some(lacks)) {
  console.log("Installing packages …");
  // Nearly all are for development, which some environments leave out.
  execSync("npm ci --include=dev --include=optional --no-audit --no-fund --loglevel=error", {
    stdio: "inherit",
  });
}
