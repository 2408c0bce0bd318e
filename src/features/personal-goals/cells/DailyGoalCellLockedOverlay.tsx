/*
 * Draws the inside of a locked goal's row: an empty ring around a lock, then the title and, for a
 * goal kept secret, a line on how to unlock it. It returns a fragment, so the row around it has to
 * lay out the ring and the texts side by side. The goal's type alone decides between the club and
 * the premium look.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import type { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { ProgressRing } from '@/ui/progress/ProgressRing';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { LockedGoalColors } from '../featureColours';
import { kRingSize, kRingWidth } from './PersonalGoalsRadialProgress';

interface DailyGoalCellLockedOverlayProps {
  type: ChallengeGoalType | undefined;
  /** What the goal asks, or what a row for several of them is called. */
  goalDescription: string;
  /** The goal stays a surprise: a line says how it is unlocked. */
  obscureGoalContent: boolean;
}

/** A locked goal: it stands in place of what an open one shows. */
export const DailyGoalCellLockedOverlay = observer((props: DailyGoalCellLockedOverlayProps) => {
  // An undefined type ends up false here, so it gets the crown and the season pass line, as does a
  // type without "club" in its value.
  const isClubGoal = props.type?.includes('club') === true;
  return (
    <>
      <ProgressRing size={kRingSize} width={kRingWidth} share={0} trackColor={LockedGoalColors.track}>
        <Image source={Images.icon_pgl_locked} style={styles.lock} />
      </ProgressRing>
      <View style={styles.texts}>
        <View style={styles.line}>
          {!isClubGoal && <Image source={Images.icon_pgl_crown} style={styles.crown} />}
          <FittingText numberOfLines={props.obscureGoalContent ? 1 : 3} style={styles.title}>
            {props.goalDescription}
          </FittingText>
        </View>
        {props.obscureGoalContent && (
          <FittingText numberOfLines={2} style={styles.text}>
            {loc(isClubGoal ? 'guilds_pgl_locked_goal_description' : 'season_pass_premium_goal_locked_description')}
          </FittingText>
        )}
      </View>
    </>
  );
});

/**
 * The crown's negative margins cut its height in the layout from 22 to 16, less than the title's
 * line of 20, so it does not make the row taller.
 */
const styles = StyleSheet.create({
  lock: { width: 22, height: 25, resizeMode: 'contain' },
  texts: { flex: 1, gap: 3 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  crown: { width: 22, height: 22, marginTop: -4, marginBottom: -2, resizeMode: 'contain' },
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 20, color: NeutralColors.white },
  text: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 18, color: LockedGoalColors.text },
});
