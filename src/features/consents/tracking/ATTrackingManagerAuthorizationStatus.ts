import { nativeModule } from '@/core/native/nativeModule';

/** What the player has told the system about being tracked. */
export const ATTrackingManagerAuthorizationStatus = {
  ATTrackingManagerAuthorizationStatusNotDetermined: 0,
  /** The phone does not let its player choose. */
  ATTrackingManagerAuthorizationStatusRestricted: 1,
  ATTrackingManagerAuthorizationStatusDenied: 2,
  ATTrackingManagerAuthorizationStatusAuthorized: 3,
} as const;
export type ATTrackingManagerAuthorizationStatus =
  (typeof ATTrackingManagerAuthorizationStatus)[keyof typeof ATTrackingManagerAuthorizationStatus];

/** The part of `RNAppleAppTrackingTransparencyBridge` that asks. */
export interface TrackingPermission {
  getAppleAppTrackingAuthorizationStatus(): Promise<ATTrackingManagerAuthorizationStatus>;
  /** With the system's question, if it was never answered. Answers what holds afterwards. */
  requestTrackingAuthorization(): Promise<ATTrackingManagerAuthorizationStatus>;
}

export function trackingPermission(): TrackingPermission {
  const bridge = nativeModule<TrackingPermission>('RNAppleAppTrackingTransparencyBridge');
  const { getAppleAppTrackingAuthorizationStatus, requestTrackingAuthorization } = bridge ?? {};
  if (getAppleAppTrackingAuthorizationStatus && requestTrackingAuthorization) return bridge as TrackingPermission;
  throw new Error('The native part cannot ask about tracking');
}
