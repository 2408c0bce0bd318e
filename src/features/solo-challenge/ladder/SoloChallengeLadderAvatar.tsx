/*
 * Draws a bot's face with its ring and padlock, and animates the change when its status moves on
 * while the row is mounted. The look at mount is kept as the base, and the current look is laid
 * over it once the two differ. The ring, the new face and the falling padlock all take `kNextBot`,
 * so they belong to one movement.
 */
import { useState } from 'react';
import { Animated, Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { between } from '@/ui/animation/between';
import { easings } from '@/ui/animation/easings';
import { useAnimatedToggle } from '@/ui/animation/useAnimatedToggle';
import { AvatarSize } from '@/ui/theme/tokens';
import { Newcomer } from '../controls/Newcomer';
import { SoloBotAvatar } from '../controls/SoloBotAvatar';
import { SoloLadderColors } from '../featureColours';
import type { SoloGoal } from '../models/goals';
import type { SoloChallenge } from '../models/SoloChallenge';
import { isNextUp, SoloLadderCellStatus } from '../models/SoloLadderCellStatus';
import { kNextBot } from './movements';

interface SoloChallengeLadderAvatarProps {
  challenge: SoloChallenge;
  goal: SoloGoal;
  status: SoloLadderCellStatus;
  avatarSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** A bot on its rung: grey behind a padlock as long as the way to it is closed, in gold when it is next. */
export function SoloChallengeLadderAvatar({
  challenge,
  goal,
  status,
  avatarSize = AvatarSize.Large,
  style,
}: SoloChallengeLadderAvatarProps) {
  // `AboutToUnlock` still looks locked: the change plays when the status leaves it.
  const isLocked = status === SoloLadderCellStatus.Locked || status === SoloLadderCellStatus.AboutToUnlock;
  // Keeps its first value for as long as the component is mounted. If it followed `isLocked`, the
  // base would switch at once and there would be nothing to change over from.
  const [wasLocked] = useState(isLocked);
  const isNext = isNextUp(status);
  const bot = { challengeId: challenge.challengeModel.id, goalIndex: goal.index, size: avatarSize };
  const borderColor = isNext ? SoloLadderColors.nextRing : undefined;
  // Locked at mount and then opened: the grey face stays beneath, the coloured one comes over it
  // and `Dropping` lets the padlock go. Open at mount and then locked: a grey face comes over the
  // coloured one and a padlock pops in. The two padlocks exclude each other through `wasLocked`.
  return (
    <View style={style}>
      <Newcomer isThere={isNext} duration={kNextBot} style={styles.over}>
        <View style={[styles.edge, { width: avatarSize, height: avatarSize, borderRadius: avatarSize / 2 }]} />
      </Newcomer>
      <SoloBotAvatar {...bot} grayScale={wasLocked} borderColor={wasLocked ? undefined : borderColor} />
      <Newcomer isThere={isLocked !== wasLocked} duration={kNextBot} style={styles.over}>
        <SoloBotAvatar {...bot} grayScale={isLocked} borderColor={borderColor} />
      </Newcomer>
      <Newcomer isThere={isLocked && !wasLocked} pops style={styles.badge}>
        <SoloBotAvatarBadge />
      </Newcomer>
      {wasLocked && <Dropping isOpen={!isLocked} />}
    </View>
  );
}

const SoloBotAvatarBadge = () => (
  <Image accessible role="img" source={Images.icon_goal_locked} accessibilityLabel={loc('solo_series_locked')} />
);

/** The padlock falls once the way is open. */
function Dropping({ isOpen }: { isOpen: boolean }) {
  // As `open` goes from 0 to 1, the padlock sinks 34 points and fades out, slowly at first. It
  // stays mounted afterwards, so `aria-hidden` has to take it from screen readers.
  const open = useAnimatedToggle(isOpen, { duration: kNextBot, easing: easings.inQuad });
  const movement = { opacity: between(open, 1, 0), transform: [{ translateY: between(open, 0, kFall) }] };
  return (
    <Animated.View aria-hidden={isOpen} style={[styles.badge, movement]}>
      <SoloBotAvatarBadge />
    </Animated.View>
  );
}

/** In points. */
const kFall = 34;

/**
 * The first shadow of `edge` is a ring 4.5 points wide; the second lies 4 points lower and makes
 * it 8.5 at the foot.
 */
const styles = StyleSheet.create({
  over: { position: 'absolute' },
  edge: { boxShadow: `0 0 0 4.5px ${SoloLadderColors.nextEdge}, 0 4px 0 4.5px ${SoloLadderColors.nextEdge}` },
  badge: { position: 'absolute', left: '71%', top: '65%' },
});
