import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ChallengeCountdown } from '@/features/challenges';
import { GameListConstants, HomeCard } from '@/features/games-list';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, GameTypeColors, NeutralColors } from '@/ui/theme/tokens';
import { DailyChallengeSurfacingContext } from '../dailyWords';
import { DailyChallengeProgressbar } from './DailyChallengeProgressbar';

/** The day's boards on home. */
const DailyChallengeCell = observer(function DailyChallengeCell() {
  const { currentChallenge } = DependencyContainer.get(DomainStoreTypes.DailyChallenge);
  const store = DependencyContainer.get(ScreenStoreTypes.DailyChallenge);
  const { challengeModel, goalDescription, isChallengeComplete, isValid, limitReached } = currentChallenge;
  if (!isValid) return null;
  const play = () => store.requestStartDailyChallenge(DailyChallengeSurfacingContext.Gameslist);
  return (
    <HomeCard
      color={GameTypeColors.dailyChallenge}
      height={GameListConstants.DailyChallengeCellHeight}
      onPress={limitReached ? undefined : play}
    >
      <Image source={store.dailyChallengeIconImageSource} resizeMode="contain" style={styles.boards} />
      <View style={styles.content}>
        <View style={styles.header}>
          <FittingText numberOfLines={1} style={styles.title}>
            {store.featureName}
          </FittingText>
          <ChallengeCountdown
            challengeModel={challengeModel}
            stringFormat={store.countdownFormat(isChallengeComplete || limitReached)}
            numComponents={1}
            textStyle={styles.time}
          />
        </View>
        <View style={styles.header}>
          <FittingText numberOfLines={1} style={styles.goal}>
            {goalDescription}
          </FittingText>
          {!limitReached && <BoardsLeft />}
        </View>
        <DailyChallengeProgressbar />
      </View>
    </HomeCard>
  );
});
export default DailyChallengeCell;

/** Players without ads see whether the next board costs a film. */
const BoardsLeft = observer(function BoardsLeft() {
  const { freeBoardsRemaining, shouldShowNumMovesUI } = DependencyContainer.get(DomainStoreTypes.DailyChallenge);
  if (!shouldShowNumMovesUI) return null;
  const isFree = freeBoardsRemaining !== 0;
  return (
    <View style={styles.status}>
      {!isFree && (
        <Image source={Images.icon_watch_to_earn} tintColor={GameTypeColors.dailyChallenge} style={styles.film} />
      )}
      <FittingText numberOfLines={1} style={styles.statusText}>
        {loc(isFree ? 'nadwp_w2e_status_play_free' : 'nadwp_w2e_status_play')}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  boards: { width: 70, height: 64, marginLeft: 17 },
  content: { flex: 1, marginLeft: 14, marginRight: 14 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 21, color: NeutralColors.quillInk },
  time: { fontSize: 14 },
  goal: {
    flex: 1,
    marginTop: 2,
    marginBottom: 6,
    fontFamily: FontNames.museo300,
    fontSize: 15,
    lineHeight: 18,
    color: NeutralColors.slate,
  },
  status: { flexDirection: 'row', alignItems: 'center', gap: 4, marginBottom: 4 },
  film: { width: 18, height: 14 },
  statusText: { fontFamily: FontNames.museo700, fontSize: 13, color: GameTypeColors.dailyChallenge },
});
