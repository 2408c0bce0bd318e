import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { StatsModel, UserModel } from '@/features/players';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, DividerColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/discoverTexts';

const kUnknown = '–';

const averageOf = (stats: StatsModel | undefined): string =>
  stats && Number(stats.averageMoveScoreFixed) > 0 ? stats.averageMoveScoreFixed : kUnknown;

function describeWins(ties: number): string {
  if (ties === 0) return loc('player_card_games_won');
  return sprintf(loc('player_card_games_won_tied', { count: ties }), ties);
}

/** How the signed-in player and another one have fared against each other. */
export const PlayerRecord = observer(function PlayerRecord({ user }: { user: UserModel }) {
  const playerStatsStore = DependencyContainer.get(DomainStoreTypes.Stats);
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const rivalry = playerStatsStore.getRivalryStatForOpponent(user.id);
  const { wins = 0, losses = 0, ties = 0, totalGamesPlayedWithCurrentPlayer: games = 0 } = rivalry ?? {};
  return (
    <View style={styles.record}>
      {user.isCurrentUser ? null : (
        <View style={styles.row}>
          <Avatar user={loggedInUser} size={AvatarSize.Small} />
          <View style={styles.middle}>
            {games > 0 && <Text style={styles.wins}>{`${wins} : ${losses}`}</Text>}
            <Text style={styles.label}>{games > 0 ? describeWins(ties) : loc('player_card_first_game')}</Text>
          </View>
          <Avatar user={user} size={AvatarSize.Small} includePresence={false} />
        </View>
      )}
      <View style={[styles.row, styles.average]}>
        {!user.isCurrentUser && <Text style={styles.number}>{averageOf(playerStatsStore.loggedInUserStats)}</Text>}
        <Text style={[styles.label, styles.middle]}>{loc('player_card_average_move')}</Text>
        <Text style={styles.number}>{averageOf(playerStatsStore.getStatsModel(user.id))}</Text>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  record: { paddingHorizontal: 20, paddingTop: 14 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 64 },
  middle: { flex: 1, alignItems: 'center', paddingHorizontal: 10 },
  wins: { fontFamily: FontNames.museo900, fontSize: 34, lineHeight: 40, color: NeutralColors.quillInk },
  label: {
    textAlign: 'center',
    fontFamily: FontNames.museo300,
    fontSize: 15,
    lineHeight: 19,
    color: NeutralColors.slate,
  },
  average: { minHeight: 44, marginVertical: 10, borderTopWidth: 1, borderTopColor: DividerColors.grey },
  number: {
    width: 46,
    textAlign: 'center',
    fontFamily: FontNames.museo700,
    fontSize: 20,
    lineHeight: 24,
    color: NeutralColors.quillInk,
  },
});
