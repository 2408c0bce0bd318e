import { observer } from 'mobx-react-lite';
import { Image, type ImageSourcePropType, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { LetterTile } from '@/ui/controls/LetterTile';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { StyleCache } from '@/ui/theme/StyleCache';
import { GuildsLeaderboardUtils } from '../models/GuildsLeaderboardUtils';
import { GuildsUtils, type GuildsIconSize } from '../models/GuildsUtils';
import { hasLeagues } from '../neighbours';

interface GuildsIconProps {
  /** The id of the club's sign. */
  readonly name: string | undefined;
  readonly size: GuildsIconSize;
  /** The tier of the club's league: its frame goes around the shield. */
  readonly tier?: string | undefined;
  /** Its width, in points. */
  readonly iconSideLength: number;
  readonly style?: StyleProp<ViewStyle>;
}

const frames: ReadonlyMap<string, () => ImageSourcePropType> = new Map([
  ['bronze', () => Images.club_frame_bronze],
  ['silver', () => Images.club_frame_silver],
  ['gold', () => Images.club_frame_gold],
  ['platinum', () => Images.club_frame_platinum],
]);

/** From this width on a tile tells the tier within the league. */
const kRoomForTier = 56;

/** A club's shield, in the frame of its league. */
export const GuildsIcon = observer(function GuildsIcon({ name, size, tier, iconSideLength, style }: GuildsIconProps) {
  const uri = GuildsUtils.getGuildsIconUri(name, size);
  const frame = hasLeagues() ? frames.get(GuildsLeaderboardUtils.getLeagueFromTier(tier)) : undefined;
  const styles = styleCache.getOrCreateStyle(iconSideLength, frame !== undefined);
  return (
    <View style={[styles.place, style]}>
      {frame && <Image source={frame()} style={styles.frame} />}
      <RemoteImage key={uri} uri={uri} resizeMode="contain" style={styles.shield} />
      {frame && iconSideLength >= kRoomForTier && (
        <View style={styles.tier}>
          <LetterTile letter={GuildsLeaderboardUtils.getRomanNumberOfTier(tier)} side={iconSideLength * 0.3} />
        </View>
      )}
    </View>
  );
});

/** As they are drawn. */
const kShieldRatio = 87 / 84;
const kFrameRatio = 113 / 108;

/** The frame's opening is as wide as the shield. */
const styleCache = new StyleCache((width: number, isFramed: boolean) => {
  const shieldWidth = isFramed ? width * 0.778 : width;
  return StyleSheet.create({
    place: { width, height: Math.round(width * (isFramed ? kFrameRatio : kShieldRatio)) },
    frame: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
    shield: {
      position: 'absolute',
      left: (width - shieldWidth) / 2,
      top: isFramed ? width * 0.167 : 0,
      width: shieldWidth,
      height: shieldWidth * kShieldRatio,
    },
    tier: { position: 'absolute', left: 0, right: 0, bottom: -width * 0.07, alignItems: 'center' },
  });
});
