/** Rows of space keys, from the top left. */
export type BoardLayout = readonly (readonly number[])[];

export interface SpaceConfig {
  /**
   * What layouts hold in place of the whole space, so it must differ from kind to kind.
   */
  readonly key: number;
  readonly label: string;
  readonly color: string;
}

const space = (key: number, label: string, color: string): SpaceConfig => ({ key, label, color });

/**
 * Its label is empty, so those who need a name for it must give one, as the palette does.
 */
export const EmptySpace = space(0, '', '#eeeeeeff');
export const StartSpace = space(1, '+', '#952eeeaa');
export const DoubleWord = space(3, 'DW', '#c15c51');
export const DoubleLetter = space(4, 'DL', '#007cc2');
export const TripleLetter = space(7, 'TL', '#529c47');
export const TripleWord = space(8, 'TW', '#e29941');
export const Blocker = space(11, 'B', '#000000');
/**
 * Left out of the map, so it cannot be chosen for drawing.
 */
export const InvalidSpace = space(-1, '?', 'purple');

/** By key. The native board knows the keys too. */
export const SpaceConfigMap: ReadonlyMap<number, SpaceConfig> = new Map(
  [EmptySpace, StartSpace, DoubleWord, DoubleLetter, TripleLetter, TripleWord, Blocker].map(type => [type.key, type]),
);

/**
 * Always gives a space: 8 gives TripleWord, while 2, which has no entry, gives InvalidSpace.
 */
export const GetSpaceConfig = (key: number): SpaceConfig => SpaceConfigMap.get(key) ?? InvalidSpace;
