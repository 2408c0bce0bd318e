import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { GameListConstants, HomeCard } from '@/features/games-list';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, GameTypeColors, NeutralColors } from '@/ui/theme/tokens';
import { ChallengeCountdown } from '../controls/ChallengeCountdown';
import { showWeeklyChallenge } from './showWeeklyChallenge';
import { WeeklyChallengeCellFooter } from './WeeklyChallengeCellFooter';
import { WeeklyChallengeProgressBar } from './WeeklyChallengeProgressBar';
import { WeeklyChallengeTaxonomy } from './WeeklyChallengeTaxonomy';

const showDetails = () => {
  WeeklyChallengeTaxonomy.trackWeeklyChallengeCellPress();
  return showWeeklyChallenge();
};

/** The week's challenge on home. */
export const WeeklyChallengeCell = observer(function WeeklyChallengeCell() {
  const challenge = DependencyContainer.get(DomainStoreTypes.Challenges).currentWeeklyChallenge;
  const { badgeImageSource, countdownFormat, goalText, title } = DependencyContainer.get(
    ScreenStoreTypes.WeeklyChallenge,
  );
  return (
    <HomeCard
      title={title}
      color={GameTypeColors.weeklyChallenge}
      height={GameListConstants.WeeklyChallengeHeight}
      rightSection={
        <ChallengeCountdown
          challengeModel={challenge}
          stringFormat={countdownFormat}
          adjustsFontSizeToFit
          style={styles.clock}
          textStyle={styles.time}
        />
      }
      footer={challenge && <WeeklyChallengeCellFooter />}
      onPress={showDetails}
    >
      {challenge && (
        <>
          <Image source={badgeImageSource} resizeMode="contain" style={styles.badge} />
          <View style={styles.goal}>
            <FittingText numberOfLines={1} minimumFontScale={0.5} style={styles.text}>
              {goalText}
            </FittingText>
            <WeeklyChallengeProgressBar />
          </View>
        </>
      )}
    </HomeCard>
  );
});
export default WeeklyChallengeCell;

const styles = StyleSheet.create({
  clock: { maxWidth: 120 },
  time: { fontSize: 14 },
  badge: { width: 66, height: 60, marginLeft: 19 },
  goal: { flex: 1, gap: 8, marginLeft: 14, marginRight: 14 },
  text: { fontFamily: FontNames.museo300, fontSize: 17, lineHeight: 21, color: NeutralColors.quillInk },
});
