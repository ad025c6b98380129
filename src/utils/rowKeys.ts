/**
 * Keys for rows of a list in pages that have no ids. Equal rows of one page are told apart by their number, so that each of
 * them stays, and one that an earlier page has shown is known again. `textOf` leaves out what may change meanwhile.
 */
export function withKeys<Row extends object>(
  rows: readonly Row[],
  textOf: (row: Row) => string = JSON.stringify,
): (Row & {key: string})[] {
  const counts = new Map<string, number>();
  return rows.map(row => {
    const text = textOf(row);
    const count = (counts.get(text) ?? 0) + 1;
    counts.set(text, count);
    return {...row, key: `${text} ${count}`};
  });
}
