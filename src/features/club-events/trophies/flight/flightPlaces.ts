import type { HostInstance } from 'react-native';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import type { Point } from '@/ui/rewards/flightPath';
import { placesAcross, placesDown } from '../models/placement';
import type { TrophyWalletHudProps } from '../models/TrophyWalletHudProps';
import { kDooberOffsets, kDooberSize } from './TrophyDoober';
import { kLineGap, kLineHeight, kTextWidth } from './TrophyHudTexts';

/** What the flight crosses, in the app's window. */
export type Area = Awaited<ReturnType<typeof measureInWindowAsync>>;

/** Points between the lines and the trophies, and between the lines and the area's edge. */
const kGap = 8;
/** What it is for, how many, and what the boost adds. */
const kLinesHeight = 3 * kLineHeight + 2 * kLineGap;

export const counterTop = ({ hudVerticalPosition: place }: TrophyWalletHudProps, { height }: Area): number =>
  place ? height * placesDown[place] : 0;

/** Where the trophies appear. */
export function trophyPoint(props: TrophyWalletHudProps, area: Area): Point {
  const { overrideTrophyX: x, overrideTrophyY: y, trophyHorizontalPosition: place } = props;
  return {
    x: x === undefined ? area.width * (place ? placesAcross[place] : 0) : x - area.x,
    y: y === undefined ? counterTop(props, area) : y - area.y,
  };
}

/** The lines stand over the trophies, or below them where there is no room. */
export function placeOfLines({ x, y }: Point, { width }: Area) {
  const left = Math.max(kGap, Math.min(x - kTextWidth / 2, width - kTextWidth - kGap));
  const highest = y + Math.min(...kDooberOffsets.map(offset => offset.y));
  const lowest = y + Math.max(...kDooberOffsets.map(offset => offset.y)) + kDooberSize;
  const top = highest - kGap - kLinesHeight;
  const isAbove = top >= kGap;
  const justifyContent = isAbove ? ('flex-end' as const) : ('flex-start' as const);
  return { left, top: isAbove ? top : lowest + kGap, height: kLinesHeight, justifyContent };
}

/** How far each trophy flies until it stands at the counter's. */
export async function measureFlights(
  target: HostInstance | null,
  doobers: readonly (HostInstance | null)[],
): Promise<readonly Point[]> {
  const { x, y, width, height } = await measureInWindowAsync(target);
  const places = await Promise.all(doobers.map(measureInWindowAsync));
  return places.map(place => ({
    x: x + width - place.x - place.width / 2,
    y: y + height / 2 - place.y - place.height / 2,
  }));
}
