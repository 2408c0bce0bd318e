import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { motion } from '@/ui/theme/tokens';

/** All in milliseconds. */
const kLook = 900;
const kFlight = 600;
const kStagger = 90;
/** However many there are. */
const kLongest = 3000;

/** When the goods of a complete collection fly into its prize. */
export function partyTiming(count: number) {
  if (isMotionReduced()) return { flight: 0, startOf: () => 0, landed: motion.reducedMotion.duration };
  const stagger = Math.min(kStagger, (kLongest - kFlight) / Math.max(1, count - 1));
  return {
    flight: kFlight,
    startOf: (place: number) => kLook + place * stagger,
    landed: kLook + Math.max(0, count - 1) * stagger + kFlight,
  };
}
export type PartyTiming = ReturnType<typeof partyTiming>;
