import { animation, kFramesASecond } from '@/ui/overlay/lottie/shapes';
import { twinkle } from '@/ui/overlay/lottie/twinkle';

/** Light over the flips of a full meter. */
export const meterSparkle = animation([60, 60], kFramesASecond, [
  twinkle([14, 16], 0, 8),
  twinkle([46, 12], 8, 6),
  twinkle([40, 46], 16, 9),
]);
