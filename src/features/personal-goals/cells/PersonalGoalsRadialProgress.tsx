/*
 * Draws a ring that fills with the goal's progress and, inside it, a sign of what is asked.
 * Progress and target are both counted from where the previous goal of a chain ended, and
 * goalSignOf turns the remaining target into a kind that Sign draws. Whoever holds the ref can
 * make the inside pop, independently of any change in the props.
 */
import { observer } from 'mobx-react-lite';
import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { Animated, Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { bonusTileLabel, type BonusTileType } from '@/features/board/later';
import type { PersonalGoalModel } from '@/features/challenges';
import { getProductImage } from '@/features/economy';
import { between } from '@/ui/animation/between';
import { motionTiming } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { LetterTile } from '@/ui/controls/LetterTile';
import { ScoreBubble } from '@/ui/controls/ScoreBubble';
import { ProgressRing } from '@/ui/progress/ProgressRing';
import { board, FontNames } from '@/ui/theme/tokens';
import type { GoalRowColours } from './goalRowColours';
import { goalSignOf, type GoalSign } from './goalSign';

/**
 * A call rather than a prop, because the pop belongs to one moment and leaves no state behind.
 */
export interface RadialProgressHandle {
  /** For a goal whose reward is claimed. */
  playCompletedAnimation(): void;
}

interface PersonalGoalsRadialProgressProps {
  goal: PersonalGoalModel;
  /** Where a goal of a chain begins to count. */
  previousGoalTarget?: number | undefined;
  colours: Pick<GoalRowColours, 'fill' | 'track'>;
  /** In place of what is asked. */
  children?: ReactNode;
  ref?: Ref<RadialProgressHandle>;
}

export const kRingSize = 50;
export const kRingWidth = 5.5;
/**
 * Letters and board squares share this side. Their diagonal of about 35 fits the opening of the
 * ring, which is 50 - 2 * 5.5 = 39 wide.
 */
const kTileSize = 25;

/** What a goal asks, at a glance, in a ring that closes on the way to it. */
export const PersonalGoalsRadialProgress = observer(function PersonalGoalsRadialProgress(
  props: PersonalGoalsRadialProgressProps,
) {
  const { goal, previousGoalTarget = 0, colours, children, ref } = props;
  // Made once for each mounted ring. It rests at 1, so the sign has its full size before any
  // animation.
  const [pop] = useState(() => new Animated.Value(1));
  useImperativeHandle(ref, () => ({
    playCompletedAnimation() {
      // Has to come before the value is set to 0, or the sign would stay small with nothing to
      // bring it back.
      if (isMotionReduced()) return;
      // Starting from 0 lets each call play the whole pop, from a scale of 0.6 up to 1.
      pop.setValue(0);
      Animated.timing(pop, { toValue: 1, ...motionTiming('badgePop') }).start();
    },
  }));

  const target = goal.goal_value - previousGoalTarget;
  // With a goal_value of 30, a previous target of 10 and a progress of 15, the target is 20 and
  // the share 5 / 20 = 0.25. A completed goal closes the ring whatever its numbers say.
  const share = goal.completed ? 1 : (goal.progress - previousGoalTarget) / target;
  return (
    <ProgressRing size={kRingSize} width={kRingWidth} share={share} colors={colours.fill} trackColor={colours.track}>
      <Animated.View style={{ transform: [{ scale: between(pop, 0.6, 1) }] }}>
        {children ?? <Sign {...goalSignOf(goal, target)} />}
      </Animated.View>
    </ProgressRing>
  );
});

/**
 * Each kind in GoalSign needs a case here; one without a case would leave the ring empty.
 */
const Sign = (sign: GoalSign) => {
  switch (sign.kind) {
    case 'tile':
      return <LetterTile letter={sign.text} side={kTileSize} />;
    case 'points':
      // Four characters or more, such as "1500", get the smaller font to stay within the bubble's
      // maximum width of 39.
      return <ScoreBubble score={sign.text} fontSize={sign.text.length > 3 ? 12 : 15} style={styles.points} />;
    case 'square':
      return <Square square={sign.square} />;
    // A product without a picture of its own gets the general power-up icon.
    case 'product':
      return (
        <Image source={getProductImage(sign.productId) ?? Images.icon_info_reward_power_up} style={styles.picture} />
      );
    case 'picture':
      return <Image source={Images[sign.picture]} style={styles.picture} />;
  }
};

/**
 * Font scaling is off because the square keeps its fixed side however large the texts are.
 */
const Square = observer(({ square }: { square: BonusTileType }) => (
  <View style={[styles.square, { backgroundColor: board[square].square }]}>
    <Text allowFontScaling={false} style={[styles.label, { color: board[square].label }]}>
      {bonusTileLabel(square)}
    </Text>
  </View>
));

const styles = StyleSheet.create({
  points: { minWidth: 30, height: 23, maxWidth: kRingSize - 2 * kRingWidth, paddingHorizontal: 4 },
  picture: { width: 28, height: 28, resizeMode: 'contain' },
  square: { alignItems: 'center', justifyContent: 'center', width: kTileSize, height: kTileSize, borderRadius: 7 },
  label: { fontFamily: FontNames.museo900, fontSize: 11 },
});
