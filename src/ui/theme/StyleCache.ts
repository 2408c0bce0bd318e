/** Measured sizes can take any number of values: past this many the cache begins afresh. */
const kMostEntries = 500;

type Node<Styles> = { styles?: Styles; readonly next: Map<unknown, Node<Styles>> };

const emptyNode = <Styles>(): Node<Styles> => ({ next: new Map() });

/**
 * Styles that depend on run-time values, built once for each list of arguments, so that children whose inputs did not
 * change get the very same style. Make one beside the component's fixed styles. Objects count as equal when they are one.
 */
export class StyleCache<Args extends readonly unknown[], Styles extends object> {
  private root = emptyNode<Styles>();
  private entries = 0;

  constructor(private readonly factory: (...args: Args) => Styles) {}

  getOrCreateStyle(...args: Args): Styles {
    let node = this.nodeOf(args);
    if (node.styles) return node.styles;
    if (this.entries === kMostEntries) {
      this.clear();
      node = this.nodeOf(args);
    }
    this.entries += 1;
    return (node.styles = this.factory(...args));
  }

  private nodeOf(args: Args): Node<Styles> {
    let node = this.root;
    for (const arg of args) {
      let next = node.next.get(arg);
      if (!next) node.next.set(arg, (next = emptyNode()));
      node = next;
    }
    return node;
  }

  private clear(): void {
    this.root = emptyNode();
    this.entries = 0;
  }
}
