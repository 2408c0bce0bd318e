/*
 * Shows the VIP rewards of the levels in view as copies above a mask, with the upgrade banner if
 * there is one and a tooltip below the last reward. Two hooks ask by event for the views, and
 * useSpots gives the places they take up. From these the component picks the rewards that fit
 * between the banner and the room kept for the tooltip. A press area drawn last covers everything,
 * so a press anywhere ends the step.
 */
import { observer } from 'mobx-react-lite';
import { type RefObject, useRef, useState } from 'react';
import { type HostInstance, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { FadeInView } from '@/ui/animation/fadeViews';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { spacing } from '@/ui/theme/tokens';
import { WhiteTooltipWithShadow } from '@/ui/tooltip/bubbles/WhiteTooltipWithShadow';
import { MaskedScreenWithComponents } from '@/ui/tour/MaskedScreenWithComponents';
import { TourStep, TourText, useGoOn } from '@/ui/tour/TourStep';
import { type Spot, useSpots } from '@/ui/tour/useSpots';
import type { ViewableRows } from '../path/ViewableRows';
import { UpgradePlace } from '../sale/places/UpgradePlace';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { FeatureTaxonomy } from '../taxonomy/words';
import { SeasonPassHighlightedReward } from './SeasonPassHighlightedReward';
import { SweepingHand } from './SweepingHand';
import './texts/tourTexts';

/**
 * A given taxonomyClass wins; without one, isManualFlow decides between manual_click and
 * auto_popped.
 */
interface SeasonPassVipHighlightFTUEProps {
  /** Somebody has asked for it. */
  isManualFlow?: boolean;
  /** How it was opened. */
  taxonomyClass?: string;
}

/** Below the last reward, for a text of two lines, in points. */
const kTipRoom = 90;

/**
 * Each entry pairs a ref with its index among the season's rewards.
 */
type Refs = ViewableRows['currentVipRewardRefs'];

/** What the VIP side adds to the levels in view. Any press ends it. */
export const SeasonPassVipHighlightFTUE = observer(function SeasonPassVipHighlightFTUE({
  isManualFlow = false,
  taxonomyClass = isManualFlow ? FeatureTaxonomy.manual_click : FeatureTaxonomy.autoPopped,
}: SeasonPassVipHighlightFTUEProps) {
  const { currentUnlockLevel } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const step = useRef<HostInstance>(null);
  const end = useGoOn();
  const all = useVipRewards(step, end);
  const banner = useUpgradeBanner(step);
  // The inner function runs on unmount, so the end is tracked whether the player pressed or the
  // tour went on by itself. The level is sent one higher than the store has it: 0 goes out as 1.
  useMountEffect(() => () => {
    SeasonPassTaxonomy.trackNuxPremiumRewardPassFTUEFinished(taxonomyClass, currentUnlockLevel + 1);
  });
  const { height } = useWindowDimensions();
  // Without a banner the top of the screen is the limit.
  const highest = banner ? banner.y + banner.height : 0;
  // For a height of 800 and an inset of 34, this is 800 - 34 - 90 = 676.
  const lowest = height - DeviceInfoService.safeArea().bottom - kTipRoom;
  // Both edges have to fit: with a limit of 676, a reward at 600 that is 80 high ends at 680 and
  // is left out.
  const whole = all?.filter(({ spot }) => spot.y >= highest && spot.y + spot.height <= lowest);
  // If none fits wholly, the first one is shown all the same, so that the step has something to
  // point at.
  const shown = whole?.length ? whole : all?.slice(0, 1);
  // Undefined while the places are unknown or the list is empty, and nothing is drawn then. The
  // tooltip points at its middle: x 100 and width 60 give 130.
  const last = shown?.at(-1)?.spot;
  return (
    <TourStep ref={step}>
      {shown && last && (
        <FadeInView style={StyleSheet.absoluteFill}>
          <MaskedScreenWithComponents />
          {shown.map(
            ({ reward, spot }) =>
              reward && (
                <SeasonPassHighlightedReward
                  key={reward.level}
                  reward={reward}
                  isReached={reward.level <= currentUnlockLevel}
                  spot={spot}
                />
              ),
          )}
          {banner && <UpgradeBanner spot={banner} />}
          <WhiteTooltipWithShadow
            touchableComponentPosition={{ pageX: last.x + last.width / 2, pageY: last.y, width: 0, height: 0 }}
            tooltipPosition="below"
            belowStyle={{ top: last.y + last.height }}
            tooltipContent={<TourText text={loc('season_pass_nux_vip_rewards')} />}
          />
          <Pressable role="button" aria-label={loc('dialog_ok')} onPress={end} style={StyleSheet.absoluteFill} />
        </FadeInView>
      )}
    </TourStep>
  );
});

/** Those in view, and where they are. Without any the tour goes on. */
function useVipRewards(step: RefObject<HostInstance | null>, goOn: () => void) {
  const { rewards } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  // In the order of the refs, so that the spot at a place belongs to the level at the same place.
  const [levels, setLevels] = useState<readonly number[]>([]);
  const spots = useSpots(
    step,
    take =>
      events.emitWithType(AppEvents.CurrentDisplayedVipRewardRefsRequest, {
        refCallback: (refs: Refs) => {
          const indices = refs.map(({ index }) => index);
          // Keeps the old array if the indices are the same, so that a repeated request causes no
          // needless render: a new [3, 4] joins to '3,4' like the one before.
          setLevels(shown => (shown.join() === indices.join() ? shown : indices));
          take(refs.map(({ ref }) => ref));
        },
      }),
    goOn,
  );
  // A place without a level reads index -1, which gives undefined. The component then draws no
  // copy there, though the spot still counts for the tooltip.
  return spots?.map((spot, place) => ({ spot, reward: rewards[levels[place] ?? -1]?.rewardVip }));
}

/** Where it is, for players to whom it is shown. */
function useUpgradeBanner(step: RefObject<HostInstance | null>): Spot | undefined {
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  // Asked for apart from the rewards, with an empty function for going on: a missing banner must
  // not end the step.
  const spots = useSpots(
    step,
    take =>
      events.emitWithType(AppEvents.SeasonPassUpgradeBannerRefRequest, {
        refCallback: (view: HostInstance | null) => take([view]),
      }),
    () => {},
  );
  // One view was handed over, so the first spot is the banner's.
  return spots?.[0];
}

/**
 * Draws a second UpgradePlace exactly over the real one. It takes no presses itself.
 */
const UpgradeBanner = ({ spot: { y, x, width, height } }: { spot: Spot }) => (
  <View style={[styles.place, { top: y, left: x, width, height }]}>
    <UpgradePlace style={styles.banner} />
    <View style={styles.hand}>
      <SweepingHand />
    </View>
  </View>
);

/**
 * The hand's top is at 60% of the banner's height, at 60 for one 100 high, and zIndex keeps it in
 * front.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', pointerEvents: 'none' },
  banner: { paddingHorizontal: spacing.listSide },
  hand: { position: 'absolute', top: '60%', right: 20, zIndex: 1 },
});
