/** A host with a dot and a top-level part. Scheme, "www." and path may stand around it and change nothing. */
const address = /[-@:%._+~#=a-z\d]{2,256}\.[a-z]{2,6}\b/i;

/** Whether a text holds something shaped like a web address. */
export const containsUrl = (text: string | null | undefined): boolean => Boolean(text && address.test(text));

const decoded = (text: string): string => {
  try {
    return decodeURIComponent(text.replaceAll('+', ' '));
  } catch {
    return text;
  }
};

/** A parameter of an address's query. The device's `URLSearchParams` cuts values at "=" and fails on a stray "%". */
export function getUrlParam(name: string, url: string): string | undefined {
  const [, query = ''] = /\?([^#]*)/.exec(url) ?? [];
  for (const pair of query.split('&')) {
    const [, key = '', value = ''] = /^([^=]*)=?(.*)$/s.exec(pair) ?? [];
    if (pair && decoded(key) === name) return decoded(value);
  }
  return undefined;
}
