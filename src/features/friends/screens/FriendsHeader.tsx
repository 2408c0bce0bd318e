/*
 * Draws the coloured band at the top of the friends screens, with a title between two sides and
 * room for more below, such as a search field. The widths of the sides are worked out first, from
 * what they hold and from the window and text size, and the title takes what remains. Equal sides
 * keep the title in the middle; on narrow windows that is given up for the sake of a readable
 * title. The outlined capsule button meant for those sides is here too.
 */
import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { CapsuleButton, type CapsuleButtonProps } from '@/ui/controls/CapsuleButton';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { HeroBand } from '@/ui/headers/HeroBand';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, NeutralColors, ShadowStyles, spacing } from '@/ui/theme/tokens';
import { SocialColors } from '../featureColours';

interface FriendsHeaderProps {
  readonly title: string;
  /** Without it there is the way back. */
  readonly left?: ReactNode;
  /**
   * Its width is limited by useSides, so a long label has to shrink.
   */
  readonly right?: ReactNode;
  /** Room at each side of the title, where it is not for a capsule. */
  readonly sideWidth?: number;
  /** Below the title. */
  readonly children?: ReactNode;
}

/** The width that the screen needs, in points of usual text. With less the title leaves the middle. */
const kRoomForMiddle = 360;
/**
 * Widths of a side. Two capsules take 224 together and an arrow with a long capsule 172, which
 * wins 52 for the title.
 */
const kCapsule = 112;
const kLongCapsule = 124;
const kArrow = 48;

/** How wide the sides are beside the title. */
function useSides({ left, right, sideWidth }: FriendsHeaderProps) {
  // Dividing the width by the font scale tells how much usual text would fit, so large letters
  // count like a narrow window.
  const { width, fontScale } = useWindowDimensions();
  // A width of 0 counts as not given.
  if (sideWidth) return [sideWidth, sideWidth];
  if (!left && !right) return [kArrow, kArrow];
  // With a capsule on the right alone, a window of 390 at scale 1 has 390 and gets 112 on both
  // sides. At scale 1.3 it has 300, less than 360, and gets 48 and 124. With something on the left
  // the sides stay equal at any width.
  return left || width / fontScale >= kRoomForMiddle ? [kCapsule, kCapsule] : [kArrow, kLongCapsule];
}

/** The band over the screens of friends. */
export function FriendsHeader(props: FriendsHeaderProps) {
  // The arrow stands in for left just when that is null or undefined. A caller that passes false
  // gets an empty side without a way back.
  const { title, left, right, children } = props;
  const [leftWidth, rightWidth] = useSides(props);
  return (
    <View style={ShadowStyles.header}>
      <StatusBar barStyle="light-content" />
      <HeroBand colors={SocialColors.headers[SkuUtils.edition()]} style={styles.band}>
        <View style={styles.row}>
          <View style={[styles.left, { width: leftWidth }]}>
            {left ?? (
              <FocusedBackLayer>
                <HeaderLeftButton color={NeutralColors.white} />
              </FocusedBackLayer>
            )}
          </View>
          <FittingText role="heading" numberOfLines={1} minimumFontScale={0.5} style={styles.title}>
            {title}
          </FittingText>
          <View style={[styles.right, { width: rightWidth }]}>{right}</View>
        </View>
        {children}
      </HeroBand>
    </View>
  );
}

/** A white outline on the band. */
export const HeaderCapsule = ({ style, ...props }: CapsuleButtonProps) => (
  <CapsuleButton
    {...props}
    minimumFontScale={0.6}
    borderRadius={15}
    underlayColor={NeutralColors.white}
    style={[styles.capsule, style]}
    titleStyle={styles.capsuleTitle}
    onHighlightTitleStyle={pressedTitle}
  />
);

/**
 * Pressing fills the capsule with white, on which the usual white title could not be read. It may
 * stand below the component because it is first read when that renders.
 */
const pressedTitle = { color: NeutralColors.quillInk };

/**
 * The capsule may not outgrow its side, and its height of 30 fits the radius of 15 for round ends.
 */
const styles = StyleSheet.create({
  band: { paddingHorizontal: spacing.listSide, paddingBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', height: 46, marginBottom: 6 },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  title: {
    ...Fonts.label1,
    paddingHorizontal: 4,
    flex: 1,
    fontFamily: FontNames.museo700,
    color: NeutralColors.white,
    textAlign: 'center',
  },
  capsule: {
    position: 'relative',
    maxWidth: '100%',
    height: 30,
    paddingHorizontal: 12,
    borderColor: NeutralColors.white,
  },
  capsuleTitle: { fontFamily: FontNames.museo700, color: NeutralColors.white },
});
