export type HashKey = string | number;

/**
 * The keyed store of the client. The first value of a key stays unless told otherwise; 7 and "7" are one key.
 * Walk `proto`: whole-number keys come first, ascending, then the others as they were first stored.
 */
export class Hash<V> {
  proto: Record<string, V> = Object.create(null);
  private count = 0;
  private list: readonly V[] | undefined;

  get length(): number {
    return this.count;
  }

  /** In the order of `proto`. The list stays the same object until something is stored or removed. */
  get values(): readonly V[] {
    this.list ??= Object.values(this.proto);
    return this.list;
  }

  put(key: HashKey | null | undefined, value: V, overwrite = false): void {
    if (key == null) return;
    if (this.proto[key] == null) this.count++;
    else if (!overwrite) return;
    this.proto[key] = value;
    this.list = undefined;
  }

  take(key: HashKey | null | undefined): V | null {
    return key == null ? null : (this.proto[key] ?? null);
  }

  has(key: HashKey | null | undefined): boolean {
    return this.take(key) !== null;
  }

  remove(key: HashKey | null | undefined): V | null {
    const value = this.take(key);
    if (key != null && value !== null) {
      delete this.proto[key];
      this.count--;
      this.list = undefined;
    }
    return value;
  }

  clear(): void {
    for (const key in this.proto) delete this.proto[key];
    this.count = 0;
    this.list = undefined;
  }

  /** Empties the store, and its `proto` for everybody who still holds that. */
  dispose(): void {
    this.clear();
    this.proto = Object.create(null);
  }
}
