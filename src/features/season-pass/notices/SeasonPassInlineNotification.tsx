import { StyleSheet, View } from 'react-native';
import { Gradient } from '@/ui/layout/Gradient';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import { kNoticeCloseWidth } from '@/ui/notices/InlineNotificationCloseButton';
import { FontNames, NeutralColors, radii } from '@/ui/theme/tokens';
import { SeasonPassTheme } from '../models/SeasonTheme';
import type { SeasonPassInlineNotificationProps } from '../slots';

/** A notice in the colours of the season. */
const SeasonPassInlineNotification = ({
  ctaButton,
  linearGradientProps,
  theme,
  ...notice
}: SeasonPassInlineNotificationProps) => {
  const ink = theme?.theme === SeasonPassTheme.Dark ? styles.onDark : styles.onLight;
  return (
    <View style={styles.whole}>
      {linearGradientProps && <Gradient {...linearGradientProps} style={[styles.ground, linearGradientProps.style]} />}
      <DefaultInlineNotification
        {...notice}
        titleStyle={[styles.title, ink]}
        messageStyle={[styles.message, ink]}
        messageHighlightStyle={[styles.highlight, ink]}
      />
      {ctaButton && <View style={styles.button}>{ctaButton}</View>}
    </View>
  );
};
export default SeasonPassInlineNotification;

const styles = StyleSheet.create({
  whole: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  /** Fills the whole notice, below its close button too. */
  ground: { position: 'absolute', top: 0, right: -kNoticeCloseWidth, bottom: 0, left: 0, borderRadius: radii.cell },
  title: { fontFamily: FontNames.museo700, fontSize: 16 },
  message: { fontFamily: FontNames.museo300, fontSize: 14 },
  highlight: { fontFamily: FontNames.museo500, fontSize: 16 },
  onDark: { color: NeutralColors.white },
  onLight: { color: NeutralColors.black },
  button: { alignItems: 'center', justifyContent: 'center', width: 75 },
});
