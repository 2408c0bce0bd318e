import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { CardRow, CellStripe, GameListConstants, GameListTaxonomy, GameSectionHeader } from '@/features/games-list';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, GameTypeColors, NeutralColors } from '@/ui/theme/tokens';
import { ChallengeCountdown } from '../controls/ChallengeCountdown';
import { WeeklyChallengeCellFooter } from './WeeklyChallengeCellFooter';
import { WeeklyChallengeProgressBar } from './WeeklyChallengeProgressBar';

async function showDetails(): Promise<void> {
  GameListTaxonomy.trackWeeklyChallengeCellPress();
  const { showWeeklyChallenge } = await loadedWithTexts(import('./showWeeklyChallenge'));
  showWeeklyChallenge();
}

/** The week's challenge on home. */
export const WeeklyChallengeCell = observer(function WeeklyChallengeCell() {
  const challenge = useDependency(DomainStoreTypes.Challenges).currentWeeklyChallenge;
  const { badgeImageSource, countdownFormat, goalText, title } = useDependency(ScreenStoreTypes.WeeklyChallenge);
  return (
    <View>
      <BetterTouchableOpacity onPress={showDetails}>
        <GameSectionHeader
          showStripe
          stripeColor={GameTypeColors.weeklyChallenge}
          title={title}
          textStyle={styles.title}
          rightSection={
            <ChallengeCountdown
              challengeModel={challenge}
              stringFormat={countdownFormat}
              textStyle={styles.time}
              adjustsFontSizeToFit
              style={styles.clock}
            />
          }
        />
        {challenge && (
          <CardRow height={kBody} isLast={false}>
            <CellStripe color={GameTypeColors.weeklyChallenge} />
            <Image source={badgeImageSource} resizeMode="contain" style={styles.badge} />
            <View style={styles.goal}>
              <FittingText numberOfLines={1} minimumFontScale={0.5} style={styles.text}>
                {goalText}
              </FittingText>
              <WeeklyChallengeProgressBar />
            </View>
          </CardRow>
        )}
      </BetterTouchableOpacity>
      {challenge && (
        <CardRow isLast height={kFooter}>
          <WeeklyChallengeCellFooter />
          <CellStripe color={GameTypeColors.weeklyChallenge} />
        </CardRow>
      )}
    </View>
  );
});
export default WeeklyChallengeCell;

const kFooter = 38;
const kBody = GameListConstants.WeeklyChallengeHeight - GameListConstants.GameSectionHeaderHeight - kFooter;

const styles = StyleSheet.create({
  /** The time stands at the card's edge. */
  title: { flexGrow: 1 },
  clock: { maxWidth: 120 },
  time: { fontSize: 14 },
  badge: { width: 66, height: 60, marginLeft: 19 },
  goal: { flex: 1, gap: 8, marginLeft: 14, marginRight: 14 },
  text: { fontFamily: FontNames.museo300, fontSize: 17, lineHeight: 21, color: NeutralColors.quillInk },
});
