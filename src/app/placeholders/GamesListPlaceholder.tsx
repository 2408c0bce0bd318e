import { observer } from 'mobx-react-lite';
import { Image, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Images } from '@/assets/images';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { loc } from '@/core/text/loc';
import { DebugButton } from '@/debug/DebugButton';
import type { GameModel } from '@/features/games';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useDependency } from '@/ui/hooks/useDependency';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, MainColors, NeutralColors, spacing } from '@/ui/theme/tokens';
import { FreeSeat, guests } from './home/FreeSeat';
import { GameRow } from './home/GameRow';
import { GamesCard } from './home/GamesCard';
import { HeadsUpCard, kHanging } from './home/HeadsUpCard';
import './home/texts/homeTexts';
import { PlayerHeader } from './PlayerHeader';
import './texts/placeholderTexts';
import { useEndOfColdLaunch } from './useEndOfColdLaunch';

const newestFirst = (a: GameModel, b: GameModel) => b.lastGameActionTime - a.lastGameActionTime;
const rowsOf = (games: readonly GameModel[]) => games.map(game => <GameRow key={game.id} game={game} />);

/** Home, until there is the games list. */
export default observer(function GamesListPlaceholder() {
  const loginStore = useDependency(DomainStoreTypes.Login);
  const performanceMetricsStore = useDependency(DomainStoreTypes.Performance);
  const gameStore = useDependency(DomainStoreTypes.Game);
  const { height } = useWindowDimensions();
  const games = gameStore.getActiveGames(game => game.hasValidUsers).toSorted(newestFirst);
  const ownTurn = games.filter(game => game.isLocalPlayersTurn);
  const theirTurn = games.filter(game => !game.isLocalPlayersTurn && game.moves.length > 0);
  const seats = guests.slice(0, height < kTall ? 3 : undefined).map(guest => <FreeSeat key={guest} guest={guest} />);
  useEndOfColdLaunch();
  useMountEffect(() => void performanceMetricsStore.captureEndColdBootTime());
  return (
    <ScreenBackground>
      <Image source={Images.bg_tablet_stage} tintColor="#A9743C" style={styles.tiles} />
      <View style={styles.top}>
        <PlayerHeader />
        <HeadsUpCard />
      </View>
      <ScrollView contentContainerStyle={styles.games}>
        {(ownTurn.length > 0 || games.length === 0) && (
          <GamesCard isOwnTurn title={loc('placeholder_home_your_turn')}>
            {ownTurn.length > 0 ? rowsOf(ownTurn) : <Invitation />}
          </GamesCard>
        )}
        {(theirTurn.length > 0 || games.length === 0) && (
          <GamesCard title={loc('placeholder_home_their_turn')}>
            {theirTurn.length > 0 ? rowsOf(theirTurn) : seats}
          </GamesCard>
        )}
        <View style={styles.buttons}>
          <CapsuleButton
            title={loc('placeholder_home_sign_out')}
            onPress={() => loginStore.attemptLogout()}
            style={styles.button}
          />
          <DebugButton style={styles.button} />
        </View>
      </ScrollView>
    </ScreenBackground>
  );
});

/** For a player without games. */
const Invitation = observer(function Invitation() {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={styles.turn}>
      <Image source={Images.icon_onboardingv2_authentication_dialog} style={styles.otto} />
      <View style={[styles.texts, { flexBasis: kNarrowestText * fontScale }]}>
        <FittingText adjustsFontSizeToFit={false} textBreakStrategy="balanced" style={styles.title}>
          {loc('placeholder_home_title')}
        </FittingText>
        <Text style={styles.note}>{loc('placeholder_home_note')}</Text>
      </View>
    </View>
  );
});

/** A tablet that is held upright has room for more. */
const kTall = 1000;
/** Where large text has less room beside Otto, it stands below him. */
const kNarrowestText = 125;

const styles = StyleSheet.create({
  tiles: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'cover' },
  /** The games pass below it. */
  top: { zIndex: 1 },
  /** The raised tab reaches over the lower end. */
  games: { gap: 18, paddingTop: kHanging + 20, paddingBottom: 36, paddingHorizontal: spacing.listSide },
  turn: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingVertical: 14,
    paddingRight: 14,
    paddingLeft: 17,
    borderTopWidth: 1,
    borderTopColor: MainColors.cellDivider,
  },
  otto: { width: 122, height: 100 },
  texts: { flexGrow: 1, flexShrink: 1, gap: 4 },
  title: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 22, color: NeutralColors.quillInk },
  note: { ...Fonts.label2, color: NeutralColors.slate },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  button: { position: 'relative' },
});
