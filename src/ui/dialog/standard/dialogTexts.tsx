import { useContext } from 'react';
import { StyleSheet, type TextProps, type TextStyle, View } from 'react-native';
import { useAnnouncement } from '../../platform/announce';
import { FittingText } from '../../platform/FittingText';
import { FontNames } from '../../theme/tokens';
import { kDialogMessageFontSize, kDialogSubtitleFontSize, kDialogTitleFontSize } from '../dialogConstants';
import { DialogThemeContext } from './DialogTheme';
import { extractBreadcrumbString } from './extractBreadcrumbString';

/** Heights of a line as shares of the size, which callers may change. */
const kReadingLine = 1.3;
const kTitleLine = 1.15;

/** Text in the colour of the dialog's theme. It wraps and keeps its size unless the caller turns shrinking on. */
export const DialogTextField = ({ line = kReadingLine, style, ...textProps }: TextProps & { line?: number }) => {
  const { textColor } = useContext(DialogThemeContext);
  const textStyle = StyleSheet.flatten([styles.text, { color: textColor }, style]) as TextStyle;
  const lineHeight = textStyle.lineHeight ?? Math.round((textStyle.fontSize ?? kDialogMessageFontSize) * line);
  return (
    <View style={styles.field}>
      <FittingText adjustsFontSizeToFit={false} {...textProps} style={[textStyle, { lineHeight }]} />
    </View>
  );
};

/** Readers of the screen do not see that a dialog has come, or shows something else by now: its title is said. */
export function DialogTitle({ style, ...textProps }: TextProps) {
  useAnnouncement(extractBreadcrumbString(textProps.children));
  return (
    <DialogTextField
      adjustsFontSizeToFit
      ellipsizeMode="tail"
      line={kTitleLine}
      {...textProps}
      style={[styles.title, style]}
    />
  );
}

export const DialogBodyText = ({ style, ...textProps }: TextProps) => (
  <DialogTextField {...textProps} style={[styles.body, style]} />
);

export const DialogHeaderSubtext = ({ style, ...textProps }: TextProps) => (
  <DialogTextField {...textProps} style={[styles.subtext, style]} />
);

const styles = StyleSheet.create({
  field: { width: '100%' },
  text: {
    marginHorizontal: 25,
    fontFamily: FontNames.museo300,
    fontSize: kDialogMessageFontSize,
    textAlign: 'center',
  },
  title: { fontFamily: FontNames.museo700, fontSize: kDialogTitleFontSize },
  body: { fontFamily: FontNames.museo300, fontSize: kDialogMessageFontSize },
  subtext: { fontFamily: FontNames.museo300, fontSize: kDialogSubtitleFontSize },
});
