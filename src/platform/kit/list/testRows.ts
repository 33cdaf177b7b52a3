import { resources } from "../../resources/Resources";
import { stage } from "../../stage/Stage";
import type { Button } from "../Button";
import "../build";
import type { ComponentData, NodeOptions, PackageData } from "../format";
import { addPackage } from "../Packages";
import { List } from "./List";

const row = (width: number, height: number): ComponentData => ({
  kind: "component",
  as: "button",
  size: [width, height],
  opaque: true,
  children: [{ type: "text", name: "title", box: [8, 8, width - 16, 32], options: { fontSize: 24 } }],
});

const rows: PackageData = { name: "Rows", pages: [], items: { Low: row(100, 50), High: row(100, 80) } };

const asUrl = (value: unknown) => `data:application/json,${encodeURIComponent(JSON.stringify(value))}`;

/** A package with the rows "Low", 100 × 50, and "High", 100 × 80. */
export async function loadTestRows(): Promise<void> {
  const manifest = {
    resources: { Rows: { url: asUrl(rows), kind: "json" } },
    groups: {},
  };
  await resources.loadManifest(asUrl(manifest), "");
  await resources.load("Rows");
  addPackage("Rows");
}

/** A list on the stage whose view is 100 × 200. */
export function showList(options: NodeOptions = {}): List<Button> {
  const list = new List<Button>();
  list.setSize(100, 200);
  list.apply({ item: "ui://Rows/Low", scroll: "vertical", ...options });
  return stage.root.addChild(list);
}
