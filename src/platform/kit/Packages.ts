import { Rectangle, Texture } from "pixi.js";
import type { ClipFrames } from "../display/MovieClip";
import { resources } from "../resources/Resources";
import type { Component } from "./Component";
import { type ClipData, type ItemData, type PackageData, type PictureData, pageKey } from "./format";
import { pagesWithin } from "./itemsWithin";
import type { KitPart } from "./KitObject";

interface Package {
  data: PackageData;
  /** Atlas pages that something has asked for. */
  pages: Texture[];
}

/** One thing of a package: a component, picture or clip. */
export interface PackageItem {
  /** "Package/Item" */
  address: string;
  data: ItemData;
  home: Package;
}

// biome-ignore lint/suspicious/noExplicitAny: whatever its children are
type ComponentClass = new () => Component<any>;

const packages = new Map<string, Package>();
const classes = new Map<string, ComponentClass>();
const textures = new WeakMap<PictureData, Texture>();
const clips = new WeakMap<ClipData, ClipFrames>();

/** "ui://Package/Item", the scheme in any case, or just "Package/Item". */
const addressOf = (url: string) => url.replace(/^ui:\/\//i, "");

export const isPackageUrl = (url: string) => /^ui:\/\//i.test(url);

/** Takes a package from the resources in memory; false when they aren't there. Adding it again changes nothing. */
export function addPackage(name: string): boolean {
  if (packages.has(name)) return true;
  const data = resources.get<"json">(name) as PackageData | null;
  if (!data) return false;
  packages.set(name, { data, pages: [] });
  return true;
}

/** What the player waits to see is loaded before files that may be needed later. */
const SEEN_PRIORITY = 1;

export function findItem(url: string): PackageItem | null {
  const address = addressOf(url);
  const slash = address.indexOf("/");
  const found = packages.get(address.slice(0, slash));
  const data = found?.data.items[address.slice(slash + 1)];
  return data ? { address, data, home: found } : null;
}

/** The resource keys of the atlas pages that an item shows by its design. */
export const pagesOf = (url: string) => pagesWithin([addressOf(url)], (address) => findItem(address)?.data);

/** The atlas page on which a picture or clip lies. */
export function atlasOf({ data, home }: PackageItem): Texture {
  const page = "page" in data ? (data.page ?? 0) : 0;
  const key = pageKey(home.data.name, page);
  home.pages[page] ??= resources.picture(key, home.data.pages[page] ?? [1, 1], SEEN_PRIORITY);
  return home.pages[page];
}

/** Every component that is made of this item from now on is of this class. */
export function bindClass(url: string, Class: ComponentClass): void {
  classes.set(addressOf(url), Class);
}

export const classOf = (address: string): ComponentClass | undefined => classes.get(address);

/** The pictures of an atlas keep their size in whole design pixels, however finely they were drawn. */
export function textureOf(data: PictureData, { source }: Texture): Texture {
  let texture = textures.get(data);
  if (!texture || texture.source !== source) {
    const { frame, resolution = 1 } = data;
    const [, , width, height] = frame;
    texture = new Texture({
      source,
      frame: new Rectangle(...frame),
      orig: new Rectangle(0, 0, Math.floor(width / resolution), Math.floor(height / resolution)),
    });
    textures.set(data, texture);
  }
  return texture;
}

export function framesOf(data: ClipData, atlas: Texture): ClipFrames {
  let clip = clips.get(data);
  if (!clip) {
    const frames = data.frames.map((frame) => ({ texture: textureOf(frame, atlas), x: 0, y: 0, hold: 1 }));
    clip = { frameRate: data.frameRate, frames };
    clips.set(data, clip);
  }
  return clip;
}

/** The picture of an item, or none. */
export function itemTexture(url: string): Texture | null {
  const item = findItem(url);
  return item?.data.kind === "picture" ? textureOf(item.data, atlasOf(item)) : null;
}

type Build = (item: PackageItem) => KitPart;
let build: Build | undefined;

/** `build.ts` knows every class of the kit and registers itself here. */
export function setBuilder(builder: Build): void {
  build = builder;
}

/** Makes what a package describes; null when it has no such item. */
export function createObject(url: string): KitPart | null {
  const item = findItem(url);
  return item && build ? build(item) : null;
}
