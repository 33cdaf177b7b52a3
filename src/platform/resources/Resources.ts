import { Texture } from "pixi.js";
import { readZip } from "../bytes/zip";
import { Emitter } from "../events/Emitter";
import { Sound } from "../sound/Sound";
import { stage } from "../stage/Stage";
import { getOrMake } from "../util/getOrMake";
import { decodePicture, type Pixels } from "./decodePicture";
import { fetchFile, NoFileError } from "./fetchFile";
import { LoadQueue, type Turn, Urgency } from "./LoadQueue";
import { PictureSource } from "./PictureSource";

declare module "../events/Emitter" {
  interface EventMap {
    groupProgress: GroupEvent;
    groupComplete: GroupEvent;
    groupError: GroupEvent;
    itemError: GroupEvent & { key: string };
  }
}

export interface GroupEvent {
  group: string;
  loaded: number;
  total: number;
}

/** The kinds of files, and what each becomes in memory. */
export interface ResourceKinds {
  image: Texture;
  json: unknown;
  text: string;
  bytes: Uint8Array;
  sound: Sound;
  /** The contents of an archive by name. */
  bundle: ReadonlyMap<string, Uint8Array>;
}

export type ResourceKind = keyof ResourceKinds;

/** The manifest: resources by key, groups as lists of keys, and bundles: archives with the files that travel in them. */
export interface ResourceManifest {
  resources: Record<string, { url: string; kind?: ResourceKind }>;
  groups: Record<string, string[]>;
  bundles?: Record<string, string[]>;
}

const kindByExtension: Record<string, ResourceKind> = {
  png: "image",
  jpg: "image",
  jpeg: "image",
  webp: "image",
  json: "json",
  txt: "text",
  csv: "text",
  mp3: "sound",
  zip: "bundle",
};

/** What reading a file gives; the pixels of an image still need a texture. */
interface Contents extends Omit<ResourceKinds, "image"> {
  image: Pixels;
}

const read: { [K in ResourceKind]: (answer: Response) => Promise<Contents[K]> } = {
  image: async (answer) => decodePicture(await answer.blob()),
  json: (answer) => answer.json(),
  text: (answer) => answer.text(),
  bytes: async (answer) => new Uint8Array(await answer.arrayBuffer()),
  bundle: async (answer) =>
    new Map(readZip(new Uint8Array(await answer.arrayBuffer())).map(({ name, bytes }) => [name, bytes])),
  sound: async (answer) => Sound.decode(new Uint8Array(await answer.arrayBuffer())),
};

/** The pauses between one try and the next. */
const PAUSES_MS = [500, 1000, 2000];
const LONGEST_PAUSE_MS = 10_000;

interface Load extends Turn {
  /** The file was released before it came. */
  isReleased?: boolean;
  file: Promise<ResourceKinds[ResourceKind]>;
}

/**
 * Files by manifest key or by URL. What was loaded stays in memory under its URL until it is released, and is then
 * there without waiting: `resources.get<"image">("resource/assets/image/itemIcon/1001.png")`. Only pictures that nobody
 * has seen for long give way to others; their textures stay, and get their pixels back when they are drawn.
 */
export class Resources extends Emitter {
  private manifest: ResourceManifest = { resources: {}, groups: {} };
  private root = "";
  /** The bundle in which each of these files travels. */
  private readonly bundleOf = new Map<string, string>();
  private readonly inMemory = new Map<string, ResourceKinds[ResourceKind]>();
  /** Each texture stays for good, so that everything that shows it gets its pixels back. */
  private readonly pictures = new Map<string, Texture<PictureSource>>();
  private readonly loading = new Map<string, Load>();
  /** Loaded groups; what they hold survives an unforced release. */
  private readonly loadedGroups = new Set<string>();
  private readonly queue = new LoadQueue();

  async loadManifest(url: string, root: string): Promise<void> {
    const answer = await insist(() => fetchFile(url));
    this.manifest = (await answer.json()) as ResourceManifest;
    this.root = root;
    for (const [bundle, files] of Object.entries(this.manifest.bundles ?? {})) {
      for (const file of files) this.bundleOf.set(file, bundle);
    }
  }

