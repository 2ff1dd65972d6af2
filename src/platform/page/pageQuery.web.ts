/** As it was when the page was opened. */
export const pageQuery = location.search;

/** Takes values out of the address without loading the page anew. */
export function removeFromPageAddress(names: string[]) {
  const address = new URL(location.href);
  if (!names.some(name => address.searchParams.has(name))) return;
  for (const name of names) address.searchParams.delete(name);
  history.replaceState(history.state, '', address);
}
