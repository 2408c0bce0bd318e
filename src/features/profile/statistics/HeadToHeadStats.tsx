/*
 * Sets the signed-in player against another in one card, with a button to switch between the
 * running game, the last one and all games. The games come from the game store through `gameOf`,
 * the overall figures from the stats store through `compareOverall`; both end up as a
 * `Comparison`, which `Rows` and the graph draw alike. A time frame with nothing to show is
 * disabled, and the selection moves to one that has something. With no such time frame, or nobody
 * signed in, there is no card.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import { Card } from '@/ui/controls/cards';
import { SectionDivider } from '@/ui/controls/SectionDivider';
import { SegmentedButton } from '@/ui/controls/SegmentedButton';
import { profileStyles } from '../controls/profileStyles';
import { TimeFrame } from '../TimeFrame';
import '../texts/profileTexts';
import { ComparativeBonusTilesSection } from './ComparativeBonusTilesSection';
import { ComparativeGraphSection, ComparativeScoreSection, HeadToHeadWinsSection } from './comparisons';
import { compareInGame, compareOverall, gameOf, sharesOf, type Comparison } from './headToHead';

/**
 * The order is that of the segments' titles, and each value must equal its position here:
 * `games[timeFrame]`, `selectedIndex` and `disabledIndexes` all use a time frame as an index.
 */
const timeFrames = [TimeFrame.Current, TimeFrame.LastGame, TimeFrame.AllTime];

/** The player and somebody else, in their running game, in the last one and over all. */
export const HeadToHeadStats = observer(function HeadToHeadStats({ user }: { user: UserModel }) {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
  // What was asked for, not what is shown: `selected` is worked out at each render, so a choice
  // takes effect again once its time frame has something to show.
  const [chosen, choose] = useState(TimeFrame.AllTime);
  // The place of `AllTime` holds undefined, since `gameOf` has no game for it. That is how the
  // card comes to draw `Overall` and not `InGame`.
  const games = timeFrames.map(timeFrame => gameOf(timeFrame, gameStore, user.id));
  const comparison = useOverallComparison(user);
  // All time needs a comparison, the other two need a game. With just a running game, the default
  // `AllTime` is off and `selected` becomes `Current`.
  const isOff = (timeFrame: TimeFrame) => !(timeFrame === TimeFrame.AllTime ? comparison : games[timeFrame]);
  // Two players who have just met have only their running game. That game may have ended meanwhile.
  const selected = [chosen, TimeFrame.AllTime, ...timeFrames].find(timeFrame => !isOff(timeFrame));
  // `Current`, as the first index, is 0, so a plain test for truth would hide the card during a
  // running game.
  if (!loggedInUser || selected === undefined) return null;
  const game = games[selected];
  return (
    <Card style={[profileStyles.card, styles.card]}>
      <Text style={profileStyles.heading}>{sprintf(loc('profile_you_and'), user.displayName)}</Text>
      <SegmentedButton
        titles={[loc('profile_this_game'), loc('profile_last_game'), loc('profile_all_time')]}
        selectedIndex={selected}
        disabledIndexes={timeFrames.filter(isOff)}
        onSelectedIndexChange={choose}
        buttonStyle={styles.segment}
      />
      {game ? (
        <InGame game={game} player={loggedInUser} opponent={user} />
      ) : (
        comparison && <Overall comparison={comparison} player={loggedInUser} opponent={user} />
      )}
    </Card>
  );
});

interface PairProps {
  player: UserModel;
  opponent: UserModel;
}

/** Nothing for two players who have never met while one of them has not played at all. */
function useOverallComparison({ id }: UserModel): Comparison | undefined {
  const statsStore = DependencyContainer.get(DomainStoreTypes.Stats);
  const [own, theirs] = [statsStore.loggedInUserStats, statsStore.getStatsModel(id)];
  // A missing rivalry counts as never having met. After even one shared game there is a
  // comparison, though the stats of either may still be undefined; their figures are then left
  // out.
  const hasPlayed = Boolean(statsStore.getRivalryStatForOpponent(id)?.totalGamesPlayedWithCurrentPlayer);
  if (!hasPlayed && !(own?.totalGamesPlayed && theirs?.totalGamesPlayed)) return undefined;
  return compareOverall(own, theirs);
}

const Overall = observer(function Overall({ comparison, player, opponent }: PairProps & { comparison: Comparison }) {
  // May be undefined or count no games when the two have played but never met; the wins are then
  // left out and the rest stays.
  const rivalry = DependencyContainer.get(DomainStoreTypes.Stats).getRivalryStatForOpponent(opponent.id);
  const { own, theirs } = comparison;
  // It takes the bonus squares of both: if either lacks them, the section goes, divider included.
  const shares = own.bonusTiles && theirs.bonusTiles && sharesOf(own.bonusTiles, theirs.bonusTiles);
  return (
    <>
      {rivalry && rivalry.totalGamesPlayedWithCurrentPlayer > 0 && (
        <HeadToHeadWinsSection
          player={player}
          opponent={opponent}
          result={`${numberText(rivalry.wins)} : ${numberText(rivalry.losses)}`}
          caption={
            rivalry.ties > 0 ? sprintf(loc('profile_games_won_and_tied'), rivalry.ties) : loc('profile_games_won')
          }
        />
      )}
      <Rows comparison={comparison} />
      <ComparativeGraphSection title={loc('profile_by_month')} own={own.graph} theirs={theirs.graph} />
      {shares && (
        <>
          <SectionDivider />
          <ComparativeBonusTilesSection
            opponentDisplayName={opponent.displayName}
            {...shares.own}
            opponentDl={shares.theirs.dl}
            opponentTl={shares.theirs.tl}
            opponentDw={shares.theirs.dw}
            opponentTw={shares.theirs.tw}
          />
        </>
      )}
    </>
  );
});

const InGame = observer(function InGame({ game, player, opponent }: PairProps & { game: GameModel }) {
  // Needs nothing but the game. For an abridged one both graphs are empty, so the graph section
  // draws nothing.
  const comparison = compareInGame(game);
  return (
    <>
      <HeadToHeadWinsSection
        player={player}
        opponent={opponent}
        result={`${numberText(game.playersScore)} : ${numberText(game.opponentsScore)}`}
        caption={loc('profile_points')}
      />
      <Rows comparison={comparison} isInGame />
      <ComparativeGraphSection
        title={loc('profile_by_move')}
        own={comparison.own.graph}
        theirs={comparison.theirs.graph}
      />
    </>
  );
});

/**
 * Keeps undefined as it is, so that `ComparativeScoreSection` leaves the row out; 0 is a known
 * figure and is written.
 */
const text = (value: number | undefined) => (value === undefined ? undefined : numberText(value));

/** The score of a single game stands above them. */
const Rows = ({ comparison: { own, theirs }, isInGame = false }: { comparison: Comparison; isInGame?: boolean }) => (
  <View>
    {!isInGame && (
      <ComparativeScoreSection
        currentUserValue={text(own.totalScore)}
        opponentValue={text(theirs.totalScore)}
        topTitle={loc('profile_total_score')}
      />
    )}
    <ComparativeScoreSection
      currentUserValue={text(own.averageMove)}
      opponentValue={text(theirs.averageMove)}
      topTitle={loc('profile_average_move')}
    />
    <ComparativeScoreSection
      currentUserValue={text(own.bestMove)}
      opponentValue={text(theirs.bestMove)}
      topTitle={loc('profile_best_move')}
    />
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 14 },
  /** Three of them fit into the narrowest card. */
  segment: { minWidth: 0, paddingHorizontal: 6 },
});
