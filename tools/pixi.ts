import { dirname } from "node:path";
import type { Plugin } from "esbuild";

/**
 * Leaves out what the renderer loads for pages in general: touches, helps for screen readers, HTML elements, sheets of
 * sprites.
 */
export const pixiPlugin: Plugin = {
  name: "pixi",
  setup(build) {
    build.onLoad({ filter: /pixi\.js[\\/]lib[\\/]spritesheet[\\/]init\.mjs$/ }, () => ({ contents: "" }));
    build.onLoad({ filter: /pixi\.js[\\/]lib[\\/]environment-\w+[\\/]\w+All\.mjs$/ }, ({ path }) => ({
      contents: 'import "../rendering/init.mjs";\nimport "../filters/init.mjs";',
      resolveDir: dirname(path),
    }));
  },
};
