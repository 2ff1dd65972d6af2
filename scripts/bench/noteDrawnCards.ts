/** What React keeps of a component between two drawings; its own tools read these fields too. */
interface Fiber {
  /** As it was drawn before. */
  alternate: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
  flags: number;
  memoizedProps: Record<string, unknown> | null;
}

/**
 * Runs in the page before the app starts. Notes in `drawnCards` the places of the cards that were
 * there and are drawn again.
 */
export function noteDrawnCards() {
  const DRAWN = 1;
  const drawnCards: unknown[] = [];
  const isCard = (props: Fiber['memoizedProps']) =>
    typeof props?.onAddCover === 'function' && (props.vesk ?? props.playlist ?? props.quiz);

  function look(fiber: Fiber) {
    if (!fiber.alternate) return;
    if (fiber.flags & DRAWN && isCard(fiber.memoizedProps)) {
      drawnCards.push(fiber.memoizedProps?.index);
    }
    // The same children as before: nothing below has changed.
    if (fiber.child === fiber.alternate.child) return;
    for (let child = fiber.child; child; child = child.sibling) look(child);
  }

  Object.assign(window, {
    drawnCards,
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberUnmount() {},
      onCommitFiberRoot: (_id: number, root: { current: Fiber }) => look(root.current),
    },
  });
}
