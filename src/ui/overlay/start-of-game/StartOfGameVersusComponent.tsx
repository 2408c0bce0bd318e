/*
 * Shows one localised text either as a round badge or as a row of letter tiles, each tilted a
 * little. The badge takes its size from the kind of device, while the tiles keep theirs. A style
 * from the caller goes to the outermost view in both cases.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { LetterTile } from '../../controls/LetterTile';
import { StyleCache } from '../../theme/StyleCache';
import { FontNames, NeutralColors } from '../../theme/tokens';
import './texts/startOfGameTexts';

interface StartOfGameVersusComponentProps {
  /** A round badge in place of the tiles. */
  isBadge?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** "VS" between the players. */
export const StartOfGameVersusComponent = ({ isBadge = false, style }: StartOfGameVersusComponentProps) => {
  const text = loc('lrm3_start_of_game_vs');
  if (isBadge) {
    const badge = badges.getOrCreateStyle(DeviceInfoService.isHardwareTablet() ? 60 : 42);
    return (
      <View style={[badge.plate, style]}>
        <Text allowFontScaling={false} style={badge.text}>
          {text}
        </Text>
      </View>
    );
  }
  // The group is announced as one picture with the whole text, not letter by letter. Places count
  // from 0, so the first tile gets the `odd` style.
  return (
    <View accessible role="img" aria-label={text} style={[styles.tiles, style]}>
      {Array.from(text, (letter, place) => (
        <View key={place} style={place % 2 ? styles.even : styles.odd}>
          <LetterTile letter={letter} side={44} material="lastPlayed" />
        </View>
      ))}
    </View>
  );
};

/**
 * Half the size as radius makes the plate a circle. The letters grow with it: 24 points on a plate
 * of 60, 16.8 on one of 42.
 */
const badges = new StyleCache((size: number) =>
  StyleSheet.create({
    plate: {
      alignItems: 'center',
      justifyContent: 'center',
      width: size,
      height: size,
      borderRadius: size / 2,
      backgroundColor: NeutralColors.charcoal,
    },
    text: { fontFamily: FontNames.museo700, fontSize: size * 0.4, color: NeutralColors.white },
  }),
);

/**
 * The shift comes before the turn, so the tile moves straight down and not along its own tilted
 * axis.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: 1, filter: 'drop-shadow(0 6px 8px rgba(40,10,40,0.45))' },
  odd: { transform: [{ rotate: '-9deg' }] },
  even: { transform: [{ translateY: 7 }, { rotate: '8deg' }] },
});
