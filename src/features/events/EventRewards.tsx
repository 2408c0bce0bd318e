import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import type { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { whenNoAdShows } from '@/features/ads';
import type { ChallengeModel } from '@/features/challenges';
import type { ClaimableItemModel } from '@/features/economy';
import { MysteryBoxRewardsDialog, type MysteryBoxRewardsData, RewardsGrantingDialog } from '@/features/rewards';
import type { DynamicPopupRequest } from '@/ui/popups/IPopupStore';
import { PopupGroup } from '@/ui/popups/PopupGroup';

/** An event, as its end shows it. */
export interface RewardingEvent {
  readonly challengeModel: ChallengeModel;
  readonly logoImageSource?: ImageSourcePropType | undefined;
  readonly completionText?: string | undefined;
}

interface RewardsOfKind<Event> {
  readonly type: ChallengeType;
  readonly title: () => string;
  readonly popupOf: (event: Event) => Pick<DynamicPopupRequest, 'uniqueKey' | 'immediate' | 'force'>;
  readonly onShown?: (event: Event) => unknown;
  readonly onAcknowledged?: (event: Event) => unknown;
  /** The popup stays the only one until this has settled. */
  readonly onGiven?: (event: Event, rewards: MysteryBoxRewardsData) => unknown;
}

const kTag = 'EventRewards';

/** Coins of collections that the player has still to meet. */
function holdsUnknownCoins(packageId: string): boolean {
  const goods = DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(packageId)?.package_products ?? [];
  const collections = DependencyContainer.find(ScreenStoreTypes.Collections);
  return goods.some(({ product }) => collections?.isCoinTooEarly(product.product_identifier));
}

/**
 * Hands out what events of one kind have brought, once nothing else covers the app. An event whose rewards could not be
 * claimed is offered again after the next start.
 */
export class EventRewards<Event extends RewardingEvent> {
  /** Ids of challenges. Each player gets a new set. */
  private queued = new Set<number>();

  constructor(private readonly kind: RewardsOfKind<Event>) {}

  forgetPlayer(): void {
    this.queued = new Set();
  }

  /** Observable. */
  waitingFor({ id, rewards }: ChallengeModel): readonly ClaimableItemModel[] {
    const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
    return economyStore.rewards.getUnclaimedClaimableItemById(rewards.claimables, `${this.kind.type}::${id}`);
  }

  /** Whether the event is over for the player and all that it gives has arrived. Observable. */
  isDue({ challengeModel }: Event): boolean {
    const { id, isCompleted, localState, rewards } = challengeModel;
    if (!isCompleted || localState.isCompletionAcknowledged || this.queued.has(id)) return false;
    if (rewards.claimables.some(holdsUnknownCoins)) return false;
    return this.waitingFor(challengeModel).length === rewards.claimables.length;
  }

  async queue(event: Event): Promise<void> {
    const { queued } = this;
    const { id } = event.challengeModel;
    if (queued.has(id)) return;
    queued.add(id);
    log(`Will present completion dialog for challenge: ${id}`);
    // Its dialogs load before its turn comes: in between the player could open a game.
    await Promise.all([whenNoAdShows(), MysteryBoxRewardsDialog.load(), RewardsGrantingDialog.load()]);
    if (this.queued !== queued) return;
    const show = async () => {
      if (this.queued === queued) await this.present(event);
    };
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      ...this.kind.popupOf(event),
      group: PopupGroup.Owed,
      show,
      endsWithShow: true,
    });
  }

  private async present(event: Event): Promise<void> {
    const { challengeModel } = event;
    const { queued } = this;
    const waiting = this.waitingFor(challengeModel);
    // The player may have had them on another device by now.
    const isOwed = challengeModel.rewards.claimables.length > 0;
    if (isOwed && waiting.length === 0) {
      log(`Canceled completion dialog for challenge: ${challengeModel.id}`);
      return challengeModel.markCompletionAcknowledged();
    }
    log(`Showing completion dialog for challenge: ${challengeModel.id}`);
    this.kind.onShown?.(event);
    const rewards = await this.showRewards(event, waiting);
    if (this.queued !== queued || (isOwed && !rewards)) return;
    challengeModel.markCompletionAcknowledged();
    this.kind.onAcknowledged?.(event);
    if (rewards) await this.kind.onGiven?.(event, rewards);
  }

  /** A box alone opens at once. Whatever else there is comes with it, in one claim. */
  private async showRewards({ logoImageSource, completionText = '' }: Event, waiting: readonly ClaimableItemModel[]) {
    const { type, title } = this.kind;
    const contextualData = { feature: type, title: title(), subtitle: completionText };
    const renderBrand = () => logoImageSource && <Image source={logoImageSource} style={styles.logo} />;
    const mysteryBoxStore = DependencyContainer.get(DomainStoreTypes.MysteryBox);
    const boxes = waiting.flatMap(({ id }) => mysteryBoxStore.getMysteryBoxFromClaimableId(id) ?? []);
    for (const box of boxes) {
      // Seen before it says where it comes from, or it would also fly into the tray on home.
      box.markAcknowledged();
      box.setContextualData(contextualData);
    }
    const isBoxAlone = boxes.length === 1 && waiting.length === 1;
    const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show<MysteryBoxRewardsData>(() =>
      isBoxAlone ? (
        <MysteryBoxRewardsDialog mysteryBoxes={boxes} renderBrand={renderBrand} />
      ) : (
        <RewardsGrantingDialog
          rewardsClaimables={waiting}
          mysteryBoxPackageId={boxes[0]?.packageId}
          contextualData={contextualData}
          renderBrand={renderBrand}
        />
      ),
    );
    await dialog.whenDismissed;
    return dialog.result;
  }
}

const log = (message: string) => DependencyContainer.get(ServiceTypes.Logging).info(kTag, message);

const styles = StyleSheet.create({ logo: { width: '100%', height: '100%', resizeMode: 'contain' } });
