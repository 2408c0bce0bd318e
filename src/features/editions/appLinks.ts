import { Linking } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { openExternalLink } from '@/shell/links/openExternalLink';

/** Opens the current edition. */
export const kLatestURLOpenDeeplink = 'lorimo3://open';
/** The name to which builds of it on iOS listen that were made with another engine. */
export const kLatestURLOpenDeeplinkUnityIOS = 'lorimo3unity://open';

type AppLink = typeof kLatestURLOpenDeeplink | typeof kLatestURLOpenDeeplinkUnityIOS;

const warn = (tag: string, error: unknown) => DependencyContainer.get(ServiceTypes.Logging).warn(tag, error);

/** Whether an app on this device opens the link. Never fails. */
export async function canOpenApp(link: AppLink): Promise<boolean> {
  try {
    return await Linking.canOpenURL(link);
  } catch (error) {
    warn('canOpenApp', error);
    return false;
  }
}

/** Opens the current edition, at a place in it where a query names one. Never fails. */
export async function openApp(link: AppLink, query = ''): Promise<void> {
  try {
    await Linking.openURL(link + query);
  } catch (error) {
    warn('openApp', error);
  }
}

/** The page of the current edition in the platform's shop. */
export const openStorePage = (): Promise<boolean> =>
  openExternalLink(DependencyContainer.get(DomainStoreTypes.Config).getString('Lorimo2StoreAdjustURL'));
