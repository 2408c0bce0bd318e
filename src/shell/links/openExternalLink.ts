import { Linking } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { originOf } from '@/core/utils/addresses';

/**
 * Opens a web page in the player's browser. Nothing but web pages: an address from a server or from another page could
 * start any app on the device. Answers whether the page has opened.
 */
export async function openExternalLink(url: string): Promise<boolean> {
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  if (!originOf(url)) {
    loggingService.warn('openExternalLink', 'Only web pages open outside the app');
    return false;
  }
  try {
    await Linking.openURL(url);
    return true;
  } catch {
    // The system's error quotes the address, which may hold a key to the player's account.
    loggingService.warn('openExternalLink', `No app opens pages of ${originOf(url)}`);
    return false;
  }
}
