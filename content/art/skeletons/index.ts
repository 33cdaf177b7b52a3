// Living figures of everybody whose portrait the game shows.
import { type Layers, layersOf } from "../people/figure";
import { characterOf } from "../pictures/cast";
import { rasterise } from "../raster";
import { golem } from "./golem";
import { atlas, inOne, type Pieces, page, piecesOf } from "./pieces";
import { skeletonOf } from "./skeleton";

interface Figure {
  pieces: Pieces;
  isChild: boolean;
  draw(): Partial<Layers>;
}

/** Those who appear only here. */
const others: Readonly<Record<string, Figure>> = {
  Boss_ShiTouRen: { pieces: inOne, isChild: false, draw: () => ({ body: golem() }) },
};

function figureOf(name: string): Figure {
  const other = others[name];
  if (other) return other;
  const { person, draw } = characterOf(name);
  if (!person) return { pieces: inOne, isChild: false, draw: () => ({ body: draw("full") }) };
  const isChild = person.age === "child";
  return { pieces: piecesOf(isChild), isChild, draw: () => layersOf(person, "full") };
}

const text = (content: string) => ({ key: content, make: () => new TextEncoder().encode(content) });

const files: Record<string, (name: string, figure: Figure) => { key: string; make(): Uint8Array }> = {
  png(_, { pieces, draw }) {
    const svg = page(pieces, draw());
    return { key: svg, make: () => rasterise(svg) };
  },
  atlas: (name, { pieces }) => text(atlas(name, pieces)),
  json: (_, { pieces, isChild }) => text(JSON.stringify(skeletonOf(pieces, isChild))),
};

/** The file for a path such as "resource/assets/spine/hero_2001.atlas". */
export function skeletonFile(path: string): { key: string; make(): Uint8Array } | undefined {
  const [, name = "", extension = ""] = /^resource\/assets\/spine\/([^/]+)\.(\w+)$/.exec(path) ?? [];
  return files[extension]?.(name, figureOf(name));
}
