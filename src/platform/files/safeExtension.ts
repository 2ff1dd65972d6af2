/** Subtypes of media types that are no extensions. */
const OF_TYPES: Record<string, string> = {
  quicktime: 'mov',
  'svg+xml': 'svg',
  'x-matroska': 'mkv',
};

/**
 * What follows the last "." of a name or address, or the "/" of a media type. It becomes part of
 * paths, so anything but a few letters and digits gives the fallback.
 */
export function safeExtension(nameOrType: string, fallback: string): string {
  const [bare] = nameOrType.trim().split(/[?;]/);
  const end = bare.slice(Math.max(bare.lastIndexOf('.'), bare.lastIndexOf('/')) + 1).toLowerCase();
  if (end === bare.toLowerCase()) return fallback;
  if (Object.hasOwn(OF_TYPES, end)) return OF_TYPES[end];
  return /^[a-z\d]{1,5}$/.test(end) ? end : fallback;
}
