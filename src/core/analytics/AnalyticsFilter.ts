/** The counters that are not to be counted. An entry may narrow one down: `flows:games_list:viewed`. */
export class AnalyticsFilter {
  private readonly counters: ReadonlySet<string>;

  constructor(counters: Iterable<string> = []) {
    this.counters = new Set(counters);
  }

  has(counter: string, kingdom?: string, phylum?: string): boolean {
    const { counters } = this;
    if (counters.size === 0) return false;
    if (counters.has(counter)) return true;
    if (kingdom === undefined) return false;
    if (counters.has(`${counter}:${kingdom}`)) return true;
    return phylum !== undefined && counters.has(`${counter}:${kingdom}:${phylum}`);
  }
}
