/** In browsers: a mouse that drags ends in a click on what it is over. */
export function dropNextClick() {
  const drop = (event: Event) => event.stopPropagation();
  window.addEventListener('click', drop, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', drop, { capture: true }));
}
