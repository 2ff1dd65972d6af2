/** The list with one of its items some places further on; at the ends it stays where it is. */
export function moved<Item extends { id?: unknown }>(
  list: Item[],
  id: Item['id'],
  steps: number,
): Item[] {
  const from = list.findIndex(item => item.id === id);
  const to = from + steps;
  if (from < 0 || to < 0 || to >= list.length) return list;
  const others = list.filter((_, index) => index !== from);
  return [...others.slice(0, to), list[from], ...others.slice(to)];
}
