import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { CapsuleButton, type CapsuleButtonProps } from '@/ui/controls/CapsuleButton';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { HeroBand } from '@/ui/headers/HeroBand';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, NeutralColors, ShadowStyles, SocialColors, spacing } from '@/ui/theme/tokens';

interface FriendsHeaderProps {
  readonly title: string;
  /** Without it there is the way back. */
  readonly left?: ReactNode;
  readonly right?: ReactNode;
  /** Room at each side of the title: the longer it is, the less. */
  readonly sideWidth?: number;
  /** Below the title. */
  readonly children?: ReactNode;
}

/** The band over the screens of friends. */
export const FriendsHeader = ({ title, left, right, sideWidth = 108, children }: FriendsHeaderProps) => (
  <View style={ShadowStyles.header}>
    <StatusBar barStyle="light-content" />
    <HeroBand colors={SocialColors.headers[SkuUtils.edition()]} style={styles.band}>
      <View style={styles.row}>
        <View style={{ width: sideWidth }}>
          {left ?? (
            <FocusedBackLayer>
              <HeaderLeftButton color={NeutralColors.white} />
            </FocusedBackLayer>
          )}
        </View>
        <FittingText role="heading" numberOfLines={1} minimumFontScale={0.5} style={styles.title}>
          {title}
        </FittingText>
        <View style={[styles.right, { width: sideWidth }]}>{right}</View>
      </View>
      {children}
    </HeroBand>
  </View>
);

/** A white outline on the band. */
export const HeaderCapsule = ({ style, ...props }: CapsuleButtonProps) => (
  <CapsuleButton
    {...props}
    hitSlop={5}
    minimumFontScale={0.6}
    borderRadius={15}
    underlayColor={NeutralColors.white}
    style={[styles.capsule, style]}
    titleStyle={styles.capsuleTitle}
    onHighlightTitleStyle={pressedTitle}
  />
);

const pressedTitle = { color: NeutralColors.quillInk };

const styles = StyleSheet.create({
  band: { paddingHorizontal: spacing.listSide, paddingBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', height: 46, marginBottom: 6 },
  right: { alignItems: 'flex-end' },
  title: {
    ...Fonts.label1,
    paddingHorizontal: 4,
    flex: 1,
    fontFamily: FontNames.museo700,
    color: NeutralColors.white,
    textAlign: 'center',
  },
  capsule: { position: 'relative', maxWidth: 108, height: 30, paddingHorizontal: 12, borderColor: NeutralColors.white },
  capsuleTitle: { fontFamily: FontNames.museo700, color: NeutralColors.white },
});
