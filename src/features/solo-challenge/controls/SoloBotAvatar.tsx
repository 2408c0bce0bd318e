/*
 * Draws a bot's portrait from no more than a ladder id and a goal index. The id first selects the
 * store that holds the ladder, then the ladder within that store's current sequence, and both
 * together give the picture and the name.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { ProfilePic } from '@/ui/players/ProfilePic';
import { AvatarSize, MainColors } from '@/ui/theme/tokens';

interface SoloBotAvatarProps {
  /** The ladder's id. */
  challengeId: number;
  goalIndex: number;
  size?: number | undefined;
  grayScale?: boolean | undefined;
  /**
   * Left out, it reaches ProfilePic as undefined, while the width stays at 3.
   */
  borderColor?: string | undefined;
  borderWidth?: number | undefined;
  style?: StyleProp<ViewStyle>;
  /** Lies over it. */
  children?: ReactNode;
}

/** The face of a goal's bot. */
export const SoloBotAvatar = observer(function SoloBotAvatar({
  challengeId,
  goalIndex,
  size = AvatarSize.Large,
  grayScale = false,
  borderColor,
  borderWidth = 3,
  style,
  children,
}: SoloBotAvatarProps) {
  const series = DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon).selectStoreByChallengeId(challengeId);
  // Undefined when the store has no current sequence or the ladder is not in it. The picture and
  // the name are then asked for with the goal's index alone.
  const ladder = series.soloChallengeStore.currentChallengeSequence?.findSoloChallengeById(challengeId);
  // Children come after the picture and so paint over it, and their absolute positions are
  // measured from this view.
  return (
    <View style={[styles.ground, { borderRadius: size / 2 }, style]}>
      <ProfilePic
        profileImageUrl={series.getSoloBotImageUrl(goalIndex, ladder)}
        nameInitial={series.getSoloBotDisplayName(goalIndex, ladder).charAt(0)}
        size={size}
        borderColor={borderColor}
        borderWidth={borderWidth}
        grayscale={grayScale}
        grayscaleOpacity={0.62}
      />
      {children}
    </View>
  );
});

/** Grey pictures let it through. */
const styles = StyleSheet.create({ ground: { backgroundColor: MainColors.cardBackground } });
