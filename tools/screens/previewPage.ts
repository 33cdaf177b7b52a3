// Runs in the browser of the preview: shows one item at a time, made by the client's own kit.
import "../../src/platform/kit/build";
import type { Component } from "../../src/platform/kit/Component";
import { addPackage, createObject } from "../../src/platform/kit/Packages";
import { resources } from "../../src/platform/resources/Resources";
import { stage } from "../../src/platform/stage/Stage";
import { loadFonts } from "../../src/platform/text/fonts";
import type { Request } from "./preview";

declare global {
  /** This file, as the page knows it. */
  var preview: { start: typeof start; show: typeof show };
}

let shown: Component | null = null;

export async function start(packages: string[]): Promise<void> {
  await resources.loadManifest("/resource/default.res.json", "/resource/");
  const fonts = (["start", "town", "rest"] as const).map((part) => loadFonts(part, "/resource/font/"));
  await Promise.all([...packages.map((name) => resources.load(name)), ...fonts]);
  for (const name of packages) addPackage(name);
  await stage.open(document.body);
}

/** Shows an item, smaller if it is too wide. Returns its size on the stage; nothing when there is no such item. */
export function show({ item, size, pages }: Request): [number, number] | undefined {
  shown?.dispose();
  shown = createObject(item) as Component | null;
  if (!shown) return undefined;
  if (size) shown.setSize(...size);
  for (const [name, page] of Object.entries(pages)) {
    const controller = shown.getController(name);
    if (!controller) console.error(`${item} has no controller "${name}"`);
    else if (controller.pages.includes(page)) controller.selectedPage = page;
    else controller.selectedIndex = Number(page);
  }
  const scale = Math.min(1, stage.width / shown.width);
  shown.scaleX = scale;
  shown.scaleY = scale;
  stage.root.addChild(shown);
  return [shown.width * scale, shown.height * scale];
}
