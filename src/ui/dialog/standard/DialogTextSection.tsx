import type { ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet, type TextProps, View, type ViewProps } from 'react-native';
import { DialogBanner } from './DialogBanner';
import { DialogBodyText, DialogTitle } from './dialogTexts';

interface DialogTextSectionProps extends ViewProps {
  title?: ReactNode;
  titleProps?: TextProps;
  message?: ReactNode;
  messageProps?: TextProps;
  /** A ribbon above the title. */
  bannerText?: ReactNode;
  bannerImageSource?: ImageSourcePropType;
}

export const kTextSectionTopMargin = 37;
export const kSectionBottomMargin = 25;

/** A standard dialog's texts; nothing at all without a title or a message. */
export const DialogTextSection = ({
  title,
  titleProps,
  message,
  messageProps,
  bannerText,
  bannerImageSource,
  style,
  ...viewProps
}: DialogTextSectionProps) => {
  if (!title && !message) return null;
  return (
    <View {...viewProps} style={[styles.section, style]}>
      {bannerText && <DialogBanner text={bannerText} imageSource={bannerImageSource} />}
      {title && (
        <DialogTitle {...titleProps} style={[message ? styles.titleAboveMessage : null, titleProps?.style]}>
          {title}
        </DialogTitle>
      )}
      {message && <DialogBodyText {...messageProps}>{message}</DialogBodyText>}
    </View>
  );
};

/** What stands between a standard dialog's texts and its buttons. */
export const DialogMiddleSection = ({ style, ...viewProps }: ViewProps) => (
  <View {...viewProps} style={[styles.middle, style]} />
);

const styles = StyleSheet.create({
  section: { width: '100%', marginTop: kTextSectionTopMargin, marginBottom: kSectionBottomMargin },
  titleAboveMessage: { marginBottom: 15 },
  middle: { width: '100%', marginBottom: kSectionBottomMargin },
});
