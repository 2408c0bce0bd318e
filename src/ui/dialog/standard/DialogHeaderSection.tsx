/*
 * Builds the text stack of a dialog's header from whichever pieces are given and lays it on a
 * picture or, without one, on a plain view with a backdrop. The gap under a text depends on what
 * follows it, so the spacing is worked out from the props. Text props are spread over the
 * defaults, while their styles are merged separately.
 */
import type { ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet, type TextProps, View, type ViewProps } from 'react-native';
import { ImageBackground } from '../../pictures/ImageBackground';
import { grownLines } from '../../platform/boxedText';
import { kCardBorderRadius } from '../dialogConstants';
import type { HeaderTexts } from '../HeaderTexts';
import { DialogBanner } from './DialogBanner';
import { DialogBodyText, DialogHeaderSubtext, DialogTitle } from './dialogTexts';

export interface DialogHeaderSectionProps extends ViewProps, HeaderTexts {
  headerImage?: ImageSourcePropType;
  /** Drawn behind the texts where there is no picture. */
  backdrop?: ReactNode;
  /** Above the texts: a logo. */
  headerContent?: ReactNode;
  bannerText?: ReactNode;
  bannerImageSource?: ImageSourcePropType;
  message?: ReactNode;
  messageProps?: TextProps;
}

const kLineGap = 4;
const kMessageGap = 15;

/** The upper part of a dialog with a picture: the picture across the card, and the texts on it. */
export const DialogHeaderSection = ({
  headerImage,
  backdrop,
  headerContent,
  bannerText,
  bannerImageSource,
  subtitle,
  subtitleProps,
  title,
  titleProps,
  subtext,
  subtextProps,
  message,
  messageProps,
  style,
  ...viewProps
}: DialogHeaderSectionProps) => {
  // The last line before the message gets this gap; without a message it is 0, which leaves the
  // end to the header's padding.
  const aboveMessage = message ? kMessageGap : 0;
  // The caller's style stands second, so its own `marginBottom` wins. It has to be merged here
  // because `style` is set after the spread props and would replace theirs.
  const below = (marginBottom: number, textProps?: TextProps) => [{ marginBottom }, textProps?.style];
  // With a subtitle, a title and a message the gaps are 4 and 15; a subtext between title and
  // message makes them 4, 4 and 15.
  const content = (
    <>
      {headerContent}
      {bannerText && <DialogBanner text={bannerText} imageSource={bannerImageSource} />}
      {subtitle && (
        <DialogHeaderSubtext
          adjustsFontSizeToFit
          numberOfLines={1}
          {...subtitleProps}
          style={below(title || message ? kLineGap : 0, subtitleProps)}
        >
          {subtitle}
        </DialogHeaderSubtext>
      )}
      {title && (
        <DialogTitle
          numberOfLines={grownLines(2)}
          {...titleProps}
          style={below(subtext ? kLineGap : aboveMessage, titleProps)}
        >
          {title}
        </DialogTitle>
      )}
      {subtext && (
        <DialogHeaderSubtext
          adjustsFontSizeToFit
          numberOfLines={1}
          {...subtextProps}
          style={below(aboveMessage, subtextProps)}
        >
          {subtext}
        </DialogHeaderSubtext>
      )}
      {message && (
        <DialogBodyText adjustsFontSizeToFit numberOfLines={grownLines(3)} {...messageProps}>
          {message}
        </DialogBodyText>
      )}
    </>
  );
  // `backdrop` is left out when there is a picture; otherwise it comes first, so that the texts
  // draw over it.
  return headerImage ? (
    <ImageBackground {...viewProps} source={headerImage} resizeMode="cover" style={[styles.header, style]}>
      {content}
    </ImageBackground>
  ) : (
    <View {...viewProps} style={[styles.header, style]}>
      {backdrop}
      {content}
    </View>
  );
};

const styles = StyleSheet.create({
  header: {
    width: '100%',
    paddingTop: 37,
    paddingBottom: 25,
    borderTopLeftRadius: kCardBorderRadius,
    borderTopRightRadius: kCardBorderRadius,
    overflow: 'hidden',
  },
});