  groupSize(group: string): number {
    return this.manifest.groups[group]?.length ?? 0;
  }

  /** Makes a new group of the files in `groups` that are wanted now. */
  setPart(name: string, groups: readonly string[], wanted: ReadonlySet<string>): void {
    const keys = groups.flatMap((group) => this.manifest.groups[group] ?? []);
    this.manifest.groups[name] = keys.filter((key) => wanted.has(key));
  }

  /** Whether none of the group's pictures has given way to others. */
  isWhole(group: string): boolean {
    const keys = this.manifest.groups[group] ?? [];
    return keys.every((key) => this.pictures.get(this.urlOf(key))?.source.isHere !== false);
  }

  /** Gives what is in memory, without fetching anything. */
  get<K extends ResourceKind>(keyOrUrl: string): ResourceKinds[K] | null {
    return (this.present(this.urlOf(keyOrUrl)) as ResourceKinds[K] | undefined) ?? null;
  }

  /** A picture of known size, empty until its file has come. */
  picture(keyOrUrl: string, [width, height]: readonly [number, number], urgency?: number): Texture {
    const url = this.urlOf(keyOrUrl);
    const texture = this.textureOf(url, width, height);
    if (!texture.source.isHere) this.loadWhile(() => true, url, "image", urgency).catch(console.error);
    return texture;
  }

  /**
   * Parallel requests of one file share one load, which is as urgent as the most urgent of them. The promise fails when
   * the file can't be had even after a few more tries.
   */
  load<K extends ResourceKind>(
    keyOrUrl: string,
    kind?: K,
    urgency: number = Urgency.seen,
  ): Promise<ResourceKinds[K]> {
    const url = this.urlOf(keyOrUrl);
    const picture = this.pictures.get(url);
    if (picture) picture.source.isReleased = false;
    const known = this.present(url);
    if (known !== undefined) return Promise.resolve(known as ResourceKinds[K]);
    let load = this.loading.get(url);
    if (!load) {
      load = { urgency } as Load;
      this.loading.set(url, load);
      load.file = this.fetch(url, kind ?? this.kindOf(keyOrUrl), load);
    }
    load.isReleased = false;
    if (urgency > load.urgency) {
      load.urgency = urgency;
      this.queue.startNext();
    }
    return load.file as Promise<ResourceKinds[K]>;
  }

  /** Loads what stays on the screen: asks again, ever more slowly, until the file comes or isn't wanted any more. */
  async loadWhile<K extends ResourceKind>(
    isWanted: () => boolean,
    keyOrUrl: string,
    kind?: K,
    urgency?: number,
  ): Promise<ResourceKinds[K]> {
    for (let pauseMs = 4000; ; pauseMs = Math.min(2 * pauseMs, LONGEST_PAUSE_MS)) {
      try {
        return await this.load(keyOrUrl, kind, urgency);
      } catch (error) {
        if (error instanceof NoFileError || !isWanted()) throw error;
        await pause(pauseMs);
        if (!isWanted()) throw error;
      }
    }
  }

  /** Loads a group and raises its events. A group that failed can be loaded again. */
  async loadGroup(group: string, urgency: number = Urgency.asked): Promise<void> {
    const keys = this.manifest.groups[group];
    if (!keys) {
      // The listeners may still be about to subscribe.
      await Promise.resolve();
      this.emit("groupError", { group, loaded: 0, total: 0 });
      return;
    }
    const state = { group, loaded: 0, total: keys.length };
    const loads = keys.map((key) =>
      this.load(key, undefined, urgency).then(
        () => {
          state.loaded++;
          this.emit("groupProgress", { ...state });
        },
        () => this.emit("itemError", { ...state, key }),
      ),
    );
    await Promise.all(loads);
    const complete = state.loaded === state.total;
    if (complete) this.loadedGroups.add(group);
    this.emit(complete ? "groupComplete" : "groupError", state);
  }

  /** Fetches what the player may come to next into the browser's cache. It takes no memory until it is asked for. */
  fetchAhead(names: readonly string[]): void {
    const urgency = Urgency.later;
    for (const key of names.flatMap((name) => this.manifest.groups[name] ?? name)) {
      const url = this.urlOf(key);
      const fetching = this.queue.run({ urgency }, async () => {
        if (!this.present(url) && !this.loading.has(url)) await (await fetchFile(url, urgency)).arrayBuffer();
      });
      fetching.catch(() => {});
    }
  }

