import { guard } from "../../platform/events/Emitter";
import { resources } from "../../platform/resources/Resources";
import type { LoaderManager } from "./LoaderManager";

interface Handler {
  fn: (param: never) => void;
  owner: object;
  param: unknown;
}

/** Resource groups and UI packages that one screen, or a few, need before they can show. */
export class LoadModule {
  /** Hears how many of the module's files have come, out of how many. */
  onProgress: ((loaded: number, total: number) => void) | undefined;
  private groupNames: readonly string[] = [];
  private uipackages: readonly string[] = [];
  private readonly handlers: Handler[] = [];

  constructor(private readonly manager: LoaderManager) {}

  onComplete<O extends object, P>(fn: (this: O, param: P) => void, owner: O, param: P): this {
    const known = this.handlers.some((one) => one.fn === fn && one.owner === owner && one.param === param);
    if (!known) this.handlers.push({ fn, owner, param });
    return this;
  }

  setGroupNames(names: readonly string[]): this {
    this.groupNames = names;
    return this;
  }

  setUIPackage(names: readonly string[]): this {
    this.uipackages = names;
    return this;
  }

  /** Completes inside the call when everything is there already. */
  load(): void {
    const missing = this.groupNames.filter(
      (name) => !this.manager.isLoaded(name) || !resources.isWhole(name),
    );
    if (!missing.length) {
      this.complete();
      return;
    }
    for (const name of missing) this.manager.loadGroup(name, this);
    this.showProgress();
  }

  onGroupLoaded(): void {
    if (this.groupNames.every((name) => this.manager.isLoaded(name))) this.complete();
  }

  showProgress(): void {
    const sum = (count: (group: string) => number) =>
      this.groupNames.reduce((total, name) => total + count(name), 0);
    this.onProgress?.(
      sum((name) => this.manager.itemsLoaded(name)),
      sum((name) => resources.groupSize(name)),
    );
  }

  /** Handlers that come meanwhile run in the same pass. */
  private complete(): void {
    for (const name of this.uipackages) this.manager.addUIPackage(name);
    for (let next = this.handlers.shift(); next; next = this.handlers.shift()) {
      guard(next.fn, next.owner, next.param as never);
    }
  }
}
