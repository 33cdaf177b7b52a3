import { addPackage } from "../../platform/kit/Packages";
import { type GroupEvent, resources } from "../../platform/resources/Resources";
import { App } from "../App";
import { Log } from "../Log";
import { SingtonCls } from "../SingtonCls";
import type { Tick } from "../time/Tick";
import { LoadModule } from "./LoadModule";

/** How long to wait before a group that has failed is asked for again; each time twice as long. */
const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 10_000;

/** How far a resource group is. */
interface Group {
  loaded: boolean;
  itemsLoaded: number;
  pauseMs: number;
  /** When the group is asked for again, after it has failed. */
  nextTry: Tick | null;
  /** The modules that wait for the group. */
  readonly waiting: Set<LoadModule>;
}

/**
 * Loads the resources and UI packages that belong together under one name. A group is fetched once however many
 * screens need it.
 */
export class LoaderManager extends SingtonCls {
  /** Called when something that the player waits for couldn't be loaded; it is asked for again. */
  onTrouble: ((group: string) => void) | undefined;
  private readonly modules = new Map<string, LoadModule>();
  private readonly groups = new Map<string, Group>();
  private readonly packages = new Set<string>();

  constructor() {
    super();
    resources.on("groupProgress", this.onProgress, this);
    resources.on("groupComplete", this.onComplete, this);
    resources.on("groupError", this.onError, this);
  }

  /** The caller goes on with `setGroupNames`, `setUIPackage` and `load`. */
  addModuleLoad<O extends object, P>(
    name: string,
    complete: (this: O, param: P) => void,
    owner: O,
    param: P,
  ): LoadModule {
    let module = this.modules.get(name);
    if (!module) {
      module = new LoadModule(this);
      this.modules.set(name, module);
    }
    return module.onComplete(complete, owner, param);
  }

  isLoaded(group: string): boolean {
    return !!this.groups.get(group)?.loaded;
  }

  itemsLoaded(group: string): number {
    return this.groups.get(group)?.itemsLoaded ?? 0;
  }

  loadGroup(name: string, module: LoadModule): void {
    const group = this.groups.get(name);
    if (group) {
      group.waiting.add(module);
      if (group.nextTry) this.tryAgain(name);
      // Some of the group's pictures have left the memory meanwhile.
      else if (group.loaded) void resources.loadGroup(name);
      group.loaded = false;
      return;
    }
    this.groups.set(name, {
      loaded: false,
      itemsLoaded: 0,
      pauseMs: FIRST_PAUSE_MS,
      nextTry: null,
      waiting: new Set([module]),
    });
    void resources.loadGroup(name);
  }

  /** A package without resources in memory is skipped: another screen may bring them later. */
  addUIPackage(name: string): void {
    if (this.packages.has(name)) return;
    if (addPackage(name)) this.packages.add(name);
    else Log.warn(`UI package ${name} has no resources in memory`);
  }

  private onProgress({ group: name, loaded }: GroupEvent): void {
    const group = this.groups.get(name);
    if (!group) return;
    group.itemsLoaded = loaded;
    for (const module of group.waiting) module.showProgress();
  }

  private onComplete({ group: name }: GroupEvent): void {
    const group = this.groups.get(name);
    if (!group) return;
    group.loaded = true;
    group.pauseMs = FIRST_PAUSE_MS;
    const waiting = [...group.waiting];
    group.waiting.clear();
    for (const module of waiting) module.onGroupLoaded(name);
  }

  /** A group that isn't in the manifest is forgotten, so that the next request looks for it anew. */
  private onError({ group: name, total }: GroupEvent): void {
    const group = this.groups.get(name);
    if (!group) return;
    const { pauseMs } = group;
    group.pauseMs = Math.min(2 * pauseMs, LONGEST_PAUSE_MS);
    App.TimerMgr.unregTick(group.nextTry);
    group.nextTry = App.TimerMgr.regTick(pauseMs, this.tryAgain, this, name);
    if (!total) this.groups.delete(name);
    else if (pauseMs === FIRST_PAUSE_MS) this.onTrouble?.(name);
  }

  private tryAgain(name: string): void {
    Log.warn(`加載失敗：${name}`);
    const group = this.groups.get(name);
    if (!group?.nextTry) return;
    App.TimerMgr.unregTick(group.nextTry);
    group.nextTry = null;
    void resources.loadGroup(name);
  }
}
