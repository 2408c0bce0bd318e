import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { GameUtils } from '@/features/games';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { useComputed } from '@/ui/hooks/useComputed';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { TileWord } from '@/ui/controls/TileWord';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { FontNames, GameListColors, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { GameListTaxonomy } from '../GameListTaxonomy';
import { listedOpponent } from '../models/listedOpponent';
import { spokenGame, theirMoveText } from '../models/spokenGame';
import { openGame } from '../openGame';
import type { GameProps, ListedOpponent } from '../slots';

const kRoomForWord = 277;

/** Who plays whom, and the move that the player can answer. A press anywhere opens the game. */
export const WaitingGame = observer(function WaitingGame({ game }: GameProps) {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const label = useComputed(game, each => spokenGame(each, theirMoveText(each)));
  const open = () => {
    GameListTaxonomy.trackGameCellPress(DependencyContainer.get(DomainStoreTypes.Presence), game);
    openGame(game);
  };
  return (
    <BetterTouchableOpacity accessibilityLabel={label} onPress={open} style={styles.all}>
      <Text style={styles.title}>{loc('gamelist_your_move_title')}</Text>
      <View style={styles.seats}>
        <Seat isLit player={loggedInUser} score={game.playersScore} />
        <Seat player={listedOpponent(game)} score={game.opponentsScore} />
      </View>
      <LastMove game={game} />
      <StandardPrimaryButton
        accessible={false}
        accessibilityRole="none"
        buttonSize="extraLarge"
        onPress={open}
        style={styles.button}
      >
        {loc('gamelist_stage_play')}
      </StandardPrimaryButton>
    </BetterTouchableOpacity>
  );
});

interface SeatProps {
  player: ListedOpponent | null | undefined;
  score: number;
  /** It is their turn. */
  isLit?: boolean;
}

const Seat = ({ player, score, isLit = false }: SeatProps) => (
  <View style={[styles.seat, isLit && styles.litSeat]}>
    <Avatar user={player} size={100} includePresence={false} includeFrame={false} />
    <FittingText numberOfLines={1} style={[styles.name, isLit && styles.litText]}>
      {player?.displayName}
    </FittingText>
    <Text style={[styles.score, isLit && styles.litText]}>{score}</Text>
  </View>
);

/** Said by the opponent: the bubble points at their seat. */
const LastMove = observer(function LastMove({ game }: GameProps) {
  const { lastMoveScore, lastWord, opponentTilesetId } = game;
  return (
    <View style={styles.bubble}>
      <View style={styles.tail} />
      {lastWord ? (
        <TileWord
          word={lastWord}
          tileSize={42}
          maxWidth={kRoomForWord}
          score={lastMoveScore}
          scoreFontSize={15}
          tilesetId={opponentTilesetId}
        />
      ) : (
        <FittingText numberOfLines={2} style={styles.move}>
          {GameUtils.getLastMoveText(game)}
        </FittingText>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  all: { alignItems: 'center' },
  title: { fontFamily: FontNames.museo900, fontSize: 32, lineHeight: 36, color: NeutralColors.white },
  seats: { flexDirection: 'row', gap: 13, marginTop: 30 },
  seat: {
    alignItems: 'center',
    width: 152,
    height: 204,
    paddingTop: 17,
    paddingHorizontal: 10,
    borderRadius: 32,
    backgroundColor: 'rgba(30,20,90,0.42)',
    transform: [{ rotate: '3deg' }],
  },
  litSeat: {
    backgroundImage: 'linear-gradient(#FFFAEC, #FFEBC4)',
    boxShadow: '0 8px 0 #E5902F, 0 22px 30px rgba(10,2,50,0.4), inset 0 3px 0 #FFFFFF',
    transform: [{ rotate: '-3deg' }],
  },
  name: { marginTop: 13, fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.white },
  score: { fontFamily: FontNames.museo900, fontSize: 34, lineHeight: 38, color: NeutralColors.white },
  litText: { color: GameListColors.playerName },
  bubble: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 317,
    height: 88,
    marginTop: 34,
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: MainColors.cardBackground,
    boxShadow: '0 4px 0 #B9AEE6',
  },
  tail: {
    position: 'absolute',
    top: -15,
    right: 68,
    borderLeftWidth: 12,
    borderRightWidth: 12,
    borderBottomWidth: 16,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: MainColors.cardBackground,
  },
  move: {
    fontFamily: FontNames.museo500,
    fontSize: 20,
    lineHeight: 25,
    color: GameListColors.text,
    textAlign: 'center',
  },
  button: { marginTop: 42, minWidth: 240 },
});
