/** Functions that the client uses and its oldest browsers lack. */
const newer = {
  at(this: ArrayLike<unknown>, index: number) {
    return this[index < 0 ? this.length + index : index];
  },
  findLast(
    this: unknown[],
    test: (value: unknown, index: number, all: unknown[]) => unknown,
    owner?: unknown,
  ) {
    return this[this.findLastIndex(test, owner)];
  },
  findLastIndex(
    this: unknown[],
    test: (value: unknown, index: number, all: unknown[]) => unknown,
    owner?: unknown,
  ) {
    for (let i = this.length - 1; i >= 0; i--) if (test.call(owner, this[i], i, this)) return i;
    return -1;
  },
  toReversed(this: unknown[]) {
    return this.slice().reverse();
  },
  toSorted(this: unknown[], compare?: (a: unknown, b: unknown) => number) {
    return this.slice().sort(compare);
  },
};

function add(holder: object, methods: object): void {
  for (const [name, value] of Object.entries(methods))
    if (!(name in holder)) Object.defineProperty(holder, name, { value, writable: true, configurable: true });
}

add(Array.prototype, newer);
add(String.prototype, { at: newer.at });
add(Object.getPrototypeOf(Uint8Array.prototype), { at: newer.at });
add(Object, { hasOwn: (owner: object, name: PropertyKey) => !!Object.getOwnPropertyDescriptor(owner, name) });
add(globalThis, {
  reportError(error: unknown) {
    setTimeout(() => {
      throw error;
    });
  },
});

export {};
