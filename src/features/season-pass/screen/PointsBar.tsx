/*
 * Draws the bar of points towards the next level, coloured by the season's theme where it has one.
 * The caller gives the numbers, so the bar can lag behind the store while points are held back.
 * Whether the bonus is completed comes from the store, and then overrides those numbers.
 */
import { observer } from 'mobx-react-lite';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { GoalFill } from '@/ui/progress/GoalFill';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressText } from '@/ui/progress/ProgressText';
import { semantic } from '@/ui/theme/tokens';
import { PointsPicture } from '../controls/PointsPicture';
import '../texts/seasonTexts';

interface PointsBarProps {
  progress: number;
  goal: number;
  /** Receives the key beside the numbers. Without it there is none. */
  setDooberImageRef?: ((view: HostInstance | null) => void) | undefined;
  /** There is no room for them. */
  hideNumbers?: boolean | undefined;
}

/** Points towards the next level. */
export const PointsBar = observer(function PointsBar({
  goal,
  hideNumbers = false,
  progress,
  setDooberImageRef,
}: PointsBarProps) {
  const { currentSeasonPassChallenge: season } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const fill = DependencyContainer.get(ScreenStoreTypes.SeasonPass).currentSeasonThemeConfig?.progressGradientColor;
  // Without a season this is false, and the plain numbers are shown.
  const isMaxed = season?.isBonusCompleted === true;
  // The view must not be collapsed, or on Android there might be no native view behind the ref to
  // measure.
  const key = setDooberImageRef && (
    <View ref={setDooberImageRef} collapsable={false} style={styles.keyBox}>
      <PointsPicture style={styles.key} />
    </View>
  );
  // When all is done, 1 of 1 gives a full bar whatever the props say. Otherwise 340 of 500 reads
  // "340 / 500". Hiding the numbers hides the text for a completed bonus too.
  return (
    <ProgressBar
      enableAnimation
      progress={isMaxed ? 1 : progress}
      goal={isMaxed ? 1 : goal}
      renderBar={() => <GoalFill {...(fill && { colors: [fill.start, fill.end] })} />}
      renderText={
        hideNumbers
          ? undefined
          : (shown, of) =>
              isMaxed ? (
                <ProgressText style={styles.text}>{loc('season_pass_progress_bar_maxed')}</ProgressText>
              ) : (
                <ProgressText picture={key} style={styles.text}>{`${shown} / ${of}`}</ProgressText>
              )
      }
      style={styles.bar}
    />
  );
});

const styles = StyleSheet.create({
  bar: { height: 18, backgroundColor: semantic.trayOnVelvet },
  keyBox: { marginRight: 4, marginLeft: -3 },
  key: { width: 19, height: 15 },
  text: { fontSize: 13, lineHeight: 16 },
});
