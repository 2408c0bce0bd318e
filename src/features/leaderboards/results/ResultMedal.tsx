import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { numberText } from '@/core/text/numberText';
import { LetterTile } from '@/ui/controls/LetterTile';
import { Rays } from '@/ui/layout/Rays';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, PrimaryColors } from '@/ui/theme/tokens';
import { LeaderboardRowColors } from '../featureColours';

const kRays = 340;

/** The rank, large: the first three on a medal, all others on a tile. */
export function ResultMedal({ rank, width }: { rank: number; width: number }) {
  const medal = [Images.medal_week_gold, Images.medal_week_silver, Images.medal_week_bronze][rank - 1];
  const styles = styleCache.getOrCreateStyle(width, LeaderboardRowColors.medalInk[rank - 1]);
  if (!medal) {
    return (
      <View style={styles.tile}>
        <LetterTile letter={numberText(rank)} side={width * 0.7} />
      </View>
    );
  }
  return (
    <View style={styles.medal}>
      <View style={styles.rays}>
        <Rays radius={kRays} count={20} colour={PrimaryColors.sunflower} opacity={0.22} />
      </View>
      <Image source={medal} resizeMode="contain" style={styles.picture} />
      <Text allowFontScaling={false} style={styles.rank}>
        {numberText(rank)}
      </Text>
    </View>
  );
}

/** The medal is drawn 180 wide and 200 high, its plate from 28 to 140. */
const styleCache = new StyleCache((width: number, color: string | undefined) =>
  StyleSheet.create({
    medal: { width, height: width / 0.9 },
    /** Its back hangs below it. */
    tile: { marginBottom: width * 0.08 },
    picture: { width: '100%', height: '100%' },
    rays: { position: 'absolute', left: width / 2 - kRays, top: width * 0.47 - kRays },
    rank: {
      position: 'absolute',
      top: width * 0.156,
      width: '100%',
      fontFamily: FontNames.museo900,
      fontSize: width * 0.49,
      lineHeight: width * 0.622,
      color,
      textAlign: 'center',
    },
  }),
);
