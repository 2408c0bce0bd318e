/** The package of each place from the first on. An entry names a package and for how many places in a row: "box_b:2". */
export const rewardsByRank = (entries: readonly string[]): readonly string[] =>
  entries.flatMap(entry => {
    const [packageId = '', count] = entry.split(':');
    return Array.from({ length: Math.max(1, Math.ceil(Number(count) || 1)) }, () => packageId);
  });
