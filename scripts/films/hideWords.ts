/**
 * Runs in the page: words become bars in their own colour, so that a film needs no language. Figures
 * and the letters of answers stay.
 */
export function hideWords() {
  document.querySelector('#no-words')?.remove();
  for (const video of document.querySelectorAll('video')) video.pause();
  const layer = document.createElement('div');
  layer.id = 'no-words';
  layer.style.cssText = 'position:fixed;inset:0;z-index:2147483647;pointer-events:none';

  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  const covered: HTMLElement[] = [];
  const range = document.createRange();
  while (texts.nextNode()) {
    const text = texts.currentNode;
    const parent = text.parentElement!;
    if (!text.textContent!.trim() || /^([\d\s.,:%/–-]+|\w)$/.test(text.textContent!)) continue;
    if (parent.closest('script, style, svg')) continue;
    range.selectNodeContents(text);
    const { color, pointerEvents } = getComputedStyle(parent);
    for (const { left, top, width, height } of range.getClientRects()) {
      const front = document.elementFromPoint(left + width / 2, top + height / 2);
      const isHidden = !front || !(front.contains(parent) || parent.contains(front));
      // What lets presses through isn't found this way.
      if (isHidden && pointerEvents !== 'none') continue;
      const bar = document.createElement('i');
      const thick = Math.min(height * 0.42, 11);
      bar.style.cssText = `position:absolute;left:${left}px;top:${top + (height - thick) / 2}px;
        width:${width}px;height:${thick}px;border-radius:${thick}px;background:${color};opacity:.32`;
      layer.append(bar);
    }
    covered.push(parent);
  }
  for (const element of [
    ...covered,
    ...document.querySelectorAll<HTMLElement>('input, textarea'),
  ]) {
    // Signs and borders keep the colour that the words had.
    element.style.setProperty('-webkit-text-fill-color', 'transparent', 'important');
    element.style.setProperty('text-shadow', 'none', 'important');
  }
  document.body.append(layer);
}
