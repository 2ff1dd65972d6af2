interface Item {
  id?: number;
  /** Of a playlist's entry: the vesk that it stands for. */
  vesk?: number;
  vesk_preview?: number | null;
}

/** What links and preview pages carry. */
export function getVeskShareId(item: Item | null | undefined): number | null {
  if (!item) return null;
  return (item.vesk_preview === undefined ? item.id : item.vesk_preview) ?? null;
}

export const getVeskId = (item: Item | null | undefined): number | null =>
  item?.vesk ?? item?.id ?? null;
