/*
 * Takes the waiting level rewards through one claim at a time. A run puts up a spinner, claims the
 * items in a single call, prepares what to show, and only then takes the spinner down, counts the
 * result and queues a popup or reports the failure. A failed step answers undefined instead of
 * throwing. After each wait the run checks that the player is still the same, because a change of
 * player clears the flag and the spinner from outside.
 */
import { action, observable } from 'mobx';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import {
  type ClaimableItemModel,
  type ClaimAnswer,
  type CoinProductModel,
  CoinProductType,
  InventoryObtentionMethod,
  InventoryTaxonomy,
} from '@/features/economy';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { hasLeft } from '@/ui/loading/hasLeft';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { AchievementTaxonomy } from '../AchievementTaxonomy';
import '../map/texts/mapTexts';

const kTag = 'LevelMapScreenStore claimLevelRewards';
const cosmetics: readonly unknown[] = [CoinProductType.ProfileFrame, CoinProductType.Sticker, CoinProductType.Tileset];

/** Claims all rewards of levels that wait, in one go, and shows what they were. */
export class LevelRewardsClaim {
  @observable accessor isClaimingReward = false;
  private spinner: ContentSurfacingController | undefined;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {}

  /** What is on its way belongs to the player who leaves. */
  forgetPlayer(): void {
    // Frees the flag for the next player: a run that is still going returns early once the player
    // has changed, and does not reset it.
    this.setIsClaimingReward(false);
    void this.spinner?.dismiss();
    this.spinner = undefined;
  }

  @action setIsClaimingReward(isClaiming: boolean): void {
    this.isClaimingReward = isClaiming;
  }

  showLoadingSpinner(): ContentSurfacingController {
    return this.dialogUIStore.show(() => <LoadingSpinnerDialog />);
  }

  /** Never fails. */
  readonly claimLevelRewards = async (): Promise<void> => {
    const items = this.economyStore.rewards.unclaimedAchievementRewardsItems;
    if (this.isClaimingReward) return this.loggingService.info(kTag, 'Claim in progress');
    if (items.length === 0) return this.loggingService.info(kTag, 'No unclaimed achievements rewards found');
    const isSamePlayer = samePlayer();
    // Set before the first await, so a second press meanwhile ends at the check above.
    this.setIsClaimingReward(true);
    const spinner = (this.spinner = this.showLoadingSpinner());
    // Looked up before the claim, as the count after it needs them for a failure too.
    const products = items.flatMap(item => this.cosmeticIn(item) ?? []);
    const answer = await this.claim(items);
    const shown = answer && isSamePlayer() ? await this.prepare(answer) : undefined;
    // By now the flag and the spinner field may belong to a claim of the next player, so an
    // outdated run must leave them alone.
    if (!isSamePlayer()) return;
    // Read before the spinner is dismissed here, so it tells how things stood until then. A failed
    // claim gets its dialog only if this is true.
    const waits = !hasLeft(spinner);
    await spinner.dismiss();
    if (!isSamePlayer()) return;
    this.setIsClaimingReward(false);
    // It asks until it is told: nobody else brings these goods to the inventory.
    this.economyStore.refreshInventory();
    this.count(products, answer !== undefined);
    if (shown)
      this.popupStore.queueDynamicPopup({
        group: PopupGroup.Answer,
        uniqueKey: 'AchievementsRewards',
        show: shown,
        force: true,
      });
    else if (!answer && waits) this.showFailure();
  };

  private async claim(items: readonly ClaimableItemModel[]): Promise<ClaimAnswer | undefined> {
    const ids = items.map(({ id }) => id);
    try {
      // A missing answer becomes an empty object, since undefined means failure to the caller.
      const answer = (await this.economyStore.claimClaimableInventoryItems(ids)) ?? {};
      AchievementTaxonomy.trackAchievementRewardsClaim(items.flatMap(({ data }) => data.package_identifier ?? []));
      return answer;
    } catch (error) {
      AchievementTaxonomy.trackClaimLevelUpErrorWithClaimIds(ids, this.level);
      this.loggingService.leaveBreadcrumb(kTag, { claimIds: JSON.stringify(ids) });
      this.loggingService.error(kTag, error);
      return undefined;
    }
  }

  /** Nothing where the rewards were claimed before, on another device: there is nothing to show then. */
  private async prepare(answer: ClaimAnswer): Promise<(() => unknown) | undefined> {
    try {
      const { prepareLevelRewards } = await loadedWithTexts(import('../claim/prepareLevelRewards'));
      // The await matters: without it a rejection would bypass this catch and reach the caller,
      // which has none.
      return await prepareLevelRewards(answer);
    } catch (error) {
      // The rewards are claimed by now, so the run still counts as a success, just without a
      // popup.
      this.loggingService.error('AchievementsRewardsDialog get', error);
      return undefined;
    }
  }

  private cosmeticIn({ data }: ClaimableItemModel): CoinProductModel | undefined {
    // Only the first product of a package is considered. No product, or one of another type, gives
    // undefined, which the caller's flatMap drops.
    const product = this.economyStore.getPackageModel(data.package_identifier)?.firstProduct;
    return cosmetics.includes(product?.product_type) ? product : undefined;
  }

  private get level(): number {
    return this.userStore.loggedInUser?.level ?? 0;
  }

  private count(products: readonly CoinProductModel[], isClaimed: boolean): void {
    const { level } = this;
    for (const { product_identifier: id, product_type: type } of products) {
      // For a frame and a sticker, success tracks the frame as collected and both as obtained;
      // failure tracks the frame alone.
      if (type === CoinProductType.ProfileFrame)
        InventoryTaxonomy.trackCollectRewards(id, level, isClaimed ? Taxonomy.success : Taxonomy.failure);
      if (isClaimed && type) InventoryTaxonomy.trackCosmeticObtained(id, type, InventoryObtentionMethod.Earned);
    }
  }

  private showFailure(): void {
    this.dialogUIStore.show(() => (
      <StandardDialog
        title={loc('dialog_error')}
        message={loc('lrm3_achievement_claim_error_message')}
        buttonText={loc('dialog_ok')}
      />
    ));
  }
}
