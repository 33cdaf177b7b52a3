import { Texture } from "pixi.js";
import { Emitter } from "../events/Emitter";
import { Sound } from "../sound/Sound";
import { getOrMake } from "../util/getOrMake";
import { LoadQueue } from "./LoadQueue";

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

/** Each kind and what stands in memory for it. */
export interface ResourceKinds {
  image: Texture;
  json: unknown;
  text: string;
  bytes: Uint8Array;
  sound: Sound;
}

export type ResourceKind = keyof ResourceKinds;

/** The manifest: resources by key, and groups as lists of keys. */
export interface ResourceManifest {
  resources: Record<string, { url: string; kind?: ResourceKind }>;
  groups: Record<string, string[]>;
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
};

const read: { [K in ResourceKind]: (answer: Response) => Promise<ResourceKinds[K]> } = {
  image: async (answer) => Texture.from(await createImageBitmap(await answer.blob())),
  json: (answer) => answer.json(),
  text: (answer) => answer.text(),
  bytes: async (answer) => new Uint8Array(await answer.arrayBuffer()),
  sound: async (answer) => Sound.decode(new Uint8Array(await answer.arrayBuffer())),
};

/**
 * Files by manifest key or by URL. What was loaded stays in memory under its URL until it is released, and is
 * then there without waiting: `resources.get<"image">("resource/assets/image/item/1001.png")`.
 */
export class Resources extends Emitter {
  private manifest: ResourceManifest = { resources: {}, groups: {} };
  private root = "";
  private readonly inMemory = new Map<string, ResourceKinds[ResourceKind]>();
  private readonly loading = new Map<string, Promise<ResourceKinds[ResourceKind]>>();
  /** Loaded groups; what they hold survives an unforced release. */
  private readonly loadedGroups = new Set<string>();
  private readonly queue = new LoadQueue();

  async loadManifest(url: string, root: string): Promise<void> {
    const answer = await fetchOk(url);
    this.manifest = (await answer.json()) as ResourceManifest;
    this.root = root;
  }

  groupSize(group: string): number {
    return this.manifest.groups[group]?.length ?? 0;
  }

  /** What stands in memory, without fetching anything. */
  get<K extends ResourceKind>(keyOrUrl: string): ResourceKinds[K] | null {
    return (this.inMemory.get(this.urlOf(keyOrUrl)) as ResourceKinds[K] | undefined) ?? null;
  }

  /** Parallel requests of one file share one load. The promise fails when the file can't be had. */
  load<K extends ResourceKind>(keyOrUrl: string, kind?: K, priority = 0): Promise<ResourceKinds[K]> {
    const url = this.urlOf(keyOrUrl);
    const known = this.inMemory.get(url);
    if (known !== undefined) return Promise.resolve(known as ResourceKinds[K]);
    return getOrMake(this.loading, url, () =>
      this.fetch(url, kind ?? this.kindOf(keyOrUrl), priority),
    ) as Promise<ResourceKinds[K]>;
  }

  /** Raises the events of the group. One that failed can be loaded again. */
  async loadGroup(group: string, priority = 0): Promise<void> {
    const keys = this.manifest.groups[group];
    if (!keys) {
      // The listeners may still be about to subscribe.
      await Promise.resolve();
      this.emit("groupError", { group, loaded: 0, total: 0 });
      return;
    }
    const state = { group, loaded: 0, total: keys.length };
    const loads = keys.map((key) =>
      this.load(key, undefined, priority).then(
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

  /**
   * Frees a resource by key or URL, or all of a group. Unless forced, what another loaded group holds is kept.
   */
  release(name: string, forced = false): void {
    const keys = this.manifest.groups[name];
    this.loadedGroups.delete(name);
    for (const url of keys ? keys.map((key) => this.urlOf(key)) : [this.urlOf(name)]) {
      if (!forced && this.heldByGroup(url)) continue;
      const resource = this.inMemory.get(url);
      this.inMemory.delete(url);
      // What still shows the image gets it back into the graphics memory.
      if (resource instanceof Texture) resource.source.unload();
    }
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

  private async fetch(url: string, kind: ResourceKind, priority: number) {
    try {
      const resource = await this.queue.add(priority, async () => read[kind](await fetchOk(url)));
      this.inMemory.set(url, resource);
      return resource;
    } finally {
      this.loading.delete(url);
    }
  }
}

async function fetchOk(url: string): Promise<Response> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`${url}: expected the file, got status ${answer.status}`);
  return answer;
}

export const resources = new Resources();
