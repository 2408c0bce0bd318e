import { textOfParameter } from './vocabulary/DeepLinkParameters';

/** A link of the app that carries these parameters; those without a value are left out. */
export function buildLink(domain: string, parameters: object): string {
  const query = Object.entries(parameters)
    .filter(([, value]) => value != null)
    .map(([name, value]) => `${name}=${encodeURIComponent(textOfParameter(value))}`);
  return `${domain.replace(/[/?]*$/, '')}/?${query.join('&')}`;
}
