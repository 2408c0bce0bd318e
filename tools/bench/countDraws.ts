/**
 * Sets the devtools hook that React calls on each commit and adds up the components that did work
 * though they were on the page before. The committed tree is compared from its root with its
 * alternate, the tree of the commit before.
 */
type Fiber = { tag: number; flags: number; child: Fiber | null; sibling: Fiber | null; alternate: Fiber | null };

/**
 * Runs in the page before its scripts: `window.drawnAgain` then counts the components that React draws once more. Its release
 * form keeps these flags, too.
 */
export function countDraws(): void {
  const page = window as unknown as { drawnAgain: number; __REACT_DEVTOOLS_GLOBAL_HOOK__: object };
  const components = new Set([0, 1, 11, 14, 15]);
  const kPerformedWork = 1;
  const childrenOf = (fiber: Fiber) => {
    const all: Fiber[] = [];
    for (let child = fiber.child; child; child = child.sibling) all.push(child);
    return all;
  };
  const compare = (fiber: Fiber, before: Fiber): void => {
    if (components.has(fiber.tag) && fiber.flags & kPerformedWork) page.drawnAgain += 1;
    // The same child pointer means that React skipped all that lies below, where flags may be left
    // from an earlier commit.
    if (fiber.child === before.child) return;
    const known = new Set(childrenOf(before));
    for (const child of childrenOf(fiber)) {
      // A child whose alternate is not among the former ones is new, so its first drawing does not
      // count.
      if (!known.has(child) && child.alternate && known.has(child.alternate)) compare(child, child.alternate);
    }
  };
  page.drawnAgain = 0;
  page.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberUnmount() {},
    onPostCommitFiberRoot() {},
    onScheduleFiberRoot() {},
    onCommitFiberRoot: (_id: number, { current }: { current: Fiber }) =>
      current.alternate && compare(current, current.alternate),
  };
}
