import { Platform } from 'react-native';
import { AppInfoService } from '@/core/build/AppInfoService';
import { isAndroid } from '@/core/build/isAndroid';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { LocUtils } from '@/core/text/LocUtils';
import type { PyxoRequest } from './PyxoRequest';

/** The headers that every request carries: what the device is, and who the player is. */
export class RequestHeaders {
  authorizationHeader?: string;

  private readonly defaultHeaders: Record<string, string> = {
    Accept: 'application/json',
    'Client-Id': AppInfoService.clientId(),
    'Content-Type': 'application/json',
    'Device-Model': DeviceInfoService.model(),
    'Device-OS': DeviceInfoService.systemVersion(),
    // A browser sends its own and complains about any other.
    ...(Platform.OS !== 'web' && { 'User-Agent': AppInfoService.userAgent() }),
    ...(isAndroid() && DeviceInfoService.isHardwareTablet() && { 'X-Device-Tablet': 'true' }),
  };

  /** An empty value takes the header away. */
  setDefault(name: string, value: string | null): void {
    if (value) this.defaultHeaders[name] = value;
    else delete this.defaultHeaders[name];
  }

  buildHeaders({ usePublicAuthentication, additionalHeaders }: PyxoRequest): Record<string, string> {
    const headers = { ...this.defaultHeaders };
    if (this.authorizationHeader && !usePublicAuthentication) headers.Authorization = this.authorizationHeader;
    headers['Accept-Language'] = LocUtils.getCurrentLocaleCode();
    return Object.assign(headers, additionalHeaders);
  }
}
