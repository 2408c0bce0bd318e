import { AppInfoService } from '../build/AppInfoService';
import { isAndroid } from '../build/isAndroid';
import { DeviceInfoService } from '../device/DeviceInfoService';
import { LocUtils } from '../text/LocUtils';

/** What the analytics store itself counts. */
export const AnalyticsCounter = {
  coldAppLoadId: 'cold_app_load_id',
  warmAppLoadId: 'warm_app_load_id',
  serverAppLoadId: 'server_app_load_id',
  clientBuildVersion: 'client_build_version',
  clientOSVersion: 'client_os_version',
  clientMake: 'client_make',
  androidVendorIdentifier: 'android_vendor_identifier',
  googleAdveristingIdentifer: 'google_advertising_identifier',
  idfv: 'idfv',
  appleAdvertisingIdentifier: 'apple_advertising_identifier',
  locale: 'locale',
  timeZone: 'time_zone',
  clientNetworkCarrier: 'client_network_carrier',
  clientNetworkConnection: 'client_network_connection',
  sku: 'sku',
} as const;

/** Not worth waiting until a batch is full. */
export const immediateCounters: ReadonlySet<string> = new Set([AnalyticsCounter.sku]);

/** What each launch tells about its device, by counter. */
export const deviceFacts = (): ReadonlyMap<string, string | undefined> =>
  new Map([
    [AnalyticsCounter.clientBuildVersion, AppInfoService.buildNumber()],
    [AnalyticsCounter.clientOSVersion, DeviceInfoService.systemVersion()],
    [AnalyticsCounter.clientMake, DeviceInfoService.manufacturer().toLowerCase()],
    [isAndroid() ? AnalyticsCounter.androidVendorIdentifier : AnalyticsCounter.idfv, DeviceInfoService.uniqueID()],
    [
      isAndroid() ? AnalyticsCounter.googleAdveristingIdentifer : AnalyticsCounter.appleAdvertisingIdentifier,
      DeviceInfoService.advertisingIdentifier(),
    ],
    [AnalyticsCounter.locale, LocUtils.getCurrentLocaleCountryCode().replaceAll('-', '_')],
    [AnalyticsCounter.timeZone, DeviceInfoService.getTimezone()],
    [AnalyticsCounter.clientNetworkCarrier, DeviceInfoService.getCarrier()],
  ]);
