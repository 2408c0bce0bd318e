import { StyleSheet, type TextProps, type TextStyle } from 'react-native';
import {
  kCloseButtonMargin,
  kCloseButtonSize,
  kOverlayBannerTextFontSize,
  kOverlayBodyTextFontSize,
  kOverlayScalingPercentage,
  kOverlaySubTitleFontSize,
  kOverlayTitleFontSize,
} from '../../dialog/dialogConstants';
import { DialogTextField } from '../../dialog/standard/dialogTexts';
import { extractBreadcrumbString } from '../../dialog/standard/extractBreadcrumbString';
import { useAnnouncement } from '../../platform/announce';
import { FontNames } from '../../theme/tokens';

/** In points. The uppermost line also keeps clear of the close button. */
const kSide = 16;
const kBesideCloseButton = kCloseButtonSize + 1.5 * kCloseButtonMargin;

/** Where overlays are drawn smaller there is no room left: large type grows less, or it would run into the buttons. */
const growth = kOverlayScalingPercentage < 1 ? { maxFontSizeMultiplier: 1.15 } : {};

/** A text that shrinks, down to half its size, before it takes more lines. */
const overlayText = (numberOfLines: number, look: TextStyle) => {
  const { text } = StyleSheet.create({ text: { paddingHorizontal: kSide, ...look } });
  return ({ style, ...textProps }: TextProps) => (
    <DialogTextField
      adjustsFontSizeToFit
      minimumFontScale={0.5}
      numberOfLines={numberOfLines}
      {...growth}
      {...textProps}
      style={[text, style]}
    />
  );
};

const { museo300, museo700 } = FontNames;

const TitleText = overlayText(2, { fontFamily: museo700, fontSize: kOverlayTitleFontSize });

/** It is said as soon as the overlay comes. */
export function OverlayTitle(props: TextProps) {
  useAnnouncement(extractBreadcrumbString(props.children));
  return <TitleText {...props} />;
}

export const OverlaySubtitle = overlayText(1, {
  paddingHorizontal: kBesideCloseButton,
  fontFamily: museo300,
  fontSize: kOverlaySubTitleFontSize,
});
export const OverlaySubtext = overlayText(3, { fontFamily: museo300, fontSize: kOverlayBodyTextFontSize });
export const OverlayBodyText = overlayText(4, { fontFamily: museo300, fontSize: kOverlayBodyTextFontSize });
export const OverlayBannerText = overlayText(1, { fontFamily: museo700, fontSize: kOverlayBannerTextFontSize });
