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

/**
 * What an address's query holds, in its order. The device's `URLSearchParams` cuts values at "=" and fails on a stray
 * "%".
 */
export function queryOf(url: string): readonly (readonly [name: string, value: string])[] {
  const [, query = ''] = /^[^?#]*\?([^#]*)/.exec(url) ?? [];
  return query.split('&').flatMap(pair => {
    const [, key = '', value = ''] = /^([^=]*)=?(.*)$/s.exec(pair) ?? [];
    return pair ? [[decoded(key), decoded(value)] as const] : [];
  });
}

export const getUrlParam = (name: string, url: string): string | undefined =>
  queryOf(url).find(([key]) => key === name)?.[1];

/**
 * An address as it decides about trust: nothing but scheme, host and port before the path. One with a user, a backslash
 * or anything else that lets two readers find two hosts has none. The device's `URL` finds hosts in paths.
 */
const authority = /^([a-z][a-z\d+.-]*):\/\/([a-z\d]|[a-z\d][a-z\d.-]*[a-z\d])(?::(\d{1,5}))?(?=[/?#]|$)/i;

/** The host of an address, in small letters. */
export const hostOf = (url: string): string | undefined => authority.exec(url)?.[2]?.toLowerCase();

/** Scheme, host and port of a web page, written as browsers write them. */
export function originOf(url: string): string | undefined {
  const [, scheme = '', host = '', port] = authority.exec(url.toLowerCase()) ?? [];
  if (!/^https?$/.test(scheme)) return undefined;
  const isUsual = !port || Number(port) === (scheme === 'https' ? 443 : 80);
  return `${scheme}://${host}${isUsual ? '' : `:${Number(port)}`}`;
}

/** Whether a host is the domain itself or lies below it. */
export const isWithinDomain = (host: string | undefined, domain: string): boolean =>
  host !== undefined && domain !== '' && (host === domain || host.endsWith(`.${domain}`));
