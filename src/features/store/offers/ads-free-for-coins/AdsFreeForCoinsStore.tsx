import { observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes, token } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import { loadedWithTexts } from '@/core/text/translations';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PackageModel } from '@/features/economy';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { AdsFreeForCoinsTaxonomy, kAdsFreeForCoinsPackage } from './AdsFreeForCoinsTaxonomy';

export const kAdsFreeForCoins = token<AdsFreeForCoinsStore>('AdsFreeForCoinsStore');

/** After a "no" the offer rests for this time. */
const kRest = 7 * kDayInMillis;

/** Sells some time without ads for coins. */
export class AdsFreeForCoinsStore extends InjectableBase {
  /** Milliseconds; 0 for never. */
  @serialisable() @observable accessor lastDeclinedTime = 0;
  /** Since the app was opened. */
  private hasPlayed = false;

  constructor(
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly storeScreenStore = inject(ScreenStoreTypes.Store),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(kAdsFreeForCoins);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, () => (this.hasPlayed = true));
  }

  override forgetPlayer(): void {
    this.hasPlayed = false;
  }

  get adsFreePackage(): PackageModel | undefined {
    return this.economyStore.getPackageModel(kAdsFreeForCoinsPackage);
  }

  get coinCost(): number {
    return this.adsFreePackage?.coin_cost ?? 0;
  }

  get adsFreeDurationSeconds(): number {
    return this.adsFreePackage?.package_products[0]?.quantity ?? 0;
  }

  /** Offers time without ads only after a move: that is when ads come. */
  get shouldOffer(): boolean {
    const isKnown = this.coinCost > 0 && this.adsFreeDurationSeconds > 0;
    const isRested = TimeUtils.serverTime - this.lastDeclinedTime >= kRest;
    return this.initialized && isKnown && isRested && !this.economyStore.hasNoAds && this.hasPlayed;
  }

  handleAdsFreeDialogDismiss(): void {
    runInAction(() => (this.lastDeclinedTime = TimeUtils.serverTime));
  }

  /** Asks, and pays. Answers whether the ads are gone. */
  async purchaseAdsFreePackage(
    confirmButtonText: string,
    source: string,
    message: string,
    phylum: string,
    title: string,
    onOutOfCoins: () => unknown,
  ): Promise<boolean> {
    const { adsFreePackage, economyStore } = this;
    if (!adsFreePackage) return false;
    if (economyStore.coinBalance < this.coinCost) {
      onOutOfCoins();
      return false;
    }
    const isSamePlayer = samePlayer();
    const isWanted = await this.confirm(adsFreePackage, title, message, confirmButtonText);
    if (!isWanted || !isSamePlayer()) return false;
    const isBought = await this.storeScreenStore.purchasePackageDirectly(adsFreePackage, source);
    if (!isSamePlayer()) return false;
    if (isBought) void this.storeScreenStore.showSuccessDialog(adsFreePackage);
    else AdsFreeForCoinsTaxonomy.trackBuyError(phylum, source, economyStore.coinBalance);
    return isBought;
  }

  private async confirm(adsFreePackage: PackageModel, title: string, message: string, buttonText: string) {
    const { PurchaseConfirmationDialog } = await loadedWithTexts(import('../../dialogs/PurchaseConfirmationDialog'));
    const controller = this.dialogUIStore.show<boolean>(() => (
      <PurchaseConfirmationDialog
        package={adsFreePackage}
        title={title}
        message={message}
        buttonText={buttonText}
        inventoryBarType={InventoryBarType.Full}
      />
    ));
    await controller.whenDismissed;
    return controller.result === true;
  }
}
