const ROW = 3;

/** Splits people into rows: cards hang or stand three by three. */
export const inRows = <T>(people: readonly T[]): T[][] =>
  Array.from({ length: Math.ceil(people.length / ROW) }, (_, i) => people.slice(i * ROW, (i + 1) * ROW));

/** An empty row parts the player's people from those who are still to be won. */
export const partedRows = <T>(owned: readonly T[], missing: readonly T[]): T[][] =>
  missing.length ? [...inRows(owned), [], ...inRows(missing)] : inRows(owned);
