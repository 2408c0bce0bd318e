/*
 * Shows a club page's main action in one of two forms: a raised gradient button, or a flat grey
 * one for an action that has no effect at the moment. Both share the height, the least width and
 * the content, so a page can switch between them without moving what is around. The flat form
 * still takes presses, so that the caller can explain itself.
 */
import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, type TextStyle } from 'react-native';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { clubButton, ClubSurfaceColors } from '../featureColours';

const kHeight = 48;
/**
 * Least widths, not fixed ones: a longer title can make the button wider.
 */
const kWidth = 330;
const kNarrowWidth = 264;
/** What a list below the button leaves free. */
export const kClubButtonRoom = 90;

interface ClubButtonProps {
  /**
   * Read out by screen readers in both forms, even where children show something else.
   */
  readonly title: string;
  /** What stands on it, where that is more than the title. */
  readonly children?: ReactNode;
  readonly icon?: ImageSourcePropType;
  /** Nothing comes of it now. A press may say why. */
  readonly isFlat?: boolean;
  /**
   * Counts for the raised form only: the spinner takes the content's place and presses are
   * dropped, so an action cannot be started twice by tapping.
   */
  readonly isBusy?: boolean;
  readonly onPress: () => unknown;
  readonly ref?: Ref<{ readonly onPress: () => unknown }>;
}

/** The large button of a club's page. */
export function ClubButton({
  title,
  children = title,
  icon,
  isFlat = false,
  isBusy = false,
  onPress,
  ref,
}: ClubButtonProps) {
  const width = useIsNarrow() ? kNarrowWidth : kWidth;
  // Lets a parent set off the same action without a touch. There is no dependency list, so the
  // handle is renewed with each render and holds the latest onPress.
  useImperativeHandle(ref, () => ({ onPress }));
  // Kept as a style object because it is used twice: whole for the title, and its colour alone as
  // the icon's tint.
  const color: TextStyle = { color: isFlat ? NeutralColors.slate : NeutralColors.white };
  const content = (
    <>
      {icon !== undefined && <Image source={icon} style={[styles.icon, { tintColor: color.color }]} />}
      <FittingText numberOfLines={1} style={[styles.title, color]}>
        {children}
      </FittingText>
    </>
  );
  // Drawn by hand, with its own shadow in the styles, where the raised form leaves that to
  // StandardGradientButton.
  if (isFlat) {
    return (
      <BetterTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={title}
        onPress={onPress}
        style={[styles.flat, { minWidth: width }]}
      >
        {content}
      </BetterTouchableOpacity>
    );
  }
  return (
    <StandardGradientButton
      accessibilityLabel={title}
      buttonStyle={clubButton}
      height={kHeight}
      minWidth={width}
      shadowHeight={5}
      paddingHorizontal={24}
      onPress={isBusy ? undefined : onPress}
    >
      {isBusy ? <LoadingSpinner style={styles.spinner} /> : content}
    </StandardGradientButton>
  );
}

const styles = StyleSheet.create({
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 20, lineHeight: 26 },
  icon: { width: 24, height: 24, marginRight: 8, resizeMode: 'contain' },
  flat: {
    flexDirection: 'row',
    height: kHeight,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    borderRadius: kHeight / 2,
    backgroundColor: ClubSurfaceColors.flat,
    boxShadow: `0 3px 0 ${ClubSurfaceColors.cardBack}, 0 8px 14px ${ClubSurfaceColors.floatShade}`,
  },
  spinner: { width: 28, height: 28 },
});
