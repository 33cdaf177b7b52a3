/** A map whose keys also stand in a list, in the order of adding. */
export class DictAry<V> {
  private readonly values = new Map<string, V>();
  private order: string[] = [];

  get length(): number {
    return this.order.length;
  }

  add(key: string, value: V): void {
    if (!this.values.has(key)) this.order.push(key);
    this.values.set(key, value);
  }

  get(key: string): V | undefined {
    return this.values.get(key);
  }

  contains(key: string): boolean {
    return this.values.has(key);
  }

  remove(key: string): V | undefined {
    const value = this.values.get(key);
    if (this.values.delete(key)) this.order.splice(this.order.indexOf(key), 1);
    return value;
  }

  getByIndex(index: number): V | undefined {
    return this.values.get(this.order[index] ?? "");
  }

  sort(compare: (a: V, b: V) => number): void {
    this.order.sort((a, b) => compare(this.values.get(a) as V, this.values.get(b) as V));
  }

  forEach(fn: (value: V, key: string) => void): void {
    for (const key of this.order) fn(this.values.get(key) as V, key);
  }

  /** Walks until the function answers true. */
  some(fn: (value: V, key: string) => boolean): boolean {
    return this.order.some((key) => fn(this.values.get(key) as V, key));
  }

  /** Empties the map and hands each value to the function: `empty((panel) => panel.destroy())`. */
  empty(fn: (value: V) => void = () => {}): void {
    const all = this.order.map((key) => this.values.get(key) as V);
    this.order = [];
    this.values.clear();
    all.forEach(fn);
  }
}
