import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import type { HeadsUpCardProps } from '@/features/games-list';
import { SoloChallengeFeatureTaxonomy } from '@/features/solo-challenge';
import { ribbonFold, useFoldedRibbon } from '@/ui/controls/Ribbon';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { HangingCard } from '@/ui/layout/HangingCard';
import { SeasonPassHudAlertState as Alert } from '../models/SeasonPassHudState';
import { SeasonPassLevelState } from '../models/SeasonPassLevelState';
import { SeasonPassLevelCell } from '../path/SeasonPassLevelCell';
import SeasonPassRewardThumbnail from '../path/SeasonPassRewardThumbnail';
import { useIsInFront } from '../path/useIsInFront';
import { LevelProgress } from '../screen/LevelProgress';
import { PointsBar } from '../screen/PointsBar';
import { SeasonHeading } from '../screen/SeasonHeading';
import { tellOfLastLevel } from '../screen/SeasonPassPlayerLevelProgressBar';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { CardMarks, ReplayButton } from './CardMarks';
import { SeasonPassHudCellAlerts } from './SeasonPassHudCellAlerts';
import { ShownAlert } from './ShownAlert';

const wholeRibbons: readonly Alert[] = [Alert.ClaimRewards, Alert.ClaimGoals, Alert.DailyGoalStreakExpiring];

/** The player's level and the way to the next one, and a ribbon while something waits. */
export const SeasonCard = observer(function SeasonCard({ cellRef, scrollPosition }: HeadsUpCardProps) {
  const [progress] = useState(() => new LevelProgress(async levelUp => tellOfLastLevel(levelUp)));
  const [shown] = useState(() => new ShownAlert());
  const isInFront = useIsInFront();
  useEffect(() => progress.setInFront(isInFront), [isInFront, progress]);
  useMountEffect(progress.follow);
  // On a tablet the goals that pay them lie beside it.
  useEventListener(AppEvents.PglStartClaimKeyEvent, progress.awaitKeys);
  useEventListener(AppEvents.PglDooberFinishedEvent, progress.welcomeKeys);
  useMountEffect(shown.follow);
  useEventListener(AppLifeCycleEvent.Background, shown.tryMarkNewGoalsSeen);
  useEventListener(AppLifeCycleEvent.WarmLaunch, shown.replay);
  const { hudAlertState } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  // What has gone behind another screen is not there any more when the player comes back.
  const alert = shown.alert === hudAlertState ? hudAlertState : Alert.Default;
  return (
    <>
      <HangingCard
        cellRef={cellRef}
        scrollPosition={scrollPosition}
        onPress={open}
        above={
          <>
            <SeasonPassHudCellAlerts key={shown.run} alert={alert} scrollPosition={scrollPosition} />
            <SeasonPassLevelCell
              level={progress.shown.level + 1}
              state={SeasonPassLevelState.Complete}
              container={styles.gem}
              textStyle={styles.level}
            />
            <CardMarks />
          </>
        }
        style={styles.card}
      >
        <Standing alert={alert} progress={progress} scrollPosition={scrollPosition} />
      </HangingCard>
      <ReplayButton replay={shown.replay} />
    </>
  );
});

function open(): Promise<void> {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const { currentHighlightedLevel, hudAlertState } = store;
  SeasonPassTaxonomy.trackGamesListHudClicked(hudAlertState);
  if (hudAlertState !== Alert.ClaimRewards) {
    return store.showScreenWithPersonalGoalsTab(undefined, SoloChallengeFeatureTaxonomy.seasonpassHUD);
  }
  // Rewards of bonus levels are claimed at the path's foot.
  const foot = DependencyContainer.get(DomainStoreTypes.SeasonPass).rewardsWithoutBonus.length;
  const scrollToLevel = currentHighlightedLevel < 0 ? foot : currentHighlightedLevel;
  return store.showScreenWithSeasonPassTab({ scrollToLevel }, SoloChallengeFeatureTaxonomy.gameListHUD);
}

interface StandingProps extends Pick<HeadsUpCardProps, 'scrollPosition'> {
  alert: Alert;
  progress: LevelProgress;
}

const Standing = observer(function Standing({ alert, progress, scrollPosition }: StandingProps) {
  const [uncovered] = useState(() => ribbonFold(scrollPosition));
  const besideRibbon = { marginRight: useFoldedRibbon() };
  const hasRibbon = alert !== Alert.Default;
  const { shown } = progress;
  return (
    // A whole ribbon lies over it until the list has scrolled.
    <Animated.View
      style={[styles.standing, hasRibbon && besideRibbon, wholeRibbons.includes(alert) && { opacity: uncovered }]}
    >
      <View style={styles.middle}>
        <SeasonHeading isShort={hasRibbon} />
        <PointsBar key={shown.level} {...shown} hideNumbers={hasRibbon} />
      </View>
      {!hasRibbon && <NextReward />}
    </Animated.View>
  );
});

/** What the player gets next. */
const NextReward = observer(function NextReward() {
  const { currentUnlockLevel, hasVIPForCurrentSeason, rewards } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const next = rewards
    .slice(currentUnlockLevel + 1)
    .map(({ rewardFree, rewardVip }) => (hasVIPForCurrentSeason && rewardVip) || rewardFree)
    .find(reward => reward !== undefined);
  return (
    next && (
      <View style={styles.reward}>
        <SeasonPassRewardThumbnail hideAdditionalRewards hideCount reward={next} rawImageScale={kRewardScale} />
      </View>
    )
  );
});

/** Pictures of rewards are up to 102 points wide. */
const kRewardScale = 54 / 102;

const styles = StyleSheet.create({
  card: { paddingRight: 8, paddingLeft: 70 },
  standing: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  middle: { flex: 1, gap: 6 },
  reward: { alignItems: 'center', justifyContent: 'center', width: 54, height: 54 },
  /** The ribbon begins behind it. */
  gem: { position: 'absolute', top: 3, left: 8, width: 54, height: 58 },
  level: { fontSize: 24, lineHeight: 28 },
});
