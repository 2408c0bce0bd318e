/*
 * Draws a small ring that empties as the time for the next move runs out. A full grey circle lies
 * below, and a coloured arc above it shows the part that is left.
 */
import { observer } from 'mobx-react-lite';
import Svg, { Circle } from 'react-native-svg';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { GameModel } from '@/features/games';
import { AccentColors, GameListColors, NeutralColors } from '@/ui/theme/tokens';

const kSize = 17;
const kRing = 4.5;
/**
 * Half of the stroke lies outside the radius: 6.25 + 2.25 = 8.5, just the edge of the picture.
 */
const kRadius = (kSize - kRing) / 2;
const kRound = 2 * Math.PI * kRadius;

const ring = { cx: kSize / 2, cy: kSize / 2, r: kRadius, strokeWidth: kRing, fill: 'none' };

/** How much of the time for the next move is left. */
export const GameClock = observer(function GameClock({ game }: { game: GameModel }) {
  const { lastGameActionTime, moveExpirationTime } = game;
  const left = Math.max(0, moveExpirationTime - TimeUtils.serverNow(kMinuteInMillis));
  // The divisor is at least 1, so equal times cannot divide by zero. With 12 of 48 hours left the
  // share is 0.25: a dash of about 9.8 of 39.3.
  const share = Math.min(1, left / Math.max(1, moveExpirationTime - lastGameActionTime));
  const color = left < kDayInMillis ? GameListColors.lowTimeRemaining : AccentColors.leaf;
  return (
    <Svg width={kSize} height={kSize}>
      <Circle {...ring} stroke={NeutralColors.lightGray} />
      <Circle
        {...ring}
        stroke={color}
        strokeDasharray={[share * kRound, kRound]}
        transform={`rotate(-90 ${kSize / 2} ${kSize / 2})`}
      />
    </Svg>
  );
});
