// Living figures of everybody whose portrait the game shows.
import { portrait } from "../people/figure";
import { characterOf } from "../pictures/cast";
import { rasterise } from "../raster";
import { body, PICTURE_HEIGHT, PICTURE_WIDTH } from "./body";
import { golem } from "./golem";

/** Those who appear only here. */
const others: Readonly<Record<string, () => string>> = { Boss_ShiTouRen: golem };

const text = (content: string) => ({ key: content, make: () => new TextEncoder().encode(content) });

const files: Record<string, (name: string) => { key: string; make(): Uint8Array }> = {
  png(name) {
    const { svg } = portrait(others[name]?.() ?? characterOf(name).draw("full"), "full", PICTURE_WIDTH);
    return { key: svg, make: () => rasterise(svg) };
  },
  atlas: (name) => text(`${name}.png\nbody 0 0 ${PICTURE_WIDTH} ${PICTURE_HEIGHT}\n`),
  json: () => text(JSON.stringify(body)),
};

/** The file for a path such as "resource/assets/spine/hero_2001.atlas". */
export function skeletonFile(path: string): { key: string; make(): Uint8Array } | undefined {
  const [, name = "", extension = ""] = /^resource\/assets\/spine\/([^/]+)\.(\w+)$/.exec(path) ?? [];
  return files[extension]?.(name);
}
