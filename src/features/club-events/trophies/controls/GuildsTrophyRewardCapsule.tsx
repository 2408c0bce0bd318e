/*
 * Draws a trophy icon and a count such as x5 in a rounded capsule, either as a plain label or as a
 * button. Whether the player has a club is read from the guild store here, so callers need not
 * pass it; it only changes the colours. Callers adapt the size through three style properties.
 */
import { observer } from 'mobx-react-lite';
import { Image, type ImageStyle, StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { TrophyColors } from '../../featureColours';
import '../texts/trophyTexts';

interface RewardCapsuleProps {
  readonly reward: number;
  readonly style?: StyleProp<ViewStyle>;
  readonly iconStyle?: StyleProp<ImageStyle>;
  readonly textStyle?: StyleProp<TextStyle>;
  /**
   * True when left out, so passing onPress alone does nothing; a pressable capsule needs false
   * here too. The same flag makes screen readers announce it as text or as a button.
   */
  readonly disabled?: boolean;
  readonly onPress?: (() => unknown) | undefined;
}

/** How many trophies something brings. Grey for players without a club. */
export const GuildsTrophyRewardCapsule = observer(function GuildsTrophyRewardCapsule({
  reward,
  style,
  iconStyle,
  textStyle,
  disabled = true,
  onPress,
}: RewardCapsuleProps) {
  // Grey affects the look only: a capsule for a player without a club can still be pressed.
  const { hasNoGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  // The caller's styles come last in each list and win. A textStyle with a colour of its own would
  // therefore also replace the grey, so callers should set sizes only.
  return (
    <BetterTouchableOpacity
      disabled={disabled}
      accessibilityRole={disabled ? 'text' : 'button'}
      accessibilityLabel={sprintf(loc('guilds_trophy_reward_spoken', { count: reward }), reward)}
      onPress={onPress}
      style={[styles.capsule, style]}
    >
      <Image
        source={hasNoGuild ? Images.trophy_icon_clubs_gray : Images.trophy_icon_clubs}
        style={[styles.icon, iconStyle]}
      />
      <FittingText
        numberOfLines={1}
        maxFontSizeMultiplier={1.1}
        style={[styles.count, hasNoGuild && styles.grey, textStyle]}
      >
        {`x${reward}`}
      </FittingText>
    </BetterTouchableOpacity>
  );
});

/**
 * Default measures for a capsule on its own; a caller that needs a smaller one must override icon
 * and text along with the height.
 */
const styles = StyleSheet.create({
  capsule: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: 80,
    height: 28,
    paddingRight: 8,
    gap: 3,
    borderRadius: 14,
    backgroundColor: TrophyColors.capsule,
  },
  icon: { width: 28, height: 28 },
  count: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, color: NeutralColors.quillInk },
  grey: { color: NeutralColors.slate },
});
