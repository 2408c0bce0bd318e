import { animation, kFramesASecond, type Point } from '@/ui/overlay/lottie/shapes';
import { twinkle } from '@/ui/overlay/lottie/twinkle';

/** Light that runs over Otto's bell and over what he holds in his other arm. */

const kSize: Point = [244, 146];
const kLength = 3 * kFramesASecond;

export const ringingAnimation = animation(kSize, kLength, [
  twinkle([33, 24], 4, 13),
  twinkle([58, 50], 18, 9),
  twinkle([186, 22], 34, 11),
  twinkle([222, 52], 46, 13),
  twinkle([208, 18], 66, 8),
]);
