/*
 * Draws the high row of a game in which the player is to move. The row is put together from
 * exchangeable parts: a look chosen for the game may replace the usual top, middle, bottom and
 * right, add a footer, bring its own clock and count presses. A press and the tooltip's handle run
 * the same function, which reports first and opens the game last.
 */
import { observer } from 'mobx-react-lite';
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { NewBadge } from '@/ui/controls/NewBadge';
import { useComputed } from '@/ui/hooks/useComputed';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { FontNames, GameListColors, MainColors } from '@/ui/theme/tokens';
import { GameListTaxonomy } from '../../GameListTaxonomy';
import { GuildListBadge, type GameProps, type YourTurnLook } from '../../slots';
import { GameListConstants } from '../../models/GameListConstants';
import { listedOpponent } from '../../models/listedOpponent';
import { spokenGame, theirMoveText } from '../../models/spokenGame';
import { isNarrowScreen, yourTurnRow } from '../../models/yourTurnRow';
import { openGame } from '../../openGame';
import { GameStripe } from '../stripes';
import { CardRow } from './CardRow';
import { getScoreText } from './finishedGameCells';
import { GameClock } from './GameClock';
import { LastMoveText } from './LastMoveText';
import { GameLanguageFlag, GameStreaksCapsule, GameTypeIcon, UnreadChatBadge } from './marks';
import { OpenGameMark } from './OpenGameMark';
import type { GameCellProps } from './SmallGameCell';
import { heightOfLook, yourTurnLookOf } from './yourTurnLook';

/**
 * The top line: clock, name and guild. A look can replace the clock alone and keep the rest of the
 * line. The name comes from listedOpponent, but the guild badge needs the game's own opponent and
 * is left out without one.
 */
const Opponent = observer(function Opponent({ game }: GameProps) {
  const Clock = yourTurnLookOf(game)?.Clock ?? GameClock;
  return (
    <View style={styles.top}>
      <Clock game={game} />
      <FittingText numberOfLines={1} style={styles.name}>
        {listedOpponent(game)?.displayName}
      </FittingText>
      {game.opponent && <GuildListBadge user={game.opponent} />}
    </View>
  );
});

/**
 * The bottom line: score and small signs. The badge needs both a new incoming game and a new
 * opponent. The icon of the game's kind stands here on narrow screens and in Marks on the others,
 * so the usual parts show it in one place; both conditions have to change together.
 */
const Score = observer(function Score({ game }: GameProps) {
  return (
    <View style={styles.bottom}>
      {game.isNewIncoming && game.opponent?.isNewOpponent && <NewBadge style={styles.badge} />}
      <Text numberOfLines={1} maxFontSizeMultiplier={GameListConstants.LargestText} style={styles.score}>
        {getScoreText(game.playersScore, game.opponentsScore)}
      </Text>
      <GameLanguageFlag game={game} />
      {isNarrowScreen() && <GameTypeIcon game={game} />}
    </View>
  );
});

/**
 * Passes the game on without reading its fields, as the marks inside observe it themselves. The
 * View around the capsule stays when there is no streak: with the icon as the only child,
 * space-between would move it from the bottom to the top.
 */
const Marks = ({ game }: GameProps) => (
  <View style={styles.marks}>
    <View>
      <GameStreaksCapsule game={game} />
    </View>
    {!isNarrowScreen() && <GameTypeIcon game={game} />}
  </View>
);

/**
 * With satisfies the parts are checked against the look's type but keep their own, so none of them
 * counts as possibly missing after the merge below.
 */
const usualLook = { Top: Opponent, Middle: LastMoveText, Bottom: Score, Right: Marks } satisfies Partial<YourTurnLook>;

/** A game that waits for the player. */
export const YourTurnCell = observer(function YourTurnCell({
  game,
  isLast,
  ref,
}: GameCellProps & { ref?: Ref<{ executeTooltip(): void }> }) {
  const presenceStore = DependencyContainer.get(DomainStoreTypes.Presence);
  const look = yourTurnLookOf(game);
  // The look's parts come last and win; without a look the usual ones remain. A part that a look
  // does not replace has to be left out of it: a key set to undefined would overwrite the usual
  // part.
  const { Top, Middle, Bottom, Right } = { ...usualLook, ...look };
  const { gap, portrait } = yourTurnRow();
  // Screen readers read this label in place of the texts inside the touchable, so the opponent's
  // move has to be part of it.
  const label = useComputed(game, each => spokenGame(each, theirMoveText(each)));
  const open = () => {
    GameListTaxonomy.trackGameCellPress(presenceStore, game);
    look?.countPress?.(game);
    openGame(game);
  };
  // Without a list of dependencies the handle is renewed at each render, so it runs the open that
  // belongs to the current game and look.
  useImperativeHandle(ref, () => ({ executeTooltip: open }));
  // CardRow cuts off what exceeds its height, so heightOfLook has to leave room for all parts of
  // the look, its footer included.
  return (
    <CardRow isToActOn height={heightOfLook(look)} isLast={isLast}>
      <OpenGameMark game={game} />
      <BetterTouchableHighlight
        accessibilityLabel={label}
        underlayColor={MainColors.screenBackground}
        onPress={open}
        style={styles.touchable}
      >
        <View style={[styles.game, isNarrowScreen() && styles.narrow]}>
          <Avatar user={listedOpponent(game)} size={portrait}>
            <UnreadChatBadge game={game} />
          </Avatar>
          <View style={[styles.texts, { gap }]}>
            <Top game={game} />
            <Middle game={game} />
            <Bottom game={game} />
            {look?.Footer && <look.Footer game={game} />}
          </View>
          <Right game={game} />
        </View>
      </BetterTouchableHighlight>
      <GameStripe game={game} />
    </CardRow>
  );
});

const styles = StyleSheet.create({
  touchable: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  game: { flexDirection: 'row', alignItems: 'center', gap: 13, paddingLeft: 17, paddingRight: 12 },
  narrow: { gap: 10, paddingLeft: 13, paddingRight: 9 },
  texts: { flex: 1 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: {
    flexShrink: 1,
    fontFamily: FontNames.museo700,
    fontSize: 19,
    lineHeight: 23,
    color: GameListColors.playerName,
  },
  bottom: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: { paddingHorizontal: 8 },
  score: {
    flexShrink: 1,
    fontFamily: FontNames.museo700,
    fontSize: 17,
    lineHeight: 21,
    color: GameListColors.playerName,
  },
  marks: { alignSelf: 'stretch', alignItems: 'flex-end', justifyContent: 'space-between', paddingVertical: 2 },
});
