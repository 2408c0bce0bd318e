import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { VelvetGround } from '@/ui/layout/VelvetGround';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, NeutralColors, spacing } from '@/ui/theme/tokens';
import './texts/tabletTexts';

/** What stands beside home while no screen is open there. */
export const TabletStage = observer(function TabletStage() {
  const {
    sidePanelLeftMargin: left,
    sidePanelWidth: width,
    sidePanelHeight: height,
  } = DependencyContainer.get(ScreenStoreTypes.Tablet);
  return (
    <View style={[styles.stage, { left, width, height }]}>
      <VelvetGround />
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
  otto: { width: 231, height: 190 },
  title: { ...Fonts.label4, marginTop: spacing.scale[4], color: NeutralColors.white, textAlign: 'center' },
  note: { ...Fonts.label2, marginTop: spacing.scale[1], color: NeutralColors.white, textAlign: 'center' },
});
