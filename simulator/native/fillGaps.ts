/** Reads the texts of one language and fills their gaps: "{0} left". What stands before a "|" is for one alone. */
export const fillGaps =
  <Key extends string>(texts: Readonly<Record<Key, string>>) =>
  (key: Key, ...gaps: readonly (string | number)[]): string => {
    const [one = '', others = one] = texts[key].split('|');
    const text = gaps.find(gap => typeof gap === 'number') === 1 ? one : others;
    // "Anna K." at the end of a sentence brings its full stop along.
    return text.replaceAll(/\{(\d)\}/g, (_gap, index) => String(gaps[Number(index)])).replace(/(?<!\.)\.\.$/, '.');
  };
