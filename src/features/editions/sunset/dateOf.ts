/** The date that a text from a server means; nothing for one that means none. */
export function dateOf(text: unknown): Date | undefined {
  const date = new Date(typeof text === 'string' && text !== '' ? text : Number.NaN);
  return Number.isNaN(date.getTime()) ? undefined : date;
}
