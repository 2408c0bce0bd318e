/*
 * Lays a gradient behind the children and puts four tile pictures near its corners. The children
 * come last, so they are painted over the pictures.
 */
import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { Gradient } from '@/ui/layout/Gradient';
import { GuildsDailyPuzzleColors } from '../featureColours';

const { colors, locations } = GuildsDailyPuzzleColors.backgroundGradient;

/**
 * The upper two stand at different heights, 130 and 50 points from the top.
 */
const corners = [
  { source: Images.image_bottomleft_bg_clubsdailypuzzle, style: { bottom: 0, left: 0 } },
  { source: Images.image_bottomright_bg_clubsdailypuzzle, style: { bottom: 0, right: 0 } },
  { source: Images.image_topleft_bg_clubsdailypuzzle, style: { top: 130, left: 0 } },
  { source: Images.image_topright_bg_clubsdailypuzzle, style: { top: 50, right: 0 } },
];

interface BackgroundProps {
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/** The puzzle's violet, with tiles that drift in from the corners. */
export function GuildsDailyPuzzleBackground({ children, style }: BackgroundProps) {
  // Tablets get them at twice the size. Scaling works from the centre, so a picture 100 wide at
  // the left edge then reaches from -50 to 150.
  const scale = DeviceInfoService.isHardwareTablet() ? 2 : 1;
  return (
    <Gradient colors={colors} locations={[...locations]} style={style}>
      {corners.map((corner, place) => (
        <Image key={place} source={corner.source} style={[styles.corner, corner.style, { transform: [{ scale }] }]} />
      ))}
      {children}
    </Gradient>
  );
}

/**
 * Touches pass through the pictures.
 */
const styles = StyleSheet.create({ corner: { position: 'absolute', pointerEvents: 'none' } });
