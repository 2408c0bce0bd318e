/*
 * Dresses a bot's portrait for its place on the ladder. Two flags taken from the status decide
 * everything: a locked goal adds the grey and the padlock, the next one adds the ring and the
 * edge, and any other status leaves the portrait plain.
 */
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { AvatarSize } from '@/ui/theme/tokens';
import { SoloLadderColors } from '../featureColours';
import type { SoloGoal } from '../models/goals';
import type { SoloChallenge } from '../models/SoloChallenge';
import { SoloLadderCellStatus } from '../models/SoloLadderCellStatus';
import { SoloBotAvatar } from './SoloBotAvatar';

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
  const isLocked = status === SoloLadderCellStatus.Locked;
  const isNext = status === SoloLadderCellStatus.Unlocked;
  // The edge comes first so that the portrait covers its middle, and it is positioned absolutely
  // so that it takes no room and does not push the portrait away.
  return (
    <View style={style}>
      {isNext && (
        <View style={[styles.edge, { width: avatarSize, height: avatarSize, borderRadius: avatarSize / 2 }]} />
      )}
      <SoloBotAvatar
        challengeId={challenge.challengeModel.id}
        goalIndex={goal.index}
        size={avatarSize}
        grayScale={isLocked}
        borderColor={isNext ? SoloLadderColors.nextRing : undefined}
      >
        {isLocked && <SoloBotAvatarBadge />}
      </SoloBotAvatar>
    </View>
  );
}

const SoloBotAvatarBadge = () => (
  <Image source={Images.icon_goal_locked} accessibilityLabel={loc('solo_series_locked')} style={styles.badge} />
);

/**
 * Two shadows make the edge: one reaches 4.5 out all round, the other is the same moved down by 4,
 * so it stands out 8.5 at the bottom. The padlock is placed in percentages and so follows the
 * portrait's size: at 100 it starts 71 from the left and 65 from the top.
 */
const styles = StyleSheet.create({
  edge: {
    position: 'absolute',
    boxShadow: `0 0 0 4.5px ${SoloLadderColors.nextEdge}, 0 4px 0 4.5px ${SoloLadderColors.nextEdge}`,
  },
  badge: { position: 'absolute', left: '71%', top: '65%' },
});
