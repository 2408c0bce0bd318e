/*
 * Draws one upright bar with its word below it. Rarity is turned into a fill height, and the
 * styles come from a cache shared by all bars. PopularityCard sets several side by side and marks
 * the first as primary, which makes it wider and coloured.
 */
import { StyleSheet, View } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, NeutralColors, PrimaryColors, semantic } from '@/ui/theme/tokens';
import type { DictionaryWordModel } from '../models/DictionaryWordModel';

export const kPopularityBarWidth = 20;
/**
 * Also the base of PopularityCard's container height, so a change here moves both.
 */
export const kPopularityBarHeight = 60;

interface PopularityBarProps {
  model: DictionaryWordModel;
  /** The word that the others are compared with. */
  isPrimaryWord: boolean;
  /** The height of the bar with the word below it. */
  containerHeight: number;
}

/** How often a word is used: the rarer, the lower. */
export const PopularityBar = ({ model: { word, rarity }, isPrimaryWord, containerHeight }: PopularityBarProps) => {
  // Rarity is held between 0 and 100, then turned round and halved: 0 fills 50 of the track's 60,
  // 30 fills 35 and 100 nothing. So even the commonest word leaves 10 free at the top. Rounding
  // keeps the number of different fills, and with it the cached style sheets, small.
  const fill = Math.round((100 - Math.min(Math.max(rarity, 0), 100)) / 2);
  const styles = styleCache.getOrCreateStyle(isPrimaryWord, containerHeight, fill);
  return (
    <View style={styles.box}>
      <View style={styles.track}>
        <View style={styles.fill} />
      </View>
      <FittingText numberOfLines={1} minimumFontScale={0.5} style={styles.word}>
        {word.toLocaleUpperCase()}
      </FittingText>
    </View>
  );
};

const kRadius = 8;

/**
 * The word gets what the track leaves: a container of 88 gives it 28. containerHeight must
 * therefore be above 60.
 */
const styleCache = new StyleCache((isPrimaryWord: boolean, height: number, fill: number) =>
  StyleSheet.create({
    box: { flex: isPrimaryWord ? 1.3 : 1, alignItems: 'center', height },
    track: {
      justifyContent: 'flex-end',
      width: kPopularityBarWidth,
      height: kPopularityBarHeight,
      borderRadius: kRadius,
      overflow: 'hidden',
      backgroundColor: NeutralColors.titanium,
    },
    fill: {
      height: fill,
      borderRadius: kRadius,
      backgroundColor: isPrimaryWord ? PrimaryColors.denim : NeutralColors.gray,
    },
    word: {
      width: '100%',
      height: height - kPopularityBarHeight,
      lineHeight: height - kPopularityBarHeight,
      textAlign: 'center',
      fontFamily: isPrimaryWord ? FontNames.museo700 : FontNames.museo500,
      fontSize: 14,
      color: isPrimaryWord ? semantic.actOnPaper : NeutralColors.slate,
    },
  }),
);
