import type { List } from "../src/platform/kit/list/List";
import { loadTestRows, showList } from "../src/platform/kit/list/testRows";
import type { Bench } from "./measure";

const FLICK_PX = 37;

let long: List;
let short: List;

async function setUp(): Promise<void> {
  if (long) return;
  await loadTestRows();
  [long, short] = [5000, 50].map((count): List => {
    const list = showList({ virtual: true });
    list.setSize(100, 1000);
    list.setRenderer((index, row) => {
      row.title = `${index % 10}`;
    });
    list.count = count;
    list.settle();
    return list;
  }) as [List, List];
}

function scroll({ scrollPane }: List): void {
  const { y } = scrollPane;
  scrollPane.scrollTo(0, y > 1400 ? 0 : y + FLICK_PX);
}

function refill(list: List, count: number): void {
  list.count = count;
  list.settle();
}

export const benches: Bench[] = [
  {
    name: "scrolling through 5,000 rows, against 50",
    aim: 1,
    setUp,
    ours: () => scroll(long),
    base: () => scroll(short),
  },
  {
    name: "drawing a list of 5,000 rows again, against 50",
    aim: 1,
    setUp,
    ours: () => refill(long, 5000),
    base: () => refill(short, 50),
  },
];
