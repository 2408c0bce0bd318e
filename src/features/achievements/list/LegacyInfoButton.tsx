/*
 * Draws a small coloured tag with an info icon and the legacy label, which works as a button only
 * if it is given something to do.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/achievementTexts';

interface LegacyInfoButtonProps {
  /**
   * Laid over the tag's other styles. Only a missing value falls back to slate.
   */
  backgroundColor?: string;
  /**
   * Without it the button is disabled, and the tag serves as a mere mark.
   */
  onPress?: (() => unknown) | undefined;
}

/** Marks what nobody can reach any more, and explains it. */
export const LegacyInfoButton = observer(function LegacyInfoButton({
  backgroundColor = NeutralColors.slate,
  onPress,
}: LegacyInfoButtonProps) {
  // Screen readers hear the legacy title in place of the short text that is visible.
  return (
    <BetterTouchableOpacity
      disabled={!onPress}
      accessibilityLabel={loc('lrm3_achievement_legacy_title')}
      onPress={onPress}
      style={[styles.tag, { backgroundColor }]}
    >
      <Image source={Images.icon_profile_info} style={styles.icon} />
      <FittingText numberOfLines={1} style={styles.text}>
        {loc('lrm3_achievement_legacy')}
      </FittingText>
    </BetterTouchableOpacity>
  );
});

/**
 * A radius of half the height rounds the ends fully. The text may shrink when space is short,
 * while the icon keeps its 13 points.
 */
const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    height: 20,
    borderRadius: 10,
    paddingLeft: 4,
    paddingRight: 8,
  },
  icon: { width: 13, height: 13, tintColor: NeutralColors.white },
  text: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 13, color: NeutralColors.white },
});
