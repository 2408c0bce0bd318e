/*
 * Draws the reward on one side of a level and lets the player claim it or learn about it. The
 * store's status, the state of its animations and the climb's arrival together decide whether a
 * press claims or explains, and which of button, padlock or check mark is shown. A claim runs
 * through useClaim, which lets one run at a time, tells the parent when it starts and ends, and
 * reads the status afresh afterwards. The same status feeds the spoken label, so what is heard
 * follows what the store says.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useRef } from 'react';
import { type HostInstance, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { sprintf } from '@/core/text/sprintf';
import type { SeasonReward } from '@/features/challenges';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { solidButton } from '@/ui/buttons/solidButton';
import { StandardButtonText } from '@/ui/buttons/StandardButtonText';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { useComputed } from '@/ui/hooks/useComputed';
import { FontNames, NeutralColors, radii } from '@/ui/theme/tokens';
import { WrappedSeasonPassRewardThumbnailWithTooltip } from '@/ui/tooltip/controlsWithTooltip';
import '../claims/texts/claimTexts';
import { SeasonPassColor, SeasonPathColors } from '../featureColours';
import { SeasonPassRewardStatus as Status } from '../models/SeasonPassRewardStatus';
import type { RewardTooltipData } from '../stores/RewardTooltips';
import { isSmallScreen } from './pathLayout';
import '../texts/seasonTexts';
import { RewardCard } from './rewards/RewardCard';
import { SeasonPassRewardLockCell } from './rewards/SeasonPassRewardLockCell';
import { SeasonPassRewardTooltip } from './rewards/SeasonPassRewardTooltip';

interface SeasonPassRewardCellProps {
  reward: SeasonReward;
  /** The climb has come to its level. */
  isReached: boolean;
  /**
   * Receives the outer view of the cell, which is kept from being collapsed so that there is a
   * native view to point at.
   */
  innerRef?: Ref<HostInstance> | undefined;
  /** When a claim starts, and when the player has seen what it brought. */
  onClaimCallback?: (() => unknown) | undefined;
  /**
   * Also called when the claim fails, so it is no proof that the reward was received.
   */
  onClaimDoneCallback?: (() => unknown) | undefined;
}

/** What a level gives on one side of the path. A press claims it, or tells about it. */
export const SeasonPassRewardCell = observer(function SeasonPassRewardCell(props: SeasonPassRewardCellProps) {
  const { innerRef, isReached, reward } = props;
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const { isWaiting, status } = useStatus(reward);
  // Both are needed: a reward may be claimable in the store while the climb has not yet come to
  // its level. Until then a press explains, and no button is shown.
  const canClaim = isWaiting && isReached;
  const claim = useClaim(props, status);
  const isSmall = isSmallScreen(useWindowDimensions().height);
  // Stands after all the hooks, since React needs the same hooks in each render, even if a reward
  // gains or loses its package.
  if (!reward.packageModel?.package_identifier) return null;
  const isClaimed = status === Status.Claimed;
  const name = spokenReward(reward, status, store.getRewardName(reward));
  // During the season's intro the reward can still be claimed, but neither card nor button is
  // animated for it.
  const shouldShowClaimAnimation = canClaim && !store.isSeasonPassIntroInProgress;
  const showCollectEarlier = store.isBehindOthers(reward, status);
  // When an earlier reward should be collected first, the dialog is not even tried and the press
  // goes straight to the store's handler. Otherwise the handler is called only if the dialog was
  // not shown.
  const explain = () => {
    if (showCollectEarlier || !store.tryShowSeasonPassItemDialog(reward, status, true)) {
      store.handleRewardCellPressed(reward);
    }
  };
  // Later children lie over earlier ones: card, picture, then mark or padlock, and the button on
  // top. A reward that is claimed but not yet reached gets neither mark nor padlock and is not
  // dimmed. The picture's scales multiply: a track scale of 1.5 becomes 1.26 on a small screen.
  return (
    <View ref={innerRef} collapsable={false} style={styles.cell}>
      <RewardCard
        isVip={reward.isVip}
        isReached={isReached}
        isClaimed={isClaimed}
        canClaim={shouldShowClaimAnimation}
      />
      <WrappedSeasonPassRewardThumbnailWithTooltip
        reward={reward}
        rawImageScale={(reward.packageModel.client_configs?.rewards_track_scale ?? 1) * (isSmall ? kSmallPicture : 1)}
        additionalRewardResize={76}
        event={store.getTooltipEventForRewardCell(reward)}
        onPressed={canClaim ? claim : explain}
        accessibilityLabel={name}
        tooltipPosition={() => (store.currentTopVisibleLevel < reward.level ? 'above' : 'below')}
        tooltipContent={(data: RewardTooltipData | undefined) => (
          <SeasonPassRewardTooltip
            reward={reward}
            showCollectEarlier={showCollectEarlier}
            showClaimFtue={data?.showFtue ?? false}
          />
        )}
        arrowAlignment="center"
        backgroundColor={store.currentSeasonThemeConfig?.rewardTooltipBackground ?? NeutralColors.white}
        tooltipMinScreenMargin={8}
        style={[
          styles.reward,
          canClaim && (isSmall ? styles.aboveButtonOnSmall : styles.aboveButton),
          isClaimed && isReached && styles.claimed,
        ]}
      />
      {isClaimed ? (
        isReached && <ClaimedMark />
      ) : (
        <SeasonPassRewardLockCell rewardType={reward.type} level={reward.level} status={status} isSmall={isSmall} />
      )}
      {canClaim && <ClaimButton name={name} isAnimated={shouldShowClaimAnimation} onPress={claim} />}
    </View>
  );
});

