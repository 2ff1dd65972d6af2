/** "1:04.3": tenths are as fine as an eye needs to find a place again. Without any digits "1:04". */
export function formatSeconds(seconds: number, digits: 0 | 1 = 1) {
  const rounded = Math.round(Math.max(seconds, 0) * 10 ** digits) / 10 ** digits;
  const rest = (rounded % 60).toFixed(digits).padStart(digits ? 4 : 2, '0');
  return `${Math.floor(rounded / 60)}:${rest}`;
}
