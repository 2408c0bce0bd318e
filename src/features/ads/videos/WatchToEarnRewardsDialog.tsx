import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { ClaimAnswer } from '@/features/economy';
import { GivenRewards } from '@/features/rewards';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import type { WatchToEarnSurfacingPoint } from './WatchToEarnSurfacingPoint';

interface WatchToEarnRewardsDialogProps {
  surfacingPoint: WatchToEarnSurfacingPoint;
  /** On the server's clock, in milliseconds. */
  lastWatchToEarnSuccessTimestamp: number;
}

const films = () => DependencyContainer.get(ScreenStoreTypes.WatchToEarn);

/** Claims what a film has brought, once. */
class FilmClaim {
  @observable accessor claimAttempted = false;
  /** Nothing until the server has answered. */
  @observable accessor products: Readonly<Record<string, number>> | undefined;
  /** The coins are with the player, and only their number is unknown. */
  isPaidBefore = false;
  readonly balanceBefore = DependencyContainer.get(DomainStoreTypes.Economy).coinBalance;

  setClaimAttempted(value: boolean): void {
    runInAction(() => (this.claimAttempted = value));
  }

  async claim(): Promise<void> {
    if (this.claimAttempted) return;
    this.setClaimAttempted(true);
    // What went wrong has been logged. The coins wait for the next claim.
    const claimed: ClaimAnswer = await films()
      .claimClaimableRewards()
      .catch(() => ({}));
    this.isPaidBefore = Object.keys(claimed).length > 0;
    runInAction(() => (this.products = productsIn(claimed)));
  }
}

function productsIn(claimed: ClaimAnswer): Record<string, number> {
  const products: Record<string, number> = {};
  for (const { package: contents = {} } of Object.values(claimed).flat()) {
    for (const [productId, count] of Object.entries(contents))
      if (typeof count === 'number') products[productId] = (products[productId] ?? 0) + count;
  }
  return products;
}

/** The coins for a film, and the next film. */
export const WatchToEarnRewardsDialog = observer(({ surfacingPoint }: WatchToEarnRewardsDialogProps) => {
  const [claim] = useState(() => new FilmClaim());
  useMountEffect(() => void claim.claim());
  const { balanceBefore, products } = claim;
  if (!products) return <LoadingPageDialog />;
  if (Object.keys(products).length === 0) {
    return (
      <StandardDialog
        title={loc(claim.isPaidBefore ? 'w2e_reward_title' : 'w2e_reward_error_title')}
        message={loc(claim.isPaidBefore ? 'w2e_reward_paid_message' : 'w2e_reward_claim_error_message')}
        buttonText={loc('dialog_ok')}
      />
    );
  }
  return (
    <GivenRewards
      title={loc('w2e_reward_title')}
      products={products}
      balanceBefore={balanceBefore}
      filmPlace={surfacingPoint}
      onNextFilm={() => films().trackVaryingRewardNext()}
      onLeave={() => films().trackVaryingRewardClose()}
    />
  );
});
