/**
 * The label of a row, a card or a button that shows several things, for those who hear it: "Level 11, VIP, claimed".
 * What does not hold right now is left out.
 */
export const spokenLabel = (...parts: readonly (string | false | null | undefined)[]): string =>
  parts.filter(Boolean).join(', ');
