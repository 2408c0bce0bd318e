import { useId } from 'react';
import Svg, { Defs, Path, RadialGradient, Stop } from 'react-native-svg';
import { NeutralColors } from '../theme/tokens';

interface RaysProps {
  radius: number;
  count: number;
  colour?: string;
  /** At their brightest: they fade towards the ends and where they meet. */
  opacity?: number;
}

/** Every second slice of a circle around (0, 0). */
const slices = (radius: number, count: number) =>
  Array.from({ length: count }, (_, i) => {
    const slice = (2 * Math.PI) / count;
    const corner = (turn: number) => `${Math.round(radius * Math.cos(turn))} ${Math.round(radius * Math.sin(turn))}`;
    return `M0 0L${corner((i + 0.25) * slice)}L${corner((i + 0.75) * slice)}Z`;
  }).join('');

/** Rays that fan out behind a winner. */
export const Rays = ({ radius, count, colour = NeutralColors.white, opacity = 0.1 }: RaysProps) => {
  const light = useId();
  return (
    <Svg width={2 * radius} height={2 * radius} viewBox={`${-radius} ${-radius} ${2 * radius} ${2 * radius}`}>
      <Defs>
        <RadialGradient id={light} gradientUnits="userSpaceOnUse" cx="0" cy="0" r={radius}>
          <Stop offset="0.03" stopColor={colour} stopOpacity={0} />
          <Stop offset="0.18" stopColor={colour} stopOpacity={opacity} />
          <Stop offset="0.85" stopColor={colour} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Path d={slices(radius, count)} fill={`url(#${light})`} />
    </Svg>
  );
};