  /**
   * Frees a resource by key or URL, or all of a group. Unless forced, what another loaded group holds is kept.
   */
  release(name: string, forced = false): void {
    const keys = this.manifest.groups[name];
    this.loadedGroups.delete(name);
    for (const url of keys ? keys.map((key) => this.urlOf(key)) : [this.urlOf(name)]) {
      if (!forced && this.heldByGroup(url)) continue;
      const load = this.loading.get(url);
      if (load) load.isReleased = true;
      this.inMemory.delete(url);
      const picture = this.pictures.get(url);
      if (picture) picture.source.isReleased = true;
    }
  }

  /** How many files are still to come that somebody waits to see. */
  get awaited(): number {
    let count = 0;
    for (const [url, { urgency }] of this.loading)
      if (urgency >= Urgency.seen && this.kindOf(url) !== "sound") count++;
    return count;
  }

  /** While the title covers the screen, the network is free for what the title waits for. */
  set isCovered(isOn: boolean) {
    this.queue.least = isOn ? Urgency.seen : Urgency.later;
    this.queue.startNext();
  }

  private present(url: string): ResourceKinds[ResourceKind] | undefined {
    const picture = this.pictures.get(url);
    if (!picture) return this.inMemory.get(url);
    const { isHere, isReleased } = picture.source;
    return isHere && !isReleased ? picture : undefined;
  }

  private textureOf(url: string, width: number, height: number): Texture<PictureSource> {
    return getOrMake(this.pictures, url, () => {
      const bring = () => this.load(url, "image", Urgency.asked);
      return new Texture({ source: new PictureSource(width, height, bring) });
    });
  }

  private heldByGroup(url: string): boolean {
    for (const group of this.loadedGroups) {
      if (this.manifest.groups[group]?.some((key) => this.urlOf(key) === url)) return true;
    }
    return false;
  }

  private urlOf(keyOrUrl: string): string {
    const entry = this.manifest.resources[keyOrUrl];
    return entry ? this.root + entry.url : keyOrUrl;
  }

  private kindOf(keyOrUrl: string): ResourceKind {
    const kind = this.manifest.resources[keyOrUrl]?.kind;
    if (kind) return kind;
    const path = this.urlOf(keyOrUrl).split("?", 1)[0] as string;
    return kindByExtension[path.slice(path.lastIndexOf(".") + 1).toLowerCase()] ?? "bytes";
  }

  private async unpack(bundle: string, url: string, kind: ResourceKind, urgency: number) {
    const files = await this.load(bundle, "bundle", urgency);
    const file = files.get(url.split("?", 1)[0] as string) as Uint8Array<ArrayBuffer> | undefined;
    if (!file) throw new NoFileError(`${url} isn't in ${bundle}`);
    return read[kind](new Response(file));
  }

  private async fetch(url: string, kind: ResourceKind, load: Load) {
    try {
      const bundle = this.bundleOf.get(url.split("?", 1)[0] as string);
      const contents = await (bundle
        ? this.unpack(bundle, url, kind, load.urgency)
        : insist(() => this.queue.run(load, async () => read[kind](await fetchFile(url, load.urgency)))));
      if (kind === "image") {
        const pixels = contents as Pixels;
        const texture = this.textureOf(url, pixels.width, pixels.height);
        texture.source.take(pixels, load.isReleased);
        if (texture.source.isHere) stage.prepare(texture);
        return texture;
      }
      if (!load.isReleased) this.inMemory.set(url, contents);
      return contents;
    } finally {
      this.loading.delete(url);
    }
  }
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Tries a few times, so that no file is lost when the connection is gone for a moment. */
async function insist<T>(attempt: () => Promise<T>): Promise<T> {
  for (const pauseMs of PAUSES_MS) {
    try {
      return await attempt();
    } catch (error) {
      if (error instanceof NoFileError) throw error;
    }
    await pause(pauseMs);
  }
  return attempt();
}

export const resources = new Resources();
