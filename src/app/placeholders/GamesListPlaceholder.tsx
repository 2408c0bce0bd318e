import { observer } from 'mobx-react-lite';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { loc } from '@/core/text/loc';
import { DebugButton } from '@/debug/DebugButton';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useDependency } from '@/ui/hooks/useDependency';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Fonts, FontNames, MainColors, NeutralColors, spacing } from '@/ui/theme/tokens';
import { FreeSeat } from './home/FreeSeat';
import { GamesCard } from './home/GamesCard';
import { HeadsUpCard } from './home/HeadsUpCard';
import './home/texts/homeTexts';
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
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <PlayerHeader />
      <HeadsUpCard />
      <View style={styles.games}>
        <GamesCard isOwnTurn title={loc('placeholder_home_your_turn')}>
          <View style={styles.turn}>
            <Image source={Images.icon_onboardingv2_authentication_dialog} style={styles.otto} />
            <View style={styles.texts}>
              <Text style={styles.title}>{loc('placeholder_home_title')}</Text>
              <Text style={styles.note}>{loc('placeholder_home_note')}</Text>
            </View>
          </View>
        </GamesCard>
        <GamesCard title={loc('placeholder_home_their_turn')}>
          {['first', 'second', 'third'].map(seat => (
            <FreeSeat key={seat} title={loc('placeholder_home_free_seat')} />
          ))}
        </GamesCard>
        <View style={styles.buttons}>
          <CapsuleButton
            title={loc('placeholder_home_sign_out')}
            onPress={() => loginStore.attemptLogout()}
            style={styles.button}
          />
          <DebugButton style={styles.button} />
        </View>
      </View>
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MainColors.screenBackground },
  /** The raised tab reaches over the lower end. */
  content: { paddingBottom: 32 },
  games: { gap: 18, marginTop: 18, marginHorizontal: spacing.listSide },
  turn: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 14,
    paddingRight: 14,
    paddingLeft: 17,
    borderTopWidth: 1,
    borderTopColor: MainColors.cellDivider,
  },
  otto: { width: 122, height: 100 },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 22, color: NeutralColors.quillInk },
  note: { ...Fonts.label2, color: NeutralColors.slate },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  button: { position: 'relative' },
});
