/** Where parts of these heights lie, one below the other: what `getItemLayout` of a list answers, but for the index. */
export function stackedPlaces(lengths: readonly number[], top = 0): readonly { length: number; offset: number }[] {
  let offset = top;
  return lengths.map(length => {
    offset += length;
    return { length, offset: offset - length };
  });
}
