/** An edge holds its letter's place in the alphabet, two marks and where the edges behind it begin. */
const kLetterBits = 0b1_1111;
const kEndsWord = 0b10_0000;
const kIsLast = 0b100_0000;
const kChildShift = 7;

const kRoot = 1;

/**
 * All words of a language as one graph that shares equal beginnings and endings: a hundredth of what a set of texts
 * takes, and it tells which letters can follow.
 */
export class WordList {
  private readonly places: ReadonlyMap<string, number>;

  constructor(
    readonly alphabet: string,
    readonly edges: Uint32Array<ArrayBuffer>,
  ) {
    this.places = new Map(alphabet.split('').map((letter, place) => [letter, place]));
  }

  readonly root = kRoot;

  has(word: string): boolean {
    let node = kRoot;
    let isWord = false;
    for (const letter of word) {
      const edge = this.edgeFor(node, letter);
      if (edge === undefined) return false;
      node = edge.node;
      isWord = edge.isWord;
    }
    return isWord;
  }

  /** Where a letter leads from a node: 0 where no further letter can follow. */
  edgeFor(node: number, letter: string): Edge | undefined {
    const place = this.places.get(letter);
    for (let at = node; node !== 0; at++) {
      const edge = this.edges[at]!;
      if ((edge & kLetterBits) === place) return { node: edge >>> kChildShift, isWord: (edge & kEndsWord) !== 0 };
      if (edge & kIsLast) return undefined;
    }
    return undefined;
  }
}

export type Edge = { readonly node: number; readonly isWord: boolean };

/** Takes words of this alphabet only, sorted by it and each once. */
export function buildWordList(alphabet: string, words: readonly string[]): WordList {
  const places = new Map(alphabet.split('').map((letter, place) => [letter, place]));
  /** Equal endings are stored once. */
  const known = new Map<string, number>();
  const edges = [0];

  const nodeOf = (from: number, to: number, depth: number): number[] => {
    const node: number[] = [];
    for (let first = from; first < to;) {
      const letter = words[first]![depth]!;
      let next = first + 1;
      while (next < to && words[next]![depth] === letter) next++;
      const isWord = words[first]!.length === depth + 1;
      const child = store(nodeOf(isWord ? first + 1 : first, next, depth + 1));
      node.push(places.get(letter)! | (isWord ? kEndsWord : 0) | (child << kChildShift));
      first = next;
    }
    return node;
  };
  const store = (node: number[]): number => {
    if (node.length === 0) return 0;
    node[node.length - 1]! |= kIsLast;
    const key = node.join();
    const found = known.get(key);
    if (found !== undefined) return found;
    const place = edges.length;
    edges.push(...node);
    known.set(key, place);
    return place;
  };

  const root = nodeOf(0, words.length, 0);
  return new WordList(alphabet, withRootFirst(edges, root));
}

/** The root is known last and read first. */
function withRootFirst(edges: readonly number[], root: readonly number[]): Uint32Array<ArrayBuffer> {
  const shift = root.length;
  const moved = (edge: number) => (edge >>> kChildShift === 0 ? edge : edge + (shift << kChildShift));
  const rootEdges = root.map((edge, index) => (index === shift - 1 ? edge | kIsLast : edge));
  return Uint32Array.from([0, ...[...rootEdges, ...edges.slice(1)].map(moved)]);
}
