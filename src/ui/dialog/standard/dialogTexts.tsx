import { useContext } from 'react';
import { StyleSheet, type TextProps, View } from 'react-native';
import { FittingText } from '../../platform/FittingText';
import { FontNames } from '../../theme/tokens';
import { kDialogMessageFontSize, kDialogSubtitleFontSize, kDialogTitleFontSize } from '../dialogConstants';
import { DialogThemeContext } from './DialogTheme';

/** Text in the colour of the dialog's theme. It wraps and keeps its size unless the caller turns shrinking on. */
export const DialogTextField = ({ style, ...textProps }: TextProps) => {
  const { textColor } = useContext(DialogThemeContext);
  return (
    <View style={styles.field}>
      <FittingText adjustsFontSizeToFit={false} {...textProps} style={[styles.text, { color: textColor }, style]} />
    </View>
  );
};

export const DialogTitle = ({ style, ...textProps }: TextProps) => (
  <DialogTextField adjustsFontSizeToFit ellipsizeMode="tail" {...textProps} style={[styles.title, style]} />
);

export const DialogBodyText = ({ style, ...textProps }: TextProps) => (
  <DialogTextField {...textProps} style={[styles.body, style]} />
);

export const DialogHeaderSubtext = ({ style, ...textProps }: TextProps) => (
  <DialogTextField {...textProps} style={[styles.subtext, style]} />
);

const styles = StyleSheet.create({
  field: { width: '100%' },
  text: { marginHorizontal: 25, fontFamily: FontNames.museo300, fontSize: kDialogMessageFontSize, textAlign: 'center' },
  title: { fontFamily: FontNames.museo700, fontSize: kDialogTitleFontSize },
  body: { fontFamily: FontNames.museo300, fontSize: kDialogMessageFontSize },
  subtext: { fontFamily: FontNames.museo300, fontSize: kDialogSubtitleFontSize },
});
