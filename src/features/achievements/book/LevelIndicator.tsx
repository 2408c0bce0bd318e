/*
 * Draws the number of a level as a small capsule, plain for levels ahead and coloured with a tick
 * for levels reached. Both share the same base style and thus the same height, which is exported
 * so that a book can work out where its number sits. The colours of a reached level come from its
 * genre through the caller.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { numberText } from '@/core/text/numberText';
import { shadeColor } from '@/ui/theme/colourHelpers';
import { StyleCache } from '@/ui/theme/StyleCache';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { LevelMapColors } from '../map/featureColours';

interface LevelIndicatorProps {
  level: number;
  style?: StyleProp<ViewStyle>;
}

/** The number of a level that is still to come. */
export const LevelIndicator = ({ level, style }: LevelIndicatorProps) => (
  <View style={[styles.capsule, styles.ahead, style]}>
    <Text allowFontScaling={false} style={[styles.number, { color: NeutralColors.slate }]}>
      {numberText(level)}
    </Text>
  </View>
);

/**
 * Both colours are required, as the capsule has no default of its own: color fills it, textColor
 * is for the number alone.
 */
interface LevelIndicatorCompleteProps extends LevelIndicatorProps {
  color: string;
  textColor: string;
}

/** The number of a level that is reached, with a tick. */
export const LevelIndicatorComplete = ({ color, level, style, textColor }: LevelIndicatorCompleteProps) => {
  // The sheet depends on color alone, so it is looked up by that. The text colour is set inline,
  // since it is no part of the key.
  const { colours } = completeStyles.getOrCreateStyle(color);
  // The caller's style comes last in the list and wins over the capsule's own values.
  return (
    <View style={[styles.capsule, styles.complete, colours, style]}>
      <View style={styles.tick}>
        <Image source={Images.icon_checkmark_without_container} resizeMode="contain" style={styles.mark} />
      </View>
      <Text allowFontScaling={false} style={[styles.number, { color: textColor }]}>
        {numberText(level)}
      </Text>
    </View>
  );
};

/** The height of either indicator. */
export const kCapsuleHeight = 28;

/**
 * The edge beneath is worked out from the fill, so a genre names one colour and the two stay
 * matched.
 */
const completeStyles = new StyleCache((color: string) =>
  StyleSheet.create({
    colours: {
      backgroundColor: color,
      boxShadow: `0 3px 0 ${shadeColor(color, -38)}, inset 0 2px 0 rgba(255,255,255,0.5)`,
    },
  }),
);

/**
 * Half the height as radius makes the ends round, and the least width keeps a single digit from
 * shrinking the capsule to a circle. The tick of 21 in a height of 28 leaves 3.5 above and below,
 * so the left padding of 4 sets it evenly into the round end. With the height fixed, the texts
 * above switch font scaling off, or large system fonts would outgrow it.
 */
const styles = StyleSheet.create({
  capsule: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minWidth: 40,
    height: kCapsuleHeight,
    paddingHorizontal: 9,
    borderRadius: kCapsuleHeight / 2,
  },
  ahead: { backgroundColor: NeutralColors.white, boxShadow: `0 3px 0 ${LevelMapColors.capsuleBack}` },
  complete: { paddingLeft: 4 },
  tick: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 21,
    height: 21,
    borderRadius: 11,
    backgroundColor: AccentColors.leaf,
  },
  mark: { width: 13, height: 13, tintColor: NeutralColors.white },
  number: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 24 },
});
