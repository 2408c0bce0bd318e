import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import {
  AfterTurnBaseCell,
  type AfterTurnCard,
  type AfterTurnCellData,
  type AfterTurnCellProps,
  AfterTurnCellType,
  CardClock,
  CommonAfterTurnStyles,
} from '@/features/after-turn';
import { GoalFill } from '@/ui/progress/GoalFill';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressText } from '@/ui/progress/ProgressText';
import { GameTypeColors } from '@/ui/theme/featureColours';
import { DailyChallengeColors } from '../featureColours';
import { DailyChallengeSurfacingContext } from '../dailyWords';
import '../texts/dailyTexts';

interface DailyCellData extends AfterTurnCellData {
  /** The box to win; none once it is won. */
  readonly mysteryBoxIdentifier?: string | undefined;
  readonly scoreGoal: number;
  readonly scoreProgress: number;
  /** In milliseconds. */
  readonly timeRemaining: number;
}

const screenStore = () => DependencyContainer.get(ScreenStoreTypes.DailyChallenge);

const AfterTurnDailyChallengeCell = observer(({ model, onRemoveItem }: AfterTurnCellProps<DailyCellData>) => (
  <AfterTurnBaseCell
    {...{ model, onRemoveItem }}
    stripeColor={GameTypeColors.dailyChallenge}
    titleStyle={styles.title}
    subcontent={model.subtitle === undefined && <Way {...model} />}
    buttonIcon={model.mysteryBoxIdentifier ? screenStore().getClosedMysteryBoxImage() : undefined}
  >
    <Image source={Images.icon_atux_dwp} resizeMode="contain" style={CommonAfterTurnStyles.icon} />
    <CardClock time={model.timeRemaining} />
  </AfterTurnBaseCell>
));

const Way = ({ scoreGoal, scoreProgress }: DailyCellData) => (
  <ProgressBar
    progress={scoreProgress}
    goal={scoreGoal}
    renderBar={() => <GoalFill colors={DailyChallengeColors.cardFill} />}
    renderText={(progress, goal) => (
      <ProgressText>{sprintf('%1$s / %2$s', numberText(progress), numberText(goal))}</ProgressText>
    )}
    style={styles.bar}
  />
);

const styles = StyleSheet.create({
  title: { color: GameTypeColors.dailyChallenge },
  bar: {
    width: 108,
    height: 14,
    marginTop: 8,
    marginBottom: 10,
    borderRadius: 12.5,
    backgroundColor: DailyChallengeColors.cardTrack,
  },
});

/** The day's boards, among the suggestions after a move. */
export default {
  build() {
    const { currentChallenge, rewardPackage } = DependencyContainer.get(DomainStoreTypes.DailyChallenge);
    const { dailyChallengeGoal, dailyChallengeProgress, isChallengeComplete, timeLeft } = currentChallenge;
    if (!currentChallenge.challengeModel) return [];
    const hasBegun = dailyChallengeProgress > 0;
    return [
      {
        cellType: AfterTurnCellType.DailyChallenge,
        buttonText: loc(hasBegun ? 'atux_button_text_play' : 'atux_button_text_start'),
        title: loc('atux_daily_challenge_cell_title'),
        subtitle: hasBegun && !isChallengeComplete ? undefined : loc('atux_daily_challenge_card_subtitle'),
        mysteryBoxIdentifier: isChallengeComplete ? undefined : rewardPackage,
        scoreGoal: dailyChallengeGoal,
        scoreProgress: Math.min(dailyChallengeProgress, dailyChallengeGoal),
        timeRemaining: timeLeft,
      },
    ];
  },
  leavesDrawer: true,
  press: () => screenStore().requestStartDailyChallenge(DailyChallengeSurfacingContext.Gameboard),
  Cell: AfterTurnDailyChallengeCell,
} satisfies AfterTurnCard<DailyCellData>;
