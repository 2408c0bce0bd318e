import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ChallengeCountdown } from '@/features/challenges';
import { DrawerCard, RewardDrawerContentHeader } from '@/features/rewards';
import { FilmLabel } from '@/ui/buttons/FilmLabel';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, PrimaryColors, semantic } from '@/ui/theme/tokens';
import { DailyChallengeSurfacingContext } from '../dailyWords';
import { DailyChallengeProgressbar } from './DailyChallengeProgressbar';

/** In milliseconds. */
const kDebounce = 250;

/** The day's boards in the drawer below the player's name. */
const DailyChallengeReward = observer(function DailyChallengeReward() {
  const { currentChallenge, freeBoardsRemaining } = DependencyContainer.get(DomainStoreTypes.DailyChallenge);
  const store = DependencyContainer.get(ScreenStoreTypes.DailyChallenge);
  const { challengeModel, goalDescription, isChallengeComplete, isValid } = currentChallenge;
  if (!isValid) return null;
  const play = () => store.requestStartDailyChallenge(DailyChallengeSurfacingContext.Drawer);
  return (
    <BetterTouchableOpacity
      activeOpacity={0.8}
      accessible={false}
      accessibilityRole="none"
      debounceDuration={kDebounce}
      onPress={play}
    >
      <DrawerCard>
        <RewardDrawerContentHeader
          text={store.featureName}
          renderRightDecoration={() => (
            <ChallengeCountdown
              challengeModel={challengeModel}
              stringFormat={store.countdownFormat(isChallengeComplete)}
              hideClock={false}
              adjustsFontSizeToFit
              textStyle={styles.time}
            />
          )}
        />
        <View style={styles.row}>
          <Image source={store.dailyChallengeIconImageSource} resizeMode="contain" style={styles.boards} />
          <FittingText numberOfLines={2} style={styles.goal}>
            {goalDescription}
          </FittingText>
          <StandardSecondaryButton disableUpperCasing buttonSize="small" debounceDuration={kDebounce} onPress={play}>
            {freeBoardsRemaining === 0 ? (
              <FilmLabel color={PrimaryColors.denim} text={loc('daily_challenge_cell_play')} />
            ) : (
              loc('daily_challenge_cell_play')
            )}
          </StandardSecondaryButton>
        </View>
        <View style={isChallengeComplete ? styles.completeWay : styles.way}>
          <DailyChallengeProgressbar />
        </View>
      </DrawerCard>
    </BetterTouchableOpacity>
  );
});
export default DailyChallengeReward;

const styles = StyleSheet.create({
  time: { ...Fonts.label6, color: semantic.textOnVelvet },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 6, marginHorizontal: 14 },
  boards: { width: 50, height: 46 },
  goal: { ...Fonts.label3, flex: 1, color: semantic.textOnVelvet },
  way: { marginTop: 10, marginHorizontal: 14 },
  completeWay: { marginTop: 10, marginHorizontal: 14, opacity: 0.85 },
});
