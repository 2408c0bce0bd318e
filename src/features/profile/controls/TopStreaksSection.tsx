import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { GameModel } from '@/features/games';
import { PlayerCarousel, StreaksCapsule, type UserModel } from '@/features/players';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Card } from '@/ui/controls/cards';
import { FittingText } from '@/ui/platform/FittingText';
import '../texts/profileTexts';
import { kCardPadding, profileStyles } from './profileStyles';

/** With whom the player has played day after day for longest. */
export const TopStreaksSection = observer(function TopStreaksSection() {
  const streaksUIStore = DependencyContainer.get(ScreenStoreTypes.Streaks);
  const { shouldShowEscalatingStreaks, shouldShowOnLocalProfile, topStreakOpponents } = streaksUIStore;
  if (topStreakOpponents.length === 0 || !shouldShowOnLocalProfile) return null;
  return (
    <Card style={[profileStyles.card, styles.card]}>
      <View style={styles.header}>
        <FittingText numberOfLines={1} style={[profileStyles.heading, styles.title]}>
          {loc('lrm3_streaks_profile_title_top_streaks')}
        </FittingText>
        {shouldShowEscalatingStreaks && (
          <BetterTouchableOpacity
            accessibilityLabel={loc('profile_about_streaks')}
            hitSlop={12}
            onPress={() => void streaksUIStore.showStreakLevels()}
          >
            <Image source={Images.icon_profile_info} style={styles.info} />
          </BetterTouchableOpacity>
        )}
      </View>
      <PlayerCarousel
        data={topStreakOpponents}
        playerInfoRender={drawStreak}
        actionButtonTitle={titleFor}
        isToActOn={hasWaitingGame}
        onPress={play}
        onCTAPress={play}
        style={styles.carousel}
      />
    </Card>
  );
});

const Streak = observer(function Streak({ user }: { user: UserModel }) {
  const rivalryStat = DependencyContainer.get(DomainStoreTypes.Stats).getRivalryStatForOpponent(user.id);
  return rivalryStat ? <StreaksCapsule rivalryStat={rivalryStat} /> : null;
});

const drawStreak = (user: UserModel) => <Streak user={user} />;

/** The games in which the opponent waits for the player. */
const waitingGames = ({ id }: UserModel): readonly GameModel[] =>
  DependencyContainer.get(DomainStoreTypes.Game).getActiveGames(
    ({ isLocalPlayersTurn, opponent }) => opponent?.id === id && isLocalPlayersTurn,
  );

const hasWaitingGame = (user: UserModel): boolean => waitingGames(user).length > 0;

const titleFor = (user: UserModel): string =>
  loc(hasWaitingGame(user) ? 'lrm3_streaks_button_play' : 'lrm3_streaks_button_create');

/** Opens the game whose time runs out first, or begins one. */
function play(user: UserModel): void {
  const [game] = waitingGames(user).toSorted((a, b) => a.moveExpirationTime - b.moveExpirationTime);
  if (game) return DependencyContainer.get(DomainStoreTypes.Game).openGame(game.id);
  void DependencyContainer.get(ScreenStoreTypes.UserGame).startCreateGameWithConfigDialogFlow({
    createType: GameCreateType.StreaksLocalProfileSection,
    opponentId: user.id,
  });
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 0, paddingBottom: 6, overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: kCardPadding },
  title: { flex: 1 },
  info: { width: 20, height: 20 },
  carousel: { paddingLeft: 8 },
});
