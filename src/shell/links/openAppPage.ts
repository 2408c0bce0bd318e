import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { openExternalLink } from './openExternalLink';

const open = (query = ''): Promise<boolean> => {
  const pages = DependencyContainer.get(DomainStoreTypes.Config).getString('AppPagesURL');
  return openExternalLink(pages + (AppInfoService.skuShortHand() ?? '') + query);
};

/** The page of the running edition in the platform's shop, where players find its updates. */
export const openAppPage = (): Promise<boolean> => open();

/** The same page where players write what they think of the app. */
export const openReviewPage = (): Promise<boolean> => open('?action=write-review');
