/** Keys and values in two lists side by side; a key may be anything. */
export class HashMap<K, V> {
  readonly keys: K[] = [];
  readonly values: V[] = [];

  put(key: K, value: V): void {
    const index = this.indexOf(key);
    if (index < 0) {
      this.keys.push(key);
      this.values.push(value);
    } else this.values[index] = value;
  }

  get(key: K): V | undefined {
    return this.values[this.indexOf(key)];
  }

  indexOf(key: K): number {
    return this.keys.indexOf(key);
  }

  has(key: K): boolean {
    return this.indexOf(key) >= 0;
  }

  remove(key: K): void {
    const index = this.indexOf(key);
    if (index < 0) return;
    this.keys.splice(index, 1);
    this.values.splice(index, 1);
  }

  clear(): void {
    this.keys.length = 0;
    this.values.length = 0;
  }

  cloneInto(target: HashMap<K, V>): void {
    this.keys.forEach((key, i) => {
      target.put(key, this.values[i] as V);
    });
  }
}
