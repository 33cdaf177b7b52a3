import { guard } from "../../platform/events/Emitter";
import { pagesOf } from "../../platform/kit/Packages";
import { resources } from "../../platform/resources/Resources";
import type { LoaderManager } from "./LoaderManager";

/** What a caller needs, and what it does once that is there. */
interface Request {
  readonly fn: (param: never) => void;
  readonly owner: object;
  readonly param: unknown;
  groups: readonly string[];
  packages: readonly string[];
  shown: string | undefined;
  /** The groups that are still to come; unknown before `load`. */
  missing?: Set<string>;
}

/** Several requests under one name, each for resource groups and UI packages of its own. */
export class LoadModule {
  /** Called with how many files of the latest request have come, out of how many. */
  onProgress: ((loaded: number, total: number) => void) | undefined;
  private readonly requests: Request[] = [];
  /** The request that is just being made. */
  private latest: Request;

  constructor(private readonly manager: LoaderManager) {}

  onComplete<O extends object, P>(fn: (this: O, param: P) => void, owner: O, param: P): this {
    const known = this.requests.find((one) => one.fn === fn && one.owner === owner && one.param === param);
    this.latest = known ?? { fn, owner, param, groups: [], packages: [], shown: undefined };
    if (!known) this.requests.push(this.latest);
    return this;
  }

  setGroupNames(names: readonly string[]): this {
    this.latest.groups = names;
    return this;
  }

  setUIPackage(names: readonly string[]): this {
    this.latest.packages = names;
    return this;
  }

  /** The item that is about to show: if some of its pictures have left the memory, they are loaded again first. */
  setShown(item: string | undefined): this {
    this.latest.shown = item;
    return this;
  }

  /** Completes inside the call when everything is there already. */
  load(): void {
    const { manager, latest } = this;
    const { groups, shown } = latest;
    const missing = new Set(groups.filter((name) => !manager.isLoaded(name)));
    if (shown) {
      resources.setPart(shown, groups, pagesOf(shown));
      if (!resources.isWhole(shown)) missing.add(shown);
    }
    latest.missing = missing;
    for (const name of missing) manager.loadGroup(name, this);
    this.showProgress();
    this.complete();
  }

  onGroupLoaded(name: string): void {
    for (const { missing } of this.requests) missing?.delete(name);
    this.complete();
  }

  showProgress(): void {
    const sum = (count: (group: string) => number) =>
      this.latest.groups.reduce((total, name) => total + count(name), 0);
    this.onProgress?.(
      sum((name) => this.manager.itemsLoaded(name)),
      sum((name) => resources.groupSize(name)),
    );
  }

  /** Requests that are added meanwhile are completed in the same pass. */
  private complete(): void {
    const isReady = ({ missing }: Request) => missing?.size === 0;
    for (let next = this.requests.find(isReady); next; next = this.requests.find(isReady)) {
      this.requests.splice(this.requests.indexOf(next), 1);
      for (const name of next.packages) this.manager.addUIPackage(name);
      guard(next.fn, next.owner, next.param as never);
    }
  }
}
