import type { AssociateRecord } from '@/core/analytics/AssociateRecord';
import { AppInfoService } from '@/core/build/AppInfoService';
import { isAndroid } from '@/core/build/isAndroid';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { AnonymousSNID } from '@/core/servers/socialNetworkIds';

/** What the system gives where the player allows no advertising id. */
const kNoAdvertisingId = '00000000-0000-0000-0000-000000000000';

/** The id by which ad networks know the device, or one that is nearly as good, and its kind. */
function deviceIdentity(): readonly [id: string, kind: string] {
  const advertisingId = DeviceInfoService.advertisingIdentifier();
  const isAllowed = advertisingId !== '' && advertisingId !== kNoAdvertisingId;
  if (isAndroid()) return isAllowed ? [advertisingId, 'gpsadid'] : [DeviceInfoService.uniqueID(), 'aid'];
  return isAllowed ? [advertisingId, 'idfa'] : [DeviceInfoService.identifierForVendor(), 'idfv'];
}

/** Ties the device to the player in the app's own analytics. */
export function deviceAssociation(anonymousId: string, appsFlyerId: string): AssociateRecord {
  const [value1, family] = deviceIdentity();
  return {
    attribute: 'appsflyer_device_tracking',
    class: DeviceInfoService.model(),
    family,
    genus: AppInfoService.appVersion(),
    kingdom: DeviceInfoService.systemVersion(),
    overrideSnid: AnonymousSNID,
    phylum: isAndroid() ? 'android' : 'ios',
    playerId: Number.parseInt(anonymousId, 10),
    value1,
    value4: appsFlyerId,
  };
}
