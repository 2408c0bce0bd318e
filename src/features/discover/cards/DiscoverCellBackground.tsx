import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { Gradient } from '@/ui/layout/Gradient';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { MatchMakingCellTypes } from '../models/MatchMakingCellTypes';
import { lookOf } from '../models/matchMakingLooks';

interface BackgroundProps {
  readonly cellType: MatchMakingCellTypes;
}

const kLowerLeft = { x: 0, y: 1 };
const kUpperLeft = { x: 0, y: 0 };
const kUpperRight = { x: 1, y: 0 };

/** Fills its parent with the colours of a kind of match. */
export const DiscoverBackgroundGradient = ({ cellType }: BackgroundProps) => (
  <Gradient
    colors={lookOf(cellType).gradient}
    start={kLowerLeft}
    end={cellType === MatchMakingCellTypes.Rematch ? kUpperLeft : kUpperRight}
    style={styles.fill}
  />
);

interface DiscoverCellBackgroundProps extends BackgroundProps {
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/** The ground of a kind of match, with what stands on it. */
export const DiscoverCellBackground = ({ cellType, style, children }: DiscoverCellBackgroundProps) => (
  <View style={[styles.background, style]}>
    <DiscoverBackgroundGradient cellType={cellType} />
    <ImageBackground
      source={Images.bg_matchmaking_neutralbg}
      tintColor={lookOf(cellType).tint}
      imageStyle={cellType === MatchMakingCellTypes.ModeOrOther && styles.faint}
      style={styles.picture}
    >
      <Image source={Images.bg_triangle_matchmaking_cards} resizeMode="stretch" style={styles.beam} />
      {children}
    </ImageBackground>
  </View>
);

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  background: { alignItems: 'center', justifyContent: 'center', width: '100%', overflow: 'hidden' },
  picture: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', width: '100%' },
  faint: { opacity: 0.7 },
  beam: { position: 'absolute', top: -1, width: '100%' },
});
