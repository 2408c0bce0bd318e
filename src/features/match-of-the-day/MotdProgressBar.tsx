import { observer } from 'mobx-react-lite';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { GameModel } from '@/features/games';
import { GoalFill } from '@/ui/progress/GoalFill';
import { PackageThumbnail } from '@/ui/progress/PackageThumbnail';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressText } from '@/ui/progress/ProgressText';
import './texts/matchTexts';

interface MotdProgressBarProps {
  readonly game?: GameModel | undefined;
  readonly style?: StyleProp<ViewStyle>;
  readonly progressBarStyle?: StyleProp<ViewStyle>;
  readonly imageStyle?: StyleProp<ImageStyle>;
}

function textFor(progress: number, goal: number, hasGame: boolean): string {
  if (!hasGame) return sprintf(loc('motd_gameslistcell_progress_begin'), goal);
  if (progress >= goal) return loc('motd_gameslistcell_progress_completed');
  return sprintf(loc('motd_gameslistcell_progress'), progress, goal);
}

/** How many of the moves the player has made for which there is a box. */
export default observer(function MotdProgressBar({ game, style, progressBarStyle, imageStyle }: MotdProgressBarProps) {
  const { rewardPackage, userFacingNumMovesForReward } = DependencyContainer.get(DomainStoreTypes.MatchOfTheDay);
  return (
    <View style={[styles.row, style]}>
      <ProgressBar
        enableAnimation
        progress={game?.moveCountByLocalUser ?? 0}
        goal={userFacingNumMovesForReward}
        renderBar={() => <GoalFill />}
        renderText={(progress, goal) => <ProgressText>{textFor(progress, goal, game !== undefined)}</ProgressText>}
        style={[styles.bar, progressBarStyle]}
      />
      {rewardPackage && <PackageThumbnail packageModel={rewardPackage} style={[styles.box, imageStyle]} />}
    </View>
  );
});

const kBar = 18;
const kBox = 36;

const styles = StyleSheet.create({
  row: { width: 104, height: kBox, justifyContent: 'center', paddingRight: kBox / 2 },
  bar: { height: kBar },
  box: { position: 'absolute', right: 0, width: kBox, height: kBox },
});
