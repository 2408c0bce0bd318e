import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { openExternalLink } from './openExternalLink';

/** The page of the running edition in the platform's shop, where players find its updates. */
export const openAppPage = (): Promise<boolean> => {
  const pages = DependencyContainer.get(DomainStoreTypes.Config).getString('AppPagesURL');
  return openExternalLink(pages + (AppInfoService.skuShortHand() ?? ''));
};
