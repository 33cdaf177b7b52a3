import { resources } from "../resources/Resources";
import "./build";
import type { ComponentData, ItemData, NodeData, NodeType, PackageData } from "./format";
import { addPackage } from "./Packages";

const urlOf = (blob: Blob) => URL.createObjectURL(blob);

/**
 * Puts a package into memory and adds it. The first page of its atlas is 64 × 64 pixels, a red left and a green right
 * half; others aren't there.
 */
export async function givePackage(
  name: string,
  items: Record<string, ItemData>,
  pages: PackageData["pages"] = [[64, 64]],
): Promise<void> {
  const canvas = new OffscreenCanvas(64, 64);
  const context = canvas.getContext("2d") as OffscreenCanvasRenderingContext2D;
  context.fillStyle = "#ff0000";
  context.fillRect(0, 0, 32, 64);
  context.fillStyle = "#00ff00";
  context.fillRect(32, 0, 32, 64);
  const manifest = {
    resources: {
      [name]: { url: urlOf(new Blob([JSON.stringify({ name, pages, items })])), kind: "json" },
      [`${name}_atlas0`]: { url: urlOf(await canvas.convertToBlob()), kind: "image" },
    },
    groups: {},
  };
  await resources.loadManifest(urlOf(new Blob([JSON.stringify(manifest)])), "");
  await Promise.all([resources.load(name), resources.load(`${name}_atlas0`)]);
  addPackage(name);
}

export const component = (children: NodeData[], more: Partial<ComponentData> = {}): ComponentData => ({
  kind: "component",
  size: [100, 100],
  children,
  ...more,
});

export const node = (type: NodeType, name: string, more: Partial<NodeData> = {}): NodeData => ({
  type,
  name,
  box: [0, 0, 10, 10],
  ...more,
});
