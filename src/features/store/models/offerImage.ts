import { PixelRatio } from 'react-native';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** A picture of an offer by its name, from the folder that the configuration names. Nothing without either. */
export function offerImage(name: string | null | undefined): { readonly uri: string } | null {
  const folder = DependencyContainer.get(DomainStoreTypes.Config).getString('OffersBaseIconsUrl');
  if (!name || !isSecureAddress(folder)) return null;
  return { uri: `${folder}${encodeURIComponent(name)}@${PixelRatio.get() >= 3 ? 3 : 2}x.png` };
}
