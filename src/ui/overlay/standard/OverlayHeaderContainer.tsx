/*
 * Stacks logo, banner, subtitle, title and subtext, each only if given and each in its own
 * animated part. Margins depend on what follows, so that the last piece leaves no gap of its own
 * above the header's bottom margin. The header takes no touches: a tap on it goes through to
 * whatever lies behind.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { kOverlayScalingPercentage } from '../../dialog/dialogConstants';
import { inventoryBarOverlap } from '../../dialog/DialogInventoryBar';
import type { HeaderTexts } from '../../dialog/HeaderTexts';
import { FontNames } from '../../theme/tokens';
import { OverlayBanner, type OverlayBannerProps } from './OverlayBanner';
import { OverlayElement } from './OverlayElement';
import { OverlayElementAnimation } from './OverlayElementAnimation';
import { OverlaySubtext, OverlaySubtitle, OverlayTitle } from './overlayTexts';

/**
 * `StandardOverlay` spreads all its properties into this component; those not destructured below
 * are ignored.
 */
interface OverlayHeaderContainerProps
  extends HeaderTexts, Pick<ViewProps, 'style'>, Pick<OverlayBannerProps, 'bannerLottie' | 'particlesLottie'> {
  logoContent?: ReactNode;
  bannerText?: ReactNode;
  /** Makes room for the balances at the top of the screen. */
  inventoryBarExists?: boolean;
}

/**
 * Distances from the top as they appear on the screen, before the scale is taken out; a header
 * with a logo starts higher.
 */
const kTopMargin = 45;
const kTopMarginWithLogo = 36;
/**
 * The narrow gap separates the texts from each other, the wide one sets logo and banner apart from
 * what is below.
 */
const kGap = 8;
const kWideGap = 15;

/** The upper part of an overlay, from the logo down to the text below the title. */
export const OverlayHeaderContainer = ({
  logoContent,
  bannerText,
  bannerLottie,
  particlesLottie,
  subtitle,
  subtitleProps,
  title,
  titleProps,
  subtext,
  subtextProps,
  inventoryBarExists = false,
  style,
}: OverlayHeaderContainerProps) => {
  // The header stands in a box that is drawn scaled, so the division cancels the scale. At a scale
  // of 0.9, 45 becomes 50 in the layout and is drawn as 45 again.
  const topMargin = (logoContent ? kTopMarginWithLogo : kTopMargin) / kOverlayScalingPercentage;
  const marginTop = topMargin + (inventoryBarExists ? inventoryBarOverlap() : 0);
  // Decides whether the banner needs a gap below it. The texts ask the same of their successors: a
  // subtitle with a subtext but no title still gets its 8 below, and the `alone` font as well.
  const hasTexts = Boolean(subtitle || title || subtext);
  return (
    <View style={[styles.header, { marginTop }, style]}>
      {logoContent && (
        <OverlayElementAnimation element={OverlayElement.Logo} style={styles.logo}>
          {logoContent}
        </OverlayElementAnimation>
      )}
      {bannerText && (
        <OverlayBanner
          text={bannerText}
          bannerLottie={bannerLottie}
          particlesLottie={particlesLottie}
          style={hasTexts && styles.aboveTexts}
        />
      )}
      {subtitle && (
        <OverlayElementAnimation element={OverlayElement.Subtitle} style={title || subtext ? styles.aboveOther : null}>
          <OverlaySubtitle {...subtitleProps} style={[!title && styles.alone, subtitleProps?.style]}>
            {subtitle}
          </OverlaySubtitle>
        </OverlayElementAnimation>
      )}
      {title && (
        <OverlayElementAnimation element={OverlayElement.Title} style={subtext ? styles.aboveOther : null}>
          <OverlayTitle {...titleProps}>{title}</OverlayTitle>
        </OverlayElementAnimation>
      )}
      {subtext && (
        <OverlayElementAnimation element={OverlayElement.Subtext}>
          <OverlaySubtext {...subtextProps}>{subtext}</OverlaySubtext>
        </OverlayElementAnimation>
      )}
    </View>
  );
};

/**
 * `flex-end` matters only while the content is lower than `minHeight`: it then sits at the bottom,
 * next to the middle part.
 */
const styles = StyleSheet.create({
  header: { justifyContent: 'flex-end', width: '100%', minHeight: 32, marginBottom: 25, pointerEvents: 'none' },
  logo: { alignItems: 'center', marginBottom: kWideGap },
  aboveTexts: { marginBottom: kWideGap },
  aboveOther: { marginBottom: kGap },
  /** A subtitle without a title has to carry the header by itself. */
  alone: { fontFamily: FontNames.museo500 },
});
