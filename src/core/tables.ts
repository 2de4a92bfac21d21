/** Rows by id. An id may come from a saved game, so it can always be one that no row has. */
export type Table<Row> = { [id: string]: Row | undefined }

/** A catalogue without a prototype: an id that isn't in it finds nothing, `constructor` included. */
export function table<Row>(rows: { readonly [id: string]: Row }): Table<Row> {
  return Object.assign(Object.create(null) as Table<Row>, rows)
}

/** A catalogue of rows that say their ids. Of two with the same, one would silently take the place of the other. */
export function catalogue<Row extends { id: string }>(rows: readonly Row[]): Table<Row> {
  const made = table(Object.fromEntries(rows.map((row) => [row.id, row])))
  const lost = rows.find((row) => made[row.id] !== row)
  if (lost) throw new Error(`two rows have the id "${lost.id}"`)
  return made
}

/**
 * Finds rows by their ids, and makes them when the first one is asked for: a long table that the title doesn't need must
 * not hold it up.
 */
export function lateTable<Row>(rows: () => { readonly [id: string]: Row }): (id: string) => Row | undefined {
  let made: Table<Row> | undefined
  return (id) => {
    made ??= table(rows())
    return made[id]
  }
}
