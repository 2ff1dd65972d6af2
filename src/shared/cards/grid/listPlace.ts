/** Where a list stands, for as long as its owner keeps it. */
export function createListPlace() {
  let offset = 0;
  let scrollList: (() => void) | undefined;
  return {
    /** Points from the top. */
    getOffset: () => offset,
    keep: (next: number) => void (offset = next),
    /** The list is there, and can be scrolled to its top until the answer is called. */
    connect(scrollToTop: () => void) {
      scrollList = scrollToTop;
      return () => void (scrollList = undefined);
    },
    scrollUp: () => scrollList?.(),
  };
}

export type ListPlace = ReturnType<typeof createListPlace>;
