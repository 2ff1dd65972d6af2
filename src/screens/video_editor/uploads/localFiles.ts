/** Files that were just chosen, by their item: shown from here while they go up. */
const files: Record<string, { file: File; url: string }> = {};

export function keepLocalFile(itemId: string, file: File) {
  files[itemId] = { file, url: URL.createObjectURL(file) };
}

export const getLocalFile = (itemId: string) =>
  Object.hasOwn(files, itemId) ? files[itemId] : undefined;

/** Once the stored copy is there. */
export function dropLocalFile(itemId: string) {
  const kept = getLocalFile(itemId);
  if (!kept) return;
  URL.revokeObjectURL(kept.url);
  delete files[itemId];
}
