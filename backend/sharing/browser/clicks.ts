// The first half of a double click often changes what lies under the mouse: the second half is meant for
// nothing there, and marks no text.
const isSecondHalf = ({ detail }: MouseEvent) => detail > 1;
const isIn = ({ target }: Event, selector: string) =>
  Boolean((target as Element).closest(selector));

document.addEventListener('mousedown', event => {
  if (isSecondHalf(event) && !isIn(event, 'input, textarea')) event.preventDefault();
});
document.addEventListener(
  'click',
  event => {
    if (!isSecondHalf(event) || !isIn(event, 'button, a')) return;
    event.preventDefault();
    event.stopPropagation();
  },
  true,
);

export {};
