/*
 * Builds the cards for games in which the opponent can be nudged, sends the nudge and shows its
 * outcome. A press goes to `nudge`, which does not touch the card: the cell is an observer and
 * changes when the game model reports the nudge or when `failed` gains or loses the game.
 * `useNudge` watches the same flag and plays a short animation at the moment it turns true.
 * `failed` belongs to the module, so its entries outlive a single card.
 */
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { between } from '@/ui/animation/between';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, GameTypeColors, PrimaryColors, StandardGradientButtonColors } from '@/ui/theme/tokens';
import type { AfterTurnCard, AfterTurnCellProps } from '../slots';
import { AfterTurnBaseCell } from '../dialog/AfterTurnBaseCell';
import { AfterTurnCellType } from '../models/AfterTurnCellType';
import { CardClock } from './CardClock';
import { CellAvatar } from './CellAvatar';
import { gameOf, pendingFields, type PendingGameCellData } from './gameCell';
import { nudgeableGames } from './ownGames';
import { LabelWithIcon } from './paleButton';

/**
 * Takes the first `count` games in the order of the list. The card's own kind and text come after
 * the spread, so they win over fields of the same name.
 */
export const buildNudgeCellData = (count: number): readonly PendingGameCellData[] =>
  nudgeableGames()
    .slice(0, count)
    .map(game => ({
      ...pendingFields(game),
      cellType: AfterTurnCellType.Nudge,
      buttonText: loc('atux_button_text_nudge'),
    }));

/** The games whose last nudge has not arrived. They count as nudged all the same. */
const failed = observable.set<number>();

async function nudge(gameId: number): Promise<void> {
  // A new attempt forgets the last failure first, so the old message does not stand while this one
  // is under way.
  runInAction(() => failed.delete(gameId));
  // After an await the code is outside any action, hence a second `runInAction` for the change.
  if (!(await DependencyContainer.get(DomainStoreTypes.Game).nudgeGame(gameId))) runInAction(() => failed.add(gameId));
}

/** Shows that the opponent has been nudged, from whichever device. */
const AfterTurnNudgeCell = observer(function AfterTurnNudgeCell({
  model,
  onRemoveItem,
}: AfterTurnCellProps<PendingGameCellData>) {
  const game = gameOf(model);
  // A game that can be nudged again shows the button once more, even if it was nudged before. A
  // game that is gone counts as not nudged.
  const isNudged = game?.isNudged === true && !game.isNudgeAvailable;
  const { hand, avatar } = useNudge(isNudged);
  return (
    <AfterTurnBaseCell
      {...{ model, onRemoveItem }}
      stripeColor={GameTypeColors.classic}
      buttonColors={StandardGradientButtonColors.Secondary.denim}
      buttonContent={
        isNudged ? (
          <FittingText numberOfLines={1} style={styles.nudged}>
            {failed.has(model.gameId) ? loc('atux_nudge_failed') : loc('atux_nudged')}
          </FittingText>
        ) : (
          <LabelWithIcon icon={Images.icon_nudge_blue}>{model.buttonText}</LabelWithIcon>
        )
      }
    >
      <Animated.View style={[styles.avatar, { transform: [{ translateY: avatar }] }]}>
        <CellAvatar user={model.user} />
      </Animated.View>
      <CardClock time={model.timePending} />
      <Animated.Image source={Images.icon_nudge_blue} style={[styles.hand, hand]} />
    </AfterTurnBaseCell>
  );
});

/**
 * In milliseconds and points: the avatar waits 50, rises by 15 within 200 and takes `kReturn` to
 * settle, 750 in all. The hand reaches its end after 400, and its fading ends at 700.
 */
const kPush = { delay: 50, duration: 200, offset: -15 };
const kReturn = 500;
const kHand = { duration: 400, from: 5, to: -55, fade: 700 };

/** A hand pushes the opponent from below. */
function useNudge(isNudged: boolean) {
  const [reach] = useState(() => new Animated.Value(0));
  // Starts at 1, where the fading ends, so the hand is invisible until a nudge sets it to 0.
  const [fade] = useState(() => new Animated.Value(1));
  const [avatar] = useState(() => new Animated.Value(0));
  const wasNudged = useRef(isNudged);
  useEffect(() => {
    // The ref starts with the first value, so a card that appears already nudged does not play the
    // animation; a change is needed.
    if (wasNudged.current === isNudged) return undefined;
    wasNudged.current = isNudged;
    // The change is noted above before this return, so with reduced motion it is still used up and
    // not played later.
    if (!isNudged || isMotionReduced()) return undefined;
    const move = (value: Animated.Value, toValue: number, duration: number, easing = easings.outQuad, delay = 0) =>
      Animated.timing(value, { toValue, duration, easing, delay, useNativeDriver: true, isInteraction: false });
    // Both values go back to their start, for an earlier run has left them at 1.
    reach.setValue(0);
    fade.setValue(0);
    // Hides the outer `nudge` within this effect: here it is the animation, not the request. The
    // three tracks start together, and only the avatar's has two steps.
    const nudge = Animated.parallel([
      move(reach, 1, kHand.duration, easings.outBack),
      move(fade, 1, kHand.fade, easings.inQuad),
      Animated.sequence([
        move(avatar, kPush.offset, kPush.duration, easings.outQuad, kPush.delay),
        move(avatar, 0, kReturn, easings.outBack),
      ]),
    ]);
    nudge.start();
    // Runs when the flag changes again or the card goes away, so no animation outlives its card.
    return () => nudge.stop();
  }, [isNudged, avatar, reach, fade]);
  const hand = { opacity: between(fade, 1, 0), transform: [{ translateY: between(reach, kHand.from, kHand.to) }] };
  return { hand, avatar };
}

const styles = StyleSheet.create({
  avatar: { flexGrow: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  hand: { position: 'absolute', bottom: -34, width: 34, height: 34 },
  nudged: { maxWidth: 90, fontFamily: FontNames.museo500, fontSize: 14, color: PrimaryColors.denim },
});

export default {
  build: buildNudgeCellData,
  // `void` drops the promise: the press gives no result to wait for, and a refusal shows through
  // `failed`.
  press: ({ gameId }) => void nudge(gameId),
  // The opponent has moved, or the game has ended.
  isOver: cell => !gameOf(cell)?.isActive || gameOf(cell)!.isLocalPlayersTurn,
  Cell: AfterTurnNudgeCell,
} satisfies AfterTurnCard<PendingGameCellData>;
