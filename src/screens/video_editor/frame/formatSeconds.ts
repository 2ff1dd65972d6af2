/** "1:04.3": tenths are as fine as an eye needs to find a place again. */
export function formatSeconds(seconds: number) {
  const tenths = Math.round(Math.max(seconds, 0) * 10);
  const minutes = Math.floor(tenths / 600);
  const rest = ((tenths % 600) / 10).toFixed(1).padStart(4, '0');
  return `${minutes}:${rest}`;
}
