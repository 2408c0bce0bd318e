import { observer } from 'mobx-react-lite';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenSize } from '@/core/device/ScreenSize';
import { loc } from '@/core/text/loc';
import { DebugButton } from '@/debug/DebugButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { useDependency } from '@/ui/hooks/useDependency';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import {
  boxShadows,
  buttons,
  Fonts,
  MainColors,
  NeutralColors,
  PrimaryColors,
  radii,
  spacing,
} from '@/ui/theme/tokens';
import { PlayerHeader } from './PlayerHeader';
import './texts/placeholderTexts';
import { useEndOfColdLaunch } from './useEndOfColdLaunch';

/** Home, until there are games to list. */
export default observer(function GamesListPlaceholder() {
  const loginStore = useDependency(DomainStoreTypes.Login);
  const performanceMetricsStore = useDependency(DomainStoreTypes.Performance);
  useEndOfColdLaunch();
  useMountEffect(() => void performanceMetricsStore.captureEndColdBootTime());
  return (
    <ScrollView style={styles.screen} contentContainerStyle={{ paddingBottom: ScreenSize.bottomBarHeight() + 24 }}>
      <PlayerHeader />
      <View style={styles.card}>
        <Image source={Images.icon_onboardingv2_authentication_dialog} style={styles.picture} />
        <Text style={styles.title}>{loc('placeholder_home_title')}</Text>
        <Text style={styles.note}>{loc('placeholder_home_note')}</Text>
        <Button title={loc('placeholder_home_sign_out')} onPress={() => loginStore.attemptLogout()} />
      </View>
      <DebugButton style={styles.debug} />
    </ScrollView>
  );
});

const Button = ({ title, onPress }: { title: string; onPress: () => unknown }) => (
  <BetterTouchableOpacity accessibilityRole="button" activeOpacity={1} onPress={onPress} style={styles.button}>
    <Piece face={['#F2F8FE', '#D9E8F8']} back="#A3C0E2" radius={buttons.text.large.height / 2} style={styles.face}>
      <FittingText numberOfLines={1} style={styles.label}>
        {title}
      </FittingText>
    </Piece>
  </BetterTouchableOpacity>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MainColors.screenBackground },
  card: {
    alignItems: 'center',
    alignSelf: 'center',
    gap: 12,
    width: '94%',
    maxWidth: 480,
    marginTop: -28,
    padding: 24,
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
    boxShadow: boxShadows.card,
  },
  debug: { position: 'relative', alignSelf: 'center', marginTop: 24 },
  picture: { width: 210, height: 158, resizeMode: 'contain' },
  title: { ...Fonts.label4, color: NeutralColors.quillInk, textAlign: 'center' },
  note: { ...Fonts.label2, marginBottom: 8, color: NeutralColors.slate, textAlign: 'center' },
  button: { width: '100%', maxWidth: 300, marginBottom: 4 },
  face: { height: buttons.text.large.height },
  label: { ...Fonts.largeCta, paddingHorizontal: spacing.cellSide, color: PrimaryColors.denim },
});
