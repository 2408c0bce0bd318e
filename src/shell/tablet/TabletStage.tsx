import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { loc } from '@/core/text/loc';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { StyleCache } from '@/ui/theme/StyleCache';
import { Fonts, NeutralColors, spacing } from '@/ui/theme/tokens';
import './texts/tabletTexts';

/** What stands beside home while no screen is open there. */
export const TabletStage = observer(function TabletStage() {
  const {
    sidePanelLeftMargin: left,
    sidePanelWidth: width,
    sidePanelHeight: height,
  } = useDependency(ScreenStoreTypes.Tablet);
  const { raised, velvet } = SkuUtils.getColours();
  return (
    <View
      style={[styles.stage, grounds.getOrCreateStyle(raised[0], velvet[0], velvet[1]).ground, { left, width, height }]}
    >
      <Image source={Images.bg_tablet_stage} style={styles.tiles} />
      <Image source={Images.icon_onboardingv2_authentication_dialog} style={styles.otto} />
      <Text style={styles.title}>{loc('tablet_stage_title')}</Text>
      <FittingText textBreakStrategy="balanced" style={styles.note}>
        {loc('tablet_stage_note')}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  stage: { position: 'absolute', alignItems: 'center', justifyContent: 'center', paddingHorizontal: spacing.scale[6] },
  tiles: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'cover' },
  otto: { width: 231, height: 190 },
  title: { ...Fonts.label4, marginTop: spacing.scale[4], color: NeutralColors.white, textAlign: 'center' },
  note: { ...Fonts.label2, marginTop: spacing.scale[1], color: NeutralColors.white, textAlign: 'center' },
});

const grounds = new StyleCache((light: string, top: string, bottom: string) =>
  StyleSheet.create({
    ground: { backgroundImage: `radial-gradient(circle at 50% 44%, ${light} -30%, ${top} 50%, ${bottom} 100%)` },
  }),
);
