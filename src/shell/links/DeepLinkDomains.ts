import { AppInfoService } from '@/core/build/AppInfoService';
import { hostOf, isWithinDomain } from '@/core/utils/addresses';

/** The domains whose links are the app's own, with all that lie below them. */
export const DeepLinkDomains = {
  get Web() {
    return AppInfoService.webDomain();
  },
  /** Short links. Their target has to be looked up. */
  get DynamicLink() {
    return hostOf(AppInfoService.dynamicLinkDomainUriPrefix()) ?? '';
  },
  /** Links of campaigns, which lead on to a link of the app. */
  get Appflyer() {
    return AppInfoService.attributionLinkHost();
  },
  /** Links in campaign messages, which the native part follows. */
  get Pallux() {
    return AppInfoService.palluxLinkHost();
  },
};

export const isOfDomain = (link: string, domain: keyof typeof DeepLinkDomains): boolean =>
  isWithinDomain(hostOf(link), DeepLinkDomains[domain]);

export const isOfAnyDomain = (link: string): boolean =>
  (Object.keys(DeepLinkDomains) as (keyof typeof DeepLinkDomains)[]).some(domain => isOfDomain(link, domain));
