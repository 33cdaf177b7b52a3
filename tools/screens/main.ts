// Compiles screens: node tools/run.mjs tools/screens/main.ts [Package …]
import { compileScreens } from "./compileScreens";

const only = process.argv.slice(2);
const { packages, warnings } = await compileScreens("build/www/resource/ui", only.length > 0 ? { only } : {});
for (const warning of warnings) console.warn(warning);
console.log(`${packages.length} packages`);
