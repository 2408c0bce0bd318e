/*
 * Leads the player from an introduction, or a box, through a spinner to the rewards. The claim
 * starts on mounting, behind the first page, and its promise waits in a ref until that page is
 * dismissed. A failed claim arrives as undefined, which closes this dialog and brings up the
 * failure notice. Where there is nothing to claim, dismissing the first page ends it all. The
 * pages know nothing of the order: each of them just calls the same step function.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { ClaimableItemModel } from '@/features/economy';
import { FadeInView } from '@/ui/animation/fadeViews';
import { kRewardsFlowFadeAnimationDuration } from '@/ui/animation/rewardTimings';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import type { MysteryBoxContextualData } from '../models/MysteryBoxModel';
import type { MysteryBoxRewardsData } from '../models/MysteryBoxRewardsData';
import { showClaimFailure } from './ClaimFailedDialog';
import { GrantingIntroDialog } from './GrantingIntroDialog';
import { MysteryBoxGrantingDialog } from './MysteryBoxGrantingDialog';
import { MysteryBoxRewardsDialog } from './MysteryBoxRewardsDialog';
import { RewardsOverlay } from './RewardsOverlay';
import { sampleRewards } from './sampleRewards';

export interface RewardsGrantingDialogProps {
  /**
   * May be empty: then no claim is made and the first page is also the last, unless debug is set.
   */
  rewardsClaimables: readonly ClaimableItemModel[];
  /** A box that is shown coming first. */
  mysteryBoxPackageId?: string | undefined;
  /**
   * Spread into the introduction as its props, but handed whole to the box dialog.
   */
  contextualData: MysteryBoxContextualData;
  renderBrand?: (() => ReactNode) | undefined;
  /** Nothing is claimed: a sample of rewards shows. */
  debug?: boolean | undefined;
}

/**
 * The first member is 0 and so falsy: compare pages with ===, not by truthiness.
 */
enum GrantPage {
  GrantIntroDialog,
  MysteryBoxGrant,
  LoadingState,
  RewardsGrant,
  Complete,
}

const kTag = 'RewardsGrantingDialog:claimAdditionalRewards';

/** For reports of failed claims. */
const listed = (items: Iterable<ClaimableItemModel>) =>
  JSON.stringify(Array.from(items, ({ id, data }) => ({ id, data })));

/**
 * A claim that fails is logged and becomes undefined, so whoever awaits the promise, perhaps much
 * later, needs no catch.
 */
async function claim(claimables: readonly ClaimableItemModel[]): Promise<MysteryBoxRewardsData | undefined> {
  const claimableIds = claimables.map(({ id }) => String(id));
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  loggingService.leaveBreadcrumb('RewardsGrantingDialog Rewards Grant Claimable', {
    claimableIds: claimableIds.join(','),
  });
  try {
    // The await matters: a bare returned promise would reject outside this try, and the report
    // below would be skipped.
    return await DependencyContainer.get(DomainStoreTypes.MysteryBox).claim(claimableIds);
  } catch (error) {
    // Read after the failure, so the report sets what was asked for beside what the store holds at
    // that moment.
    const { claimableItemMap } = DependencyContainer.get(DomainStoreTypes.Economy);
    loggingService.leaveBreadcrumb(
      `Attempted claim: ${listed(claimables)}\nInventory: ${listed(claimableItemMap.values())}`,
    );
    loggingService.error(kTag, error);
    return undefined;
  }
}

/** Which page shows, and the way to the next. The claim begins with the first. */
function useGrantPages({ debug = false, mysteryBoxPackageId, rewardsClaimables }: RewardsGrantingDialogProps) {
  const controller = useDialogController();
  // Decided at the first render only; a package id that changes later does not move the page.
  const [page, setPage] = useState(mysteryBoxPackageId ? GrantPage.MysteryBoxGrant : GrantPage.GrantIntroDialog);
  const [rewards, setRewards] = useState<MysteryBoxRewardsData>();
  // A ref, not state: nothing needs to render when the claim begins, and the promise must outlast
  // renders.
  const claiming = useRef<Promise<MysteryBoxRewardsData | undefined>>(undefined);
  const isGone = useRef(false);
  const hasRewards = debug || rewardsClaimables.length > 0;

  useMountEffect(() => {
    isGone.current = false;
    // The ??= keeps the first promise if the effect runs again on the same instance, so the same
    // items are not claimed twice.
    if (hasRewards) claiming.current ??= debug ? Promise.resolve(sampleRewards()) : claim(rewardsClaimables);
    return () => {
      isGone.current = true;
    };
  });

  const goToNextPage = async () => {
    const isIntro = page === GrantPage.GrantIntroDialog || page === GrantPage.MysteryBoxGrant;
    // Past the introduction, or with nothing to claim, the next step is to close.
    if (!isIntro || !hasRewards) return void controller?.dismiss();
    setPage(GrantPage.LoadingState);
    // If the claim has settled by now, the spinner is passed almost at once.
    const claimed = await claiming.current;
    // The dialog may have been unmounted during the wait; then neither a page nor a failure notice
    // may follow.
    if (isGone.current) return undefined;
    if (!claimed) {
      void controller?.dismiss();
      return void showClaimFailure();
    }
    // Set before the page, so that the rewards page does not render without its data.
    setRewards(claimed);
    return setPage(GrantPage.RewardsGrant);
  };
  return { next: () => void goToNextPage(), page, rewards };
}

/** Tells why rewards come, claims them meanwhile, and shows them. */
export const RewardsGrantingDialog = (props: RewardsGrantingDialogProps) => {
  const { mysteryBoxPackageId, contextualData, renderBrand } = props;
  const { next, page, rewards } = useGrantPages(props);
  if (page === GrantPage.GrantIntroDialog) {
    return <GrantingIntroDialog {...contextualData} renderBrand={renderBrand} onDismiss={next} />;
  }
  if (page === GrantPage.MysteryBoxGrant) {
    return (
      <MysteryBoxGrantingDialog
        mysteryBoxPackageId={mysteryBoxPackageId!}
        contextualData={contextualData}
        renderBrand={renderBrand}
        onDismiss={next}
      />
    );
  }
  if (page === GrantPage.RewardsGrant) {
    // What the box held has come with the others.
    const summaryTitle = mysteryBoxPackageId && loc('mystery_box_summary_title');
    return (
      <MysteryBoxRewardsDialog flowType="default" rewardsData={rewards} summaryTitle={summaryTitle} onDismiss={next} />
    );
  }
  // Any page without a branch above shows the spinner. The overlay gets no onTap, so neither a tap
  // nor the back button ends the wait.
  return (
    <RewardsOverlay>
      <FadeInView animationConfig={{ duration: kRewardsFlowFadeAnimationDuration }} style={styles.waiting}>
        <LoadingSpinner />
      </FadeInView>
    </RewardsOverlay>
  );
};

const styles = StyleSheet.create({ waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
