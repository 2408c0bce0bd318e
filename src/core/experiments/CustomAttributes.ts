import { AppInfoService } from '../build/AppInfoService';
import { DeviceInfoService } from '../device/DeviceInfoService';
import type { LoggingService } from '../logging/LoggingService';
import type { Json } from '../model/mapping';
import { LocUtils } from '../text/LocUtils';
import { kMinuteInMillis } from '../time/TimeConstants';
import { promiseWithTimeout } from '../utils/promiseWithTimeout';

/** A store that tells the servers more about the player, for them to choose a group by. */
export interface CustomAttributesProvider {
  /** Null when it has nothing to tell. Waited for a minute at most. */
  provideAttributes(): Promise<Readonly<Json> | null>;
  getDebugName(): string;
}

/** What an experiment may depend on. */
export class CustomAttributes {
  readonly providers = new Set<CustomAttributesProvider>();

  constructor(private readonly loggingService: LoggingService) {}

  async collect(isLoggedInToFacebook: boolean, isUrgent = false): Promise<Json> {
    const attributes = deviceAttributes(isLoggedInToFacebook);
    if (!isUrgent) await Promise.all(Array.from(this.providers, provider => this.add(attributes, provider)));
    return attributes;
  }

  private async add(attributes: Json, provider: CustomAttributesProvider): Promise<void> {
    const provided = await promiseWithTimeout(ask(provider), kMinuteInMillis);
    for (const [key, value] of Object.entries(provided ?? {})) {
      if (attributes[key]) {
        const override = `${key} already exists in attributes and its value will get overriden by ${provider.getDebugName()}`;
        this.loggingService.warn('OptimizationStore customAttributesProviders', override);
      }
      attributes[key] = value;
    }
  }
}

/** A provider may also fail before it has a promise to give. */
const ask = async (provider: CustomAttributesProvider) => provider.provideAttributes();

const deviceAttributes = (isLoggedInToFacebook: boolean): Json => ({
  'request.client.os_major_version': DeviceInfoService.majorSystemVersion(),
  'request.custom.ci_name': AppInfoService.skuShortHand(),
  'request.custom.client_language': LocUtils.getCurrentLocaleCode(),
  'request.custom.device': DeviceInfoService.model(),
  'request.custom.fb_connect': isLoggedInToFacebook,
  'request.custom.language': LocUtils.getCurrentLocaleCountryCode(),
  'request.custom.low_end_device': DeviceInfoService.isLowEndDevice(),
  'request.custom.max_memory': DeviceInfoService.getMaxMemoryMB(),
  'request.custom.os_major_version': DeviceInfoService.majorSystemVersion(),
  'request.custom.os_version': DeviceInfoService.systemVersion(),
  'request.custom.replay': true,
  'request.custom.rn_4_tabs': true,
  'request.custom.total_device_memory_mb': DeviceInfoService.getDeviceTotalMemoryMB(),
  'request.custom.version': Number(AppInfoService.appVersion()),
  ...(AppInfoService.buildType() === 'ent' && {
    'request.custom.qa.build_number': Number(AppInfoService.buildNumber()),
  }),
});
