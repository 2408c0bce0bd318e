import { StyleSheet, View } from 'react-native';
import { HighlightText } from '@/ui/controls/HighlightText';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { SeasonPassTheme } from '../models/SeasonTheme';
import type { SeasonPassInlineNotificationProps } from '../slots';

/** A notice in the colours of the season. */
const SeasonPassInlineNotification = ({
  ctaButton,
  linearGradientProps,
  message,
  messageProps: { onPress: _onPress, ...messageProps } = {},
  renderLeftDecoration,
  renderLowerDecoration,
  theme,
  title,
}: SeasonPassInlineNotificationProps) => {
  const ink = theme?.theme === SeasonPassTheme.Dark ? styles.onDark : styles.onLight;
  return (
    <View style={styles.whole}>
      {linearGradientProps && <Gradient {...linearGradientProps} style={[styles.ground, linearGradientProps.style]} />}
      <View style={styles.row}>
        {renderLeftDecoration?.()}
        <View style={styles.texts}>
          {title !== undefined && (
            <FittingText numberOfLines={1} style={[styles.title, ink]}>
              {title}
            </FittingText>
          )}
          {message !== undefined && (
            <HighlightText
              adjustsFontSizeToFit
              minimumFontScale={0.8}
              numberOfLines={2}
              baseTextStyle={[styles.message, ink]}
              highlightTextStyle={[styles.highlight, ink]}
              {...messageProps}
            >
              {message}
            </HighlightText>
          )}
          {renderLowerDecoration?.()}
        </View>
        {ctaButton && <View style={styles.button}>{ctaButton}</View>}
      </View>
    </View>
  );
};
export default SeasonPassInlineNotification;

const styles = StyleSheet.create({
  whole: { flex: 1 },
  ground: StyleSheet.absoluteFill,
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', padding: 10 },
  texts: { flex: 1, justifyContent: 'center', paddingHorizontal: 10 },
  title: { fontFamily: FontNames.museo700, fontSize: 16 },
  message: { fontFamily: FontNames.museo300, fontSize: 14 },
  highlight: { fontFamily: FontNames.museo500, fontSize: 16 },
  onDark: { color: NeutralColors.white },
  onLight: { color: NeutralColors.black },
  button: { alignItems: 'center', justifyContent: 'center', width: 75, marginRight: -10, marginLeft: 10 },
});
