const SHORTS = /https:\/\/(?:www\.)?youtube\.com\/shorts\/([\w-]+)/;
// The last of these marks counts: an address can stand in the query of another one.
const VIDEO = /^.*(?:youtu\.be\/|v\/|\/u\/\w\/|embed\/|watch\?)\??v?=?([^#&?]*)/s;

/** The id of the video that a YouTube address shows, or null. */
export function youtubeUrlParser(text: string): string | null {
  const shorts = SHORTS.exec(text);
  if (shorts) return shorts[1];
  const id = VIDEO.exec(text)?.[1] ?? '';
  // It goes into addresses and pages.
  return /^[\w-]{11}$/.test(id) ? id : null;
}