/**
 * A plain function and not a hook, so that useClaim can call it after waiting, when the status of
 * its own render may be out of date.
 */
function statusOf(reward: SeasonReward): Status {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  return store.rewardStatus({
    reward,
    earliestLevelFree: store.earliestClaimableLevelFree,
    earliestLevelVip: store.earliestClaimableLevelVip,
  });
}

/**
 * The Record type asks for a text for each status, so a new status without one does not compile.
 */
const states: Readonly<Record<Status, string>> = {
  [Status.Claimed]: 'season_pass_spoken_claimed',
  [Status.Claimable]: 'season_pass_spoken_claimable',
  [Status.Locked]: 'season_pass_spoken_locked',
  [Status.Unlocked]: 'season_pass_spoken_unlocked',
};

/** "Level 11, VIP, 3 hindsights, claimed". Levels count from 0, and the path shows them from 1. */
const spokenReward = ({ isVip, level }: SeasonReward, status: Status, name: string | null) =>
  spokenLabel(
    sprintf(loc('season_pass_spoken_level'), level + 1),
    loc(isVip ? 'season_pass_side_vip' : 'season_pass_side_free'),
    name,
    loc(states[status]),
  );

/** A reward waits for the player's press once nothing moves any more. */
function useStatus(reward: SeasonReward) {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const status = useComputed(reward, statusOf);
  // Kept apart from the status, because a running animation holds back the claim but must not
  // change what the cell shows or says about the reward.
  const isWaiting = useComputed(
    status,
    each => each === Status.Claimable && !store.seasonPassAnimationHelper.isAnimationInProgress,
  );
  return { isWaiting, status };
}

