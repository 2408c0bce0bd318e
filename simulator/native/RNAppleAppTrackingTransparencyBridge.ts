/*
 * Plays the system's tracking permission. The answer lives in the device's settings, so it can be
 * given by the question here or changed from outside, and both methods translate the current
 * setting into the system's status. The ad network calls merely leave a note.
 */
import {
  ATTrackingManagerAuthorizationStatus as Status,
  type TrackingPermission,
} from '@/features/consents/tracking/ATTrackingManagerAuthorizationStatus';
import type { RNAppleAppTrackingTransparencyBridge } from '@/features/install-attribution/services/marketingServices';
import { noteOnDevice } from '../device/DeviceChannel';
import { permissionQuestion } from '../device/permissionQuestion';
import { simulatedDevice } from '../device/simulatedDevice';

/**
 * Keyed by the values of the tracking setting, so each setting has exactly one status.
 */
const statuses = {
  allowed: Status.ATTrackingManagerAuthorizationStatusAuthorized,
  refused: Status.ATTrackingManagerAuthorizationStatusDenied,
  restricted: Status.ATTrackingManagerAuthorizationStatusRestricted,
  'not asked': Status.ATTrackingManagerAuthorizationStatusNotDetermined,
} as const;

const trackingTransparency: RNAppleAppTrackingTransparencyBridge & TrackingPermission = {
  registerAppForAdNetworkAttribution: () => noteOnDevice('The ad networks know of the installation'),
  updateConversionValue: value => noteOnDevice(`The ad networks hear that the installation is worth ${value}`),
  getAppleAppTrackingAuthorizationStatus: async () => statuses[simulatedDevice.settings.tracking],
  /** The system asks once. */
  async requestTrackingAuthorization() {
    // Only 'not asked' brings up the question; 'restricted' and the two answers skip it.
    if (simulatedDevice.settings.tracking === 'not asked') {
      const isAllowed = await permissionQuestion.askForTracking();
      simulatedDevice.change({ tracking: isAllowed ? 'allowed' : 'refused' });
    }
    // Looks at the settings again, so a fresh 'allowed' is returned as authorized and not as
    // undetermined.
    return statuses[simulatedDevice.settings.tracking];
  },
};

export default trackingTransparency;
