/**
 * Joins ids into the path of a request, each as exactly one segment, whatever it holds:
 * ``requestPath`account/${accountId}/facebook_plid` ``.
 */
export const requestPath = (texts: TemplateStringsArray, ...ids: readonly (string | number)[]): string =>
  texts.reduce((path, text, index) => `${path}${segment(ids[index - 1])}${text}`);

const segment = (id: string | number | null | undefined): string => {
  const text = String(id ?? '');
  // No encoding keeps an address from dropping these together with the segment before them.
  if (text === '' || text === '.' || text === '..') throw new Error(`"${text}" is no id for a request's path`);
  return encodeURIComponent(text);
};
