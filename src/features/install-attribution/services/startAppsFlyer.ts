import { AppInfoService } from '@/core/build/AppInfoService';
import { isAndroid } from '@/core/build/isAndroid';
import type { LoggingService } from '@/core/logging/LoggingService';
import { appsFlyer, attributionSwitch, onAppsFlyerDeepLink } from './marketingServices';

const kTag = 'InstallTrackerStore';

/** How long the service may wait for the player's answer to the system's question about tracking. */
const kAuthorizationTimeoutInSeconds = 10;

/** The link that a campaign carries, under the host by which the app knows links of campaigns. */
const campaignLink = (query: string): string => `https://${AppInfoService.attributionLinkHost()}/?${query}`;

/** Starts the attribution service. Answers whether it runs. */
export async function startAppsFlyer(loggingService: LoggingService, followLink: (url: string) => void) {
  const service = appsFlyer();
  onAppsFlyerDeepLink(({ data }) => {
    const value = data?.deep_link_value;
    if (!value) return;
    try {
      const query = decodeURIComponent(value);
      loggingService.info(kTag, `AppsFlyer extracted and decoded deeplink = ${query}`);
      followLink(campaignLink(query));
    } catch (error) {
      loggingService.warn(`${kTag} deep link`, error);
    }
  });
  try {
    await service?.setOneLinkCustomDomains?.([AppInfoService.webDomain()]);
  } catch (error) {
    loggingService.error(`${kTag}.appsFlyer.setOneLinkCustomDomains`, JSON.stringify(error));
  }
  const result = await service?.start?.({
    devKey: AppInfoService.appsFlyerDevKey(),
    isDebug: false,
    onDeepLinkListener: true,
    onInstallConversionDataListener: true,
    timeToWaitForATTUserAuthorization: kAuthorizationTimeoutInSeconds,
    ...(!isAndroid() && { appId: AppInfoService.appsFlyeriOSAppStoreId() }),
  });
  return result != null;
}

/** The native part waits for the service. */
export const tellNativePartThatAppsFlyerStarted = (): void => attributionSwitch()?.appsFlyerInitialized?.();
