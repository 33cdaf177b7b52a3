// Draws what a player meets first while he still reads the title, so that no screen has to wait for it.
import { setPriority } from "node:os";
import { askedFiles } from "./askedFiles";
import { madeFile } from "./madeFile";

setPriority(19);
process.on("disconnect", () => process.exit());

/** The scenes at home and outside take longest. Then come the first road and those who are met there, then people. */
const first = [
  /place\/(courts|suburb|harbour)/,
  /twoBuild\/pass_([a-z_]+)_1[_.]/,
  /mid_carriage_1\//,
  /mid_road_boss_\d\/(run|stand|hit|death)/,
  /image\/(half|head)\/(hero|noble)_/,
  /image\/itemIcon\//,
  /image\/full\/hero_/,
];
const asked = [...askedFiles()];
for (const kind of first) for (const path of asked.filter((one) => kind.test(one))) await madeFile(path);
process.exit();
