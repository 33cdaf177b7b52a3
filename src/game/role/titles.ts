import { CAdorning } from "../../data/tables";

export type Title = Readonly<InstanceType<typeof CAdorning>>;

const TITLE = 3;

/** The titles among adornments, in groups of a kind. */
export function titlesOf(adornments: readonly { readonly tId: number }[]): Title[][] {
  const kinds = new Map<number, Title[]>();
  for (const { tId } of adornments) {
    const row = CAdorning.take(tId);
    if (row?.type !== TITLE) continue;
    kinds.set(row.sub_type, [...(kinds.get(row.sub_type) ?? []), row]);
  }
  return [...kinds].sort(([a], [b]) => a - b).map(([, titles]) => titles);
}
