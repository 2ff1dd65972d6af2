/** The first one in the page, or in a part of it, that is known to be there. */
export const find = <Found extends Element = HTMLElement>(
  selector: string,
  part: ParentNode = document,
) => part.querySelector<Found>(selector)!;
