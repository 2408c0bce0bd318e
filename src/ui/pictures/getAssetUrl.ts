import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** Where a picture lies that a server names: by a whole address, with its ending or without. */
export function getAssetUrl(baseUrl: string, name: string, suffix = '@2x.png'): string {
  const url = /^http/i.test(name) ? name : baseUrl + name;
  if (/\.(png|jpg|webp)$/.test(url)) return url;
  if (/@[23]x$/.test(url)) return `${url}.png`;
  const version = DependencyContainer.get(DomainStoreTypes.Config).getString('ProfileFrameUniqueRequestToken');
  return version ? `${url}${suffix}?v=${version}` : url + suffix;
}
