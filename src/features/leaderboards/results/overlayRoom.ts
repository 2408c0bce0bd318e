import { ScreenSize } from '@/core/device/ScreenSize';
import { kOverlayHeight, kOverlayScalingPercentage } from '@/ui/dialog/dialogConstants';

/** The height that texts and button of an overlay take. */
export const kAroundContent = 262;
const kMostRoom = 540;

/** What is left to the content in between, on this screen. */
export function roomForContent(): number {
  const height = (ScreenSize.screenHeight() - ScreenSize.topBarHeight()) / kOverlayScalingPercentage;
  return Math.min(kMostRoom, Math.max(kOverlayHeight, height) - kAroundContent);
}
