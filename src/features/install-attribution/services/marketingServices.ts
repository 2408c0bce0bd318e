import { nativeEmitter } from '@/core/native/nativeEmitter';
import { nativeModule } from '@/core/native/nativeModule';
import { companyThatForgets, otherCompany } from '@/features/compliance';

export interface AppsFlyerOptions {
  readonly devKey: string;
  readonly isDebug: boolean;
  readonly onDeepLinkListener: boolean;
  readonly onInstallConversionDataListener: boolean;
  /** How long the start may wait, in seconds, for the player's answer to the system's question about tracking. */
  readonly timeToWaitForATTUserAuthorization: number;
  /** The product's id at the other platform's store. */
  readonly appId?: string;
}

type EventValues = Readonly<Record<string, unknown>>;

/** The client of the install-attribution service, in the native part. */
export interface RNAppsFlyer {
  setOneLinkCustomDomains(domains: readonly string[]): Promise<void>;
  /** Null when the service has not started. */
  start(options: AppsFlyerOptions): Promise<string | null>;
  getAppsFlyerUID(): Promise<string>;
  setCustomerUserId(id: string | null): void;
  /** Goes with every event from then on. */
  setAdditionalData(data: EventValues): void;
  logEvent(name: string, values: EventValues): Promise<void>;
}

/** The event of that module for a link of a campaign. */
export const kAppsFlyerDeepLink = 'AppsFlyerDeepLink';
export interface AppsFlyerDeepLink {
  readonly data?: { readonly deep_link_value?: string };
}

/** The social network's count of what players do. */
export interface RNFacebookAppEvents {
  logEvent(name: string): void;
}

export interface RNFirebaseAnalytics {
  logEvent(name: string, values: EventValues): void;
  setUserId(id: string | null): void;
  resetAnalyticsData(): void;
}

export const appsFlyer = () => otherCompany<RNAppsFlyer>('RNAppsFlyer');
export const facebookAppEvents = () => otherCompany<RNFacebookAppEvents>('RNFacebookAppEvents');
export const firebaseAnalytics = () => otherCompany<RNFirebaseAnalytics>('RNFirebaseAnalytics');

/** For a player who goes, or is too young: by then the services may not hear of anybody. */
export function forgetServicesUser(): void {
  const analytics = companyThatForgets<RNFirebaseAnalytics>('RNFirebaseAnalytics');
  analytics?.setUserId?.(null);
  analytics?.resetAnalyticsData?.();
  companyThatForgets<RNAppsFlyer>('RNAppsFlyer')?.setCustomerUserId?.(null);
}

export const onAppsFlyerDeepLink = (listener: (link: AppsFlyerDeepLink) => void) =>
  nativeEmitter('RNAppsFlyer')?.addListener(kAppsFlyerDeepLink, listener);

/** What `RNAppBridge` knows of install attribution. */
export interface AttributionSwitch {
  isAppsFlyerTrackingEnabled(): Promise<boolean>;
  /** The service has started, or has failed to. */
  appsFlyerInitialized(): void;
}

/** The ad-network attribution of the other platform itself. */
export interface RNAppleAppTrackingTransparencyBridge {
  registerAppForAdNetworkAttribution(): void;
  /** Tells the ad network how much this installation is worth by now: 0 to 63, and never less than before. */
  updateConversionValue(value: number): void;
}

export const attributionSwitch = () => nativeModule<AttributionSwitch>('RNAppBridge');
export const adNetworkAttribution = () =>
  otherCompany<RNAppleAppTrackingTransparencyBridge>('RNAppleAppTrackingTransparencyBridge');
