/** In a browser the views of React Native are elements of the page. */
export const elementOf = <Of extends Element | null = HTMLElement>(view: unknown) => view as Of;