/** Presses during a claim do nothing. */
function useClaim({ onClaimCallback, onClaimDoneCallback, reward }: SeasonPassRewardCellProps, status: Status) {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  // A ref and not state: it changes at once, so a second press that comes before the next render
  // already finds it set.
  const claimInProgress = useRef(false);
  return async () => {
    // Only claimed rewards are turned away here, not locked ones. Callers must offer this function
    // only while canClaim holds, as the cell does for picture and button.
    if (claimInProgress.current || status === Status.Claimed) return;
    claimInProgress.current = true;
    // Taken before the wait, to be compared with the route afterwards.
    const { currentRoute } = navigationService;
    // The parent's start callback is inside the try as well, so if it throws, the cell is still
    // released. Errors are not caught here and reach whoever called the claim.
    try {
      onClaimCallback?.();
      await store.claimUnlockedReward(reward);
      // What the claim has brought may have led the player elsewhere.
      const isHere = navigationService.currentRoute === currentRoute;
      // The status in this closure dates from before the claim, so it is asked for again. The
      // tooltip is tried only if the reward now counts as claimed and the player is still on the
      // same route.
      if (isHere && statusOf(reward) === Status.Claimed) store.attemptShowRewardClaimFtueTooltip(reward);
    } finally {
      // Released before the parent is told, so an error in its callback cannot leave the cell deaf
      // to further presses.
      claimInProgress.current = false;
      onClaimDoneCallback?.();
    }
  };
}

interface ClaimButtonProps {
  /** What it claims. */
  name: string;
  isAnimated: boolean;
  onPress: () => unknown;
}

const ClaimButton = observer(({ isAnimated, name, onPress }: ClaimButtonProps) => {
  const theme = DependencyContainer.get(ScreenStoreTypes.SeasonPass).currentSeasonThemeConfig;
  // The season's own colour comes first, with the fixed claim colour when there is no theme or it
  // names none.
  const look = solidButton(theme?.pglSolidColor ?? SeasonPassColor.rewardClaimButton, NeutralColors.white);
  const button = (
    <StandardGradientButton
      aria-label={spokenLabel(loc('season_pass_claim'), name)}
      height={32}
      fixedWidth={96}
      shadowHeight={4}
      paddingHorizontal={8}
      buttonStyle={look}
      hitSlop={10}
      debounceDuration={3000}
      onPress={onPress}
    >
      <StandardButtonText style={styles.label}>{loc('season_pass_claim')}</StandardButtonText>
    </StandardGradientButton>
  );
  // Both ways share one button and one place. As the wrappers differ in type, a change of
  // isAnimated mounts the button anew. The animated one waits a second and then takes another to
  // grow.
  if (!isAnimated) return <View style={styles.button}>{button}</View>;
  return (
    <ZoomInView animationConfig={{ delay: 1000, duration: 1000 }} style={styles.button}>
      {button}
    </ZoomInView>
  );
});

/**
 * Takes no touches, so a press on the mark still reaches the picture beneath and explains the
 * reward.
 */
const ClaimedMark = () => (
  <View style={styles.mark}>
    <Image source={Images.icon_checkmark_without_container} style={styles.check} />
  </View>
);

/** A level without a reward on this side. */
export const NoReward = ({ isReached }: { isReached: boolean }) => (
  <View style={[styles.cell, isReached ? styles.noneOnSand : styles.noneInSea]} />
);

/** As a share of the size on other phones: padlock and button need their room. */
const kSmallPicture = 0.84;

/**
 * The button hangs 18 points below the card, and its wrapper spans the full width but leaves
 * touches beside the button to the picture. The bottom paddings lift the picture clear of it, by
 * 12 points or, on small screens, 26. The mark's radius is half its size of 24, which makes it
 * round.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: radii.card },
  reward: { flex: 1, alignItems: 'center', justifyContent: 'center', width: '100%' },
  aboveButton: { paddingBottom: 12 },
  aboveButtonOnSmall: { paddingBottom: 26 },
  claimed: { opacity: 0.45 },
  button: { position: 'absolute', right: 0, bottom: -18, left: 0, alignItems: 'center', pointerEvents: 'box-none' },
  label: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 20, color: NeutralColors.white },
  mark: {
    position: 'absolute',
    top: 8,
    right: 8,
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderWidth: 2,
    borderColor: NeutralColors.white,
    borderRadius: 12,
    backgroundColor: SeasonPathColors.claimedMark,
    pointerEvents: 'none',
  },
  check: { width: 12, height: 12, resizeMode: 'contain' },
  noneOnSand: { backgroundColor: SeasonPathColors.noReward },
  noneInSea: { borderWidth: 1.5, borderColor: SeasonPathColors.inSeaRing },
});
