import { existsSync } from "node:fs";
import { dirname, resolve } from "node:path";
import type { Plugin } from "esbuild";

/** While several people write at once: a module that isn't there yet exports empty classes. The type check still tells. */
export const unwrittenPlugin: Plugin = {
  name: "unwritten",
  setup(build) {
    build.onResolve({ filter: /^\.\.?\// }, ({ path, importer, resolveDir }) => {
      if (!importer.includes("/src/")) return undefined;
      const file = resolve(resolveDir || dirname(importer), path);
      if (["", ".ts", ".js", "/index.ts", ".json"].some((end) => existsSync(file + end))) return undefined;
      console.warn(`not written yet: ${path} (asked for by ${importer})`);
      return { path: file, namespace: "unwritten" };
    });
    build.onLoad({ filter: /.*/, namespace: "unwritten" }, () => ({
      contents: "module.exports = new Proxy({}, { get: (_, name) => name !== '__esModule' && class {} });",
    }));
  },
};
