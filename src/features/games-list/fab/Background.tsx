import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { loc } from '@/core/text/loc';
import { BlurredBackground } from '@/ui/layout/BlurredBackground';
import { adjustHexOpacity } from '@/ui/theme/colourHelpers';
import { ColorPalette, Fonts, NeutralColors } from '@/ui/theme/tokens';
import './texts/fabTexts';

/** Below the upper edge, and clear of the system's bar. */
const kTitleTop = 40;

/** Home behind the menu: blurred, and dark for the menu's white texts. */
export const Background = observer(function Background() {
  const marginTop = Math.max(kTitleTop, ScreenSize.topBarHeight() + 12);
  return (
    <BlurredBackground pointerEvents="none" containerStyle={styles.dark}>
      <Text role="heading" style={[styles.title, { marginTop }]}>
        {loc('fab_menu_title')}
      </Text>
    </BlurredBackground>
  );
});

const styles = StyleSheet.create({
  dark: { alignItems: 'center', backgroundColor: adjustHexOpacity(ColorPalette.BlockerStandard, 0.86) },
  title: { ...Fonts.header1, color: NeutralColors.white },
});
