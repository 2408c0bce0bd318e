/** No board is longer, whatever a server says. */
const kMostRanks = 1000;

/** The package of each place from the first on. An entry names a package and for how many places in a row: "box_b:2". */
export function rewardsByRank(entries: readonly string[]): readonly string[] {
  const packages: string[] = [];
  for (const entry of entries) {
    const [packageId = '', count] = entry.split(':');
    const places = Math.min(Math.max(1, Math.ceil(Number(count) || 1)), kMostRanks - packages.length);
    for (let place = 0; place < places; place += 1) packages.push(packageId);
  }
  return packages;
}
