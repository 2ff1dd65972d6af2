let region: HTMLElement | undefined;

/** Screen readers of browsers read what changes in a region that they know already. */
export function announce(text: string) {
  if (!region) {
    region = document.createElement('div');
    region.ariaLive = 'assertive';
    region.style.cssText =
      'position:fixed;clip-path:inset(50%);width:1px;height:1px;overflow:hidden';
    document.body.append(region);
  }
  setTimeout(() => region?.replaceChildren(text), 100);
}
