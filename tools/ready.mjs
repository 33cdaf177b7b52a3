// Installs what the lock file asks for when it isn't there yet. Runs before every npm command of the project.
import { spawnSync } from "node:child_process";
import { existsSync, lstatSync, readFileSync, unlinkSync } from "node:fs";

// Even a Node.js that is too old has to understand this file, so it can't use "?.".
const [major, minor] = process.versions.node.split(".").map(Number);
if (major < 20 || major === 21 || (major === 20 && minor < 19) || (major === 22 && minor < 12)) {
  console.error(`This needs Node.js 20.19, or 22.12 or later, but runs with ${process.version}.`);
  process.exit(1);
}

const packagesIn = (lock) => (existsSync(lock) ? JSON.parse(readFileSync(lock, "utf8")).packages : {});

const wanted = packagesIn("package-lock.json");
/** Written by npm at the end of each installation. */
const installed = packagesIn("node_modules/.package-lock.json");
const lacks = ([path, { version, optional }]) =>
  path && !optional && (!installed[path] || installed[path].version !== version);
process.report.excludeNetwork = true;
/** Alpine has another C library than most. */
const isMusl = process.platform === "linux" && !process.report.getReport().header.glibcVersionRuntime;
/** Whether this system's own program is missing: the folder may come from another system, or from an older Node.js. */
const lacksProgram = (name) => {
  const isOwn = ([path, { libc }]) =>
    path.startsWith(`node_modules/${name}${process.platform}-${process.arch}`) &&
    (!libc || libc.includes("musl") === isMusl);
  return Object.entries(wanted).some(isOwn) && !Object.entries(installed).some(isOwn);
};
if (Object.entries(wanted).some(lacks) || ["@esbuild/", "@rolldown/binding-"].some(lacksProgram)) {
  console.log("Installing packages …");
  // If this clone only links to another one's folder, npm would empty that.
  if (existsSync("node_modules") && lstatSync("node_modules").isSymbolicLink()) unlinkSync("node_modules");
  // Nearly all packages are for development, which some environments leave out.
  const install = "npm ci --include=dev --include=optional --no-audit --no-fund --loglevel=error";
  const { status } = spawnSync(install, { stdio: "inherit", shell: true });
  if (status !== 0) {
    console.error("The packages couldn't be installed: see above what npm tells.");
    process.exit(1);
  }
}
