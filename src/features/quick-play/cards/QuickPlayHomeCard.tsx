import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { ChallengeCountdown } from '@/features/challenges';
import { EnergyType } from '@/features/energy';
import { GameListConstants, HomeCard } from '@/features/games-list';
import { FittingText } from '@/ui/platform/FittingText';
import { GameTypeColors } from '@/ui/theme/featureColours';
import { FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import { QuickPlayEventsTaxonomy } from '../QuickPlayEventsTaxonomy';
import { playableGames } from '../slots';
import '../texts/quickPlayTexts';
import { TicketPrice } from './TicketPrice';

/**
 * Quick play on home. A game that runs comes first: the player can go on with it. Else, where the experiment wants it, the
 * card begins a game, and then it names the price.
 */
export default observer(function QuickPlayHomeCard() {
  const quickPlayEventsStore = DependencyContainer.get(DomainStoreTypes.QuickPlayEvents);
  const energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
  const store = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  const { currentChallenge } = quickPlayEventsStore;
  const target = store.gameListNavigationTarget;
  const { runningGame } = store;
  const game = runningGame ?? quickPlayEventsStore.quickPlayGameModelForNavigationTarget(target);
  const balance = energyStore.energy(EnergyType.QuickPlayEvent);
  const press = () => {
    QuickPlayEventsTaxonomy.trackGameListCellClicked(store.isEventOn, balance, target);
    return game ? store.startGame(game) : store.navigateToQuickPlayEventsScreen(Taxonomy.gamesList);
  };
  return (
    <HomeCard
      color={GameTypeColors.quickPlayEvents}
      height={GameListConstants.DailyChallengeCellHeight}
      isToActOn={runningGame !== undefined}
      onPress={press}
    >
      <Image source={Images.event_quick} resizeMode="contain" style={styles.picture} />
      <View style={styles.content}>
        <View style={styles.row}>
          <FittingText numberOfLines={1} style={styles.title}>
            {(game && playableGames.find(game.gameType)?.title()) ?? loc('lrm3_quick_play_event_lobby_title')}
          </FittingText>
          {!runningGame && (
            <ChallengeCountdown
              challengeModel={currentChallenge?.challengeModel}
              numComponents={1}
              textStyle={styles.time}
            />
          )}
        </View>
        <FittingText numberOfLines={1} style={styles.message}>
          {loc(runningGame ? 'quick_play_still_running' : 'lrm3_quick_play_event_lobby_subtitle_no_leaderboard')}
        </FittingText>
        {runningGame ? (
          <FittingText numberOfLines={1} style={styles.goOn}>
            {loc('quick_play_continue')}
          </FittingText>
        ) : (
          <View style={styles.tickets}>
            <Image source={Images.qpe_icon_ticket_small} resizeMode="contain" style={styles.ticket} />
            <FittingText numberOfLines={1} style={styles.count}>
              {sprintf(loc('quick_play_tickets_left', { count: balance }), balance)}
            </FittingText>
          </View>
        )}
      </View>
      {game && !runningGame && <TicketPrice price={game.energyCost} />}
    </HomeCard>
  );
});

const styles = StyleSheet.create({
  picture: { width: 70, height: 64, marginLeft: 17 },
  content: { flex: 1, marginHorizontal: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 21, color: NeutralColors.quillInk },
  time: { fontSize: 14 },
  message: { marginTop: 2, fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 18, color: NeutralColors.slate },
  tickets: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 4 },
  ticket: { width: 26, height: 22 },
  goOn: { marginTop: 4, fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 21, color: semantic.actOnPaper },
  count: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 19, color: NeutralColors.quillInk },
});
