/*
 * Draws the goals' card on home and opens the goals when it is pressed. The outer component works
 * out one alert and hands it to both the ribbon and the progress part, so the two agree on whether
 * a ribbon is there. Both components observe the same screen store and redraw by themselves as it
 * changes, while the scroll position drives the ribbon's fold and, with it, the room and opacity
 * of what lies beside it.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Animated, Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { SkuDifferentiationTaxonomy, type HeadsUpCardProps } from '@/features/games-list';
import { SoloChallengeFeatureTaxonomy } from '@/features/solo-challenge';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { NewsBubble } from '@/ui/controls/BadgeBubble';
import { ribbonFold, useFoldedRibbon } from '@/ui/controls/Ribbon';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { HangingCard } from '@/ui/layout/HangingCard';
import { FittingText } from '@/ui/platform/FittingText';
import { GoalFill } from '@/ui/progress/GoalFill';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressBarWithReward } from '@/ui/progress/ProgressBarWithReward';
import { FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import { PglColors } from '../featureColours';
import { PersonalGoalsTaxonomy } from '../PersonalGoalsTaxonomy';
import '../screen/texts/goalScreenTexts';
import { currentHudAlert, HudAlert } from './HudAlert';
import { PersonalGoalsHudCellAlerts } from './PersonalGoalsHudCellAlerts';

interface PersonalGoalsHudCellProps extends HeadsUpCardProps {
  /** A tour shows a copy of the card. */
  fromFTUE?: boolean;
}

/** Home's way to the goals: the bar to the next box, and a ribbon while something waits there. */
export default observer(function PersonalGoalsHudCell({
  scrollPosition,
  cellRef,
  fromFTUE = false,
}: PersonalGoalsHudCellProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  // In a tour this is NoAlert whatever the store says, so the copy shows the bar with its box and
  // no ribbon.
  const alert = currentHudAlert(fromFTUE);
  const isSecondEdition = SkuUtils.isLrm2SeasonPassDisabled;
  useMountEffect(() => {
    if (isSecondEdition) SkuDifferentiationTaxonomy.trackPglButtonView();
  });
  const open = () => {
    const { achievementsPGLHUDCellAlerts, pglHUDCellAlerts } = SoloChallengeFeatureTaxonomy;
    // Tracking comes before opening, so it reports whether the badge had a count at the moment of
    // the press.
    PersonalGoalsTaxonomy.trackPglButtonClicked(store.pglButtonBadgeCount.value > 0, fromFTUE);
    return store.showPersonalGoals(isSecondEdition ? achievementsPGLHUDCellAlerts : pglHUDCellAlerts);
  };
  // The alert doubles as the ribbon's key: when it changes, React mounts a new ribbon instead of
  // carrying the old one's state over. Order matters among the siblings too, as later ones are
  // drawn on top: the gem covers the ribbon's start, the key lies on the gem and the badge on
  // both.
  return (
    <HangingCard
      cellRef={cellRef}
      scrollPosition={scrollPosition}
      onPress={open}
      above={
        <>
          <PersonalGoalsHudCellAlerts key={alert} alert={alert} scrollPosition={scrollPosition} />
          <Image source={Images.icon_level_gem_ahead} style={styles.gem} />
          <Image source={Images.icon_pgl_doober} style={styles.key} />
          {isSecondEdition && (
            <NewsBubble
              value={store.pglButtonBadgeCount.value}
              fontSize={12}
              badgeKey={NotificationBadgeKey.GamesListPersonalGoals}
              style={styles.badge}
            />
          )}
        </>
      }
      style={styles.card}
    >
      <Progress alert={alert} scrollPosition={scrollPosition} />
    </HangingCard>
  );
});

interface ProgressProps extends Pick<PersonalGoalsHudCellProps, 'scrollPosition'> {
  /**
   * Handed down and not worked out again, because this part does not know whether it is in a tour.
   */
  alert: HudAlert;
}

/**
 * Defined below the component that uses it, which works because rendering starts only after the
 * module has run. The same goes for the fill and the styles.
 */
const Progress = observer(function Progress({ alert, scrollPosition }: ProgressProps) {
  const { displayGoal, displayProgress, rewardTrack, showClaimableRewards } = DependencyContainer.get(
    ScreenStoreTypes.PersonalGoals,
  );
  // The initialiser runs on the first render only, so one animated value serves for the
  // component's life; a different scrollPosition passed later would not be taken up.
  const [uncovered] = useState(() => ribbonFold(scrollPosition));
  // Called on every render, ribbon or not, since hooks must not be conditional; only the use of
  // the margin depends on the ribbon.
  const besideRibbon = { marginRight: useFoldedRibbon() };
  const hasRibbon = alert !== HudAlert.NoAlert;
  // Beside a ribbon there is no room for them on the bar.
  const numbers = sprintf(loc('progress_of_goal'), displayProgress, displayGoal);
  // A claimable reward decides the title first. Otherwise, at 40 of 100 with a ribbon, the title
  // carries the numbers and the bar is plain; without one, the title speaks of unlocking and the
  // bar has both numbers and box. Until the reward track is known, neither shows them. Only the
  // alert for claimable goals fades this part; the one for new goals just narrows it.
  return (
    // A whole ribbon lies over it until the list has scrolled.
    <Animated.View
      style={[hasRibbon && besideRibbon, alert === HudAlert.CombinedGraphicsTextAlert && { opacity: uncovered }]}
    >
      <FittingText numberOfLines={1} style={[styles.title, !hasRibbon && styles.besideBox]}>
        {showClaimableRewards
          ? loc('pgl_gl_hud_reward_unlocked')
          : hasRibbon && rewardTrack.isKnown
            ? numbers
            : loc('pgl_gl_hud_reward_unlocking')}
      </FittingText>
      {hasRibbon ? (
        <ProgressBar progress={displayProgress} goal={displayGoal} renderBar={drawFill} style={styles.track} />
      ) : (
        <ProgressBarWithReward
          goal={displayGoal}
          progress={displayProgress}
          hasNumbers={rewardTrack.isKnown}
          progressBarFillColor={fill[0]}
          progressBarFillRightColor={fill[1]}
          rewardImageSource={Images.mystery_box_bronze_01}
          style={styles.track}
        />
      )}
    </Animated.View>
  );
});

const fill = [PglColors.progressBarFillStart, PglColors.progressBarFillEnd] as const;
/**
 * Kept outside the component so that the bar gets the same function on each render.
 */
const drawFill = () => <GoalFill colors={fill} />;

/**
 * The gem spans 8 to 62 across and the key 16 to 54, so both centre on 35; moving or resizing one
 * means adjusting the other. The card's left padding of 70 starts the text past the gem.
 */
const styles = StyleSheet.create({
  card: { paddingTop: 9, paddingRight: 10, paddingLeft: 70 },
  title: {
    marginBottom: 6,
    fontFamily: FontNames.museo700,
    fontSize: 15,
    lineHeight: 18,
    color: NeutralColors.white,
  },
  besideBox: { marginRight: 56 },
  track: { height: 18, backgroundColor: semantic.trayOnVelvet },
  /** The ribbon begins behind it. */
  gem: { position: 'absolute', top: 3, left: 8, width: 54, height: 58, resizeMode: 'contain' },
  badge: { position: 'absolute', top: -4, left: 48 },
  key: { position: 'absolute', top: 14, left: 16, width: 38, height: 32, resizeMode: 'contain' },
});
