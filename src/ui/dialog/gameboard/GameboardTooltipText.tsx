import { StyleSheet, type TextProps } from 'react-native';
import { FittingText } from '../../platform/FittingText';
import { FontNames, NeutralColors } from '../../theme/tokens';

/** One line, down to half its size, unless the caller says otherwise. */
export const GameboardTooltipText = ({ style, ...textProps }: TextProps) => (
  <FittingText
    numberOfLines={1}
    adjustsFontSizeToFit
    minimumFontScale={0.5}
    {...textProps}
    style={[styles.text, style]}
  />
);

const styles = StyleSheet.create({
  text: { flex: 1, fontFamily: FontNames.museo300, fontSize: 19, color: NeutralColors.white, textAlign: 'center' },
});
