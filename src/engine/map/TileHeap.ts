/** Open tiles of a search: the lowest score comes first, and among equals the one that entered first. */
export class TileHeap {
  private readonly heap: number[] = [];

  /** Scores by node; nodes are numbered in the order in which they enter. */
  constructor(private readonly scores: ArrayLike<number>) {}

  get length(): number {
    return this.heap.length;
  }

  clear(): void {
    this.heap.length = 0;
  }

  push(node: number): void {
    const { heap } = this;
    let at = heap.length;
    heap.push(node);
    while (at > 0) {
      const parentAt = (at - 1) >> 1;
      const parent = heap[parentAt] as number;
      if (!this.isBefore(node, parent)) break;
      heap[at] = parent;
      at = parentAt;
    }
    heap[at] = node;
  }

  pop(): number {
    const { heap } = this;
    const first = heap[0] as number;
    const last = heap.pop() as number;
    const { length } = heap;
    if (!length) return first;
    let at = 0;
    for (;;) {
      let childAt = 2 * at + 1;
      if (childAt >= length) break;
      if (childAt + 1 < length && this.isBefore(heap[childAt + 1] as number, heap[childAt] as number))
        childAt++;
      const child = heap[childAt] as number;
      if (!this.isBefore(child, last)) break;
      heap[at] = child;
      at = childAt;
    }
    heap[at] = last;
    return first;
  }

  private isBefore(node: number, other: number): boolean {
    const difference = (this.scores[node] as number) - (this.scores[other] as number);
    return difference < 0 || (difference === 0 && node < other);
  }
}
