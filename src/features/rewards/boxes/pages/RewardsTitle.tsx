/*
 * Draws the heading above rewards, with optional art over it and an optional line below, and
 * announces the same words for screen readers. It zooms in after a delay, or stands there at once
 * when the player skips.
 */
import { StyleSheet, View } from 'react-native';
import type { ReactNode } from 'react';
import { spokenLabel } from '@/core/text/spokenLabel';
import { kDialogTitleAnimationDelay } from '@/ui/animation/rewardTimings';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { useAnnouncement } from '@/ui/platform/announce';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';

interface RewardsTitleProps {
  title: string;
  /**
   * Left out when missing or empty, so no blank line takes up room.
   */
  subtitle?: string | undefined;
  /** Art of the feature that gives the reward. */
  renderBrand?: (() => ReactNode) | undefined;
  /** Shows at once. */
  isSkipping?: boolean;
}

/** What the rewards are for. */
export function RewardsTitle({ title, subtitle, renderBrand, isSkipping = false }: RewardsTitleProps) {
  useAnnouncement(spokenLabel(title, subtitle));
  // Skipping sets both delay and duration to 0; with the delay left in, the title would still come
  // late.
  return (
    <ZoomInView
      animationConfig={{ delay: isSkipping ? 0 : kDialogTitleAnimationDelay, duration: isSkipping ? 0 : 300 }}
      style={styles.header}
    >
      {renderBrand && <View style={styles.brand}>{renderBrand()}</View>}
      <FittingText numberOfLines={2} minimumFontScale={0.5} style={styles.title}>
        {title}
      </FittingText>
      {subtitle ? (
        <FittingText numberOfLines={2} style={styles.subtitle}>
          {subtitle}
        </FittingText>
      ) : null}
    </ZoomInView>
  );
}

/**
 * The header ignores touches, so a tap on the title reaches what lies beneath it. The brand has a
 * fixed height of 90, which keeps the title in place whatever the art's size.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'center', paddingTop: 32, paddingHorizontal: 20, pointerEvents: 'none' },
  brand: { alignSelf: 'stretch', alignItems: 'center', height: 90, marginBottom: 8 },
  title: {
    width: '100%',
    fontFamily: FontNames.museo700,
    fontSize: 30,
    lineHeight: 36,
    textAlign: 'center',
    color: NeutralColors.white,
  },
  subtitle: { ...Fonts.label2, marginTop: 4, textAlign: 'center', color: semantic.textOnVelvet },
});
