import { useId } from 'react';
import { useWindowDimensions } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { colourBetween, opacityOf } from '@/ui/theme/colourHelpers';
import { NeutralColors } from '@/ui/theme/tokens';
import type { SeasonGradient } from '../models/SeasonTheme';

export const kEdgeHeight = 40;

/** From crest to crest, and from a crest down to its trough, in points. */
const kWave = 55;
const kTrough = 13;

/** Hanging arcs with rounded crests between them. */
function crests(width: number, from: number, y: number): string {
  const wave = `c${kWave * 0.16} ${kTrough * 0.2} ${kWave * 0.26} ${kTrough} ${kWave / 2} ${kTrough}s${kWave * 0.34} ${-kTrough * 0.8} ${kWave / 2} ${-kTrough}`;
  return `M${from} ${y}${wave.repeat(Math.ceil((width - from) / kWave))}`;
}
const waves = (width: number, from: number, y: number) => `${crests(width, from, y)}V${kEdgeHeight}H${from}Z`;

const kFirst = [-22, 4] as const;

/** Where the reached levels end: two rows of foam, and one as the water below it. */
export function WaterEdge({ foam, water }: { foam: string; water: string }) {
  const { width } = useWindowDimensions();
  const light = (share: number) => colourBetween(foam, NeutralColors.white, share);
  return (
    <Svg width={width} height={kEdgeHeight}>
      <Path d={waves(width, ...kFirst)} fill={light(0.72)} />
      <Path d={waves(width, -36, 10)} fill={light(0.35)} />
      <Path d={waves(width, -10, 18)} fill={water} />
    </Svg>
  );
}

/** Light along the first crests: on both sides, and less in the middle. */
export function WaterLight({ colours: { end, start } }: { colours: SeasonGradient }) {
  const { width } = useWindowDimensions();
  const light = useId();
  const stops = [start, end, start].map((colour, place) => (
    <Stop key={place} offset={place / 2} stopColor={colour.slice(0, 7)} stopOpacity={opacityOf(colour)} />
  ));
  return (
    <Svg width={width} height={kEdgeHeight}>
      <Defs>
        <LinearGradient id={light} gradientUnits="userSpaceOnUse" x1={0} y1={0} x2={width} y2={0}>
          {stops}
        </LinearGradient>
      </Defs>
      <Path d={crests(width, ...kFirst)} fill="none" stroke={`url(#${light})`} strokeWidth={2.5} />
    </Svg>
  );
}
