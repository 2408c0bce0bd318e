/*
 * Draws a running challenge as a wide card: the picture and name of the badge to be won, the
 * progress towards it and a caret at the end. The challenge is read here and not copied, so the
 * observer redraws the card when observable progress moves on. The whole card is one button, which
 * hands the same challenge back to onPress and leaves it to the caller where to go.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import type { ChallengeModel } from '@/features/challenges';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { GoalFill } from '@/ui/progress/GoalFill';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressText } from '@/ui/progress/ProgressText';
import { FontNames, NeutralColors, radii, semantic, spacing } from '@/ui/theme/tokens';
import { BadgePicture } from '../BadgePicture';
import { BadgeColors } from '../featureColours';

interface BadgeCaseChallengeProps {
  challenge: ChallengeModel;
  onPress: (challenge: ChallengeModel) => unknown;
}

/** A challenge that runs now, and the badge that it brings. */
export const BadgeCaseChallenge = observer(function BadgeCaseChallenge({
  challenge,
  onPress,
}: BadgeCaseChallengeProps) {
  // The first badge alone is shown, even if the challenge brings several. The carousel's store
  // leaves out challenges without badges; should one come from elsewhere, the name stays empty.
  const [badge] = challenge.rewards.badges;
  // Likewise the first goal stands for the whole challenge. Without a goal the bar is left out,
  // and the two lines of text are centred in the card by themselves.
  const [goal] = challenge.progress;
  return (
    <BetterTouchableOpacity accessibilityRole="button" onPress={() => onPress(challenge)} style={styles.room}>
      <Gradient colors={BadgeColors.week} style={styles.card}>
        <BadgePicture badge={badge} style={styles.badge} />
        <View style={styles.texts}>
          <FittingText numberOfLines={1} style={styles.kind}>
            {loc('badge_case_this_week')}
          </FittingText>
          <FittingText numberOfLines={1} style={styles.name}>
            {badge?.name}
          </FittingText>
          {goal && (
            <ProgressBar
              progress={goal.progress}
              goal={goal.goal_value}
              renderBar={() => <GoalFill />}
              renderText={(progress, target) => (
                <ProgressText>{`${numberText(progress)} / ${numberText(target)}`}</ProgressText>
              )}
              style={styles.bar}
            />
          )}
        </View>
        <Image source={Images.icon_caret_cell} resizeMode="contain" style={styles.caret} />
      </Gradient>
    </BetterTouchableOpacity>
  );
});

/**
 * The heights belong with kHeight in the carousel: 10 of padding, 94 of card and 4 of shadow make
 * 108, which fits its 110. Inside the card the texts take 18 + 23, and the bar 5 + 18, so 64 of
 * the 94.
 */
const styles = StyleSheet.create({
  room: { flex: 1, paddingTop: 10, paddingHorizontal: spacing.listSide },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    height: 94,
    paddingHorizontal: 12,
    borderRadius: radii.panel,
    boxShadow: `0 4px 0 ${BadgeColors.weekBack}, inset 0 2px 0 ${NeutralColors.white}`,
  },
  badge: { width: 72, height: 74 },
  texts: { flex: 1 },
  kind: { fontFamily: FontNames.museo300, fontSize: 14, lineHeight: 18, color: semantic.quietText },
  name: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 23, color: semantic.text },
  bar: { height: 18, marginTop: 5, backgroundColor: BadgeColors.track },
  caret: { width: 12, height: 18, tintColor: NeutralColors.slate },
});
