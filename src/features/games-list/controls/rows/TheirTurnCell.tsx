/*
 * Shows a game in which the opponent is to move, with the player's own last move below the name
 * and a nudge button when one is available. The cell fills SmallGameCell and wraps it in a
 * coordinator that plays the animation of the nudge. Two local states bridge the time after a
 * press: one holds the button until the animation is over, the other remembers that the nudge did
 * not arrive.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { MoveType, type GameModel } from '@/features/games';
import { AnimatedElement } from '@/ui/animation/AnimatedElement';
import { AnimationCoordinator } from '@/ui/animation/timeline/AnimationCoordinator';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, GameListColors } from '@/ui/theme/tokens';
import '../../texts/gamesListTexts';
import { actionOn } from '../../models/spokenGame';
import { GameLanguageFlag } from './marks';
import { kNudgeDuration, nudgeAnimation } from './nudgeAnimation';
import { SmallGameCell, type GameCellProps } from './SmallGameCell';

/** `isShort` where a button leaves little room. */
function ownMoveText({ lastMove, lastMoveScore, lastMoveType, lastWord }: GameModel, isShort = false): string {
  const values = { word: lastWord, points: lastMoveScore };
  // A word wins over the type of the move. Without one, only a swap has a text of its own, and
  // whatever else is left reads as a pass.
  if (lastWord) return isShort ? loc('spoken_word', values) : loc('gamelist_you_played', values);
  // The length of the move's text is the number of tiles: three characters count as 3, a missing
  // text as 1.
  if (lastMoveType === MoveType.Swap) return loc('gamelist_you_swapped', { count: lastMove?.text?.length ?? 1 });
  return loc('gamelist_you_passed');
}

/**
 * Made once outside the component, so that the coordinator gets the same array at each render.
 */
const sets = [nudgeAnimation];

/** A game that waits for the opponent, who can be nudged after a while. */
export const TheirTurnCell = observer(function TheirTurnCell({ game, isLast }: GameCellProps) {
  const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
  const isNarrow = useIsNarrow();
  // The coordinator puts its play function in here. A ref takes it without another render, and
  // until then a call does nothing.
  const play = useRef<(name: string) => void>(() => {});
  const [isNudging, setNudging] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  // The game counts as nudged at once: the button stays until it has flown.
  useEffect(() => {
    // The timer starts when the button begins to fly. The cleanup stops it when the cell goes away
    // earlier, so no state is set afterwards.
    if (!isNudging) return undefined;
    const timer = setTimeout(() => setNudging(false), kNudgeDuration);
    return () => clearTimeout(timer);
  }, [isNudging]);
  const nudge = async () => {
    // The button is still there while it flies, so another press has to be ignored.
    if (isNudging) return;
    setNudging(true);
    setFailed(false);
    play.current(nudgeAnimation.name);
    // The answer may come before the animation ends. It is kept in the state then, and the failure
    // appears once the button has gone.
    setFailed(!(await gameStore.nudgeGame(game.id)));
  };
  const button = (
    <AnimatedElement name="nudgeButton">
      <CapsuleButton
        title={loc('gamelist_nudge')}
        accessibilityLabel={actionOn(loc('gamelist_nudge'), game)}
        hitSlop={7}
        onPress={nudge}
        style={styles.nudge}
      />
    </AnimatedElement>
  );
  // A nudge that has not arrived counts all the same: the button stays away.
  const failure = hasFailed && (
    <FittingText numberOfLines={1} style={styles.failure}>
      {loc('gamelist_nudge_failed')}
    </FittingText>
  );
  // After a press isNudging holds the button although the game's flag has fallen. Later hasFailed
  // decides between the failure and nothing at all. If the game allows a nudge again, the button
  // takes the place of the failure.
  const action = isNudging || game.isNudgeAvailable ? button : failure;
  // The failure takes room from the line just as the button does, so either of them shortens the
  // move on a narrow screen.
  const isShort = Boolean(action) && isNarrow;
  // The spoken news gets the long sentence even where the visible one is short.
  return (
    <AnimationCoordinator animationSets={sets} setPlay={playSet => (play.current = playSet)}>
      <SmallGameCell showStripe game={game} isLast={isLast} news={ownMoveText(game)} action={action}>
        <View style={styles.line}>
          <AnimatedElement name="scoreText" style={styles.shrinking}>
            <FittingText
              numberOfLines={isShort ? 2 : 1}
              maxFontSizeMultiplier={isShort ? 1 : undefined}
              style={isShort ? styles.shortMove : styles.move}
            >
              {ownMoveText(game, isShort)}
            </FittingText>
          </AnimatedElement>
          <AnimatedElement name="flag">
            <GameLanguageFlag game={game} />
          </AnimatedElement>
        </View>
      </SmallGameCell>
    </AnimationCoordinator>
  );
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  shrinking: { flexShrink: 1 },
  move: { ...Fonts.label2, color: GameListColors.text },
  shortMove: { ...Fonts.label3, color: GameListColors.text },
  nudge: { position: 'relative', height: 30, marginRight: 14, paddingHorizontal: 13, borderRadius: 15 },
  failure: { ...Fonts.label2, maxWidth: 92, marginRight: 14, color: GameListColors.text },
});
