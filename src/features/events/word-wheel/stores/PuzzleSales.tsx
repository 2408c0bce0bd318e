import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import type { RequestFailure } from '@/net/request/RequestFailure';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import { whenCaughtUp } from '@/ui/popups/whenTold';
import type { CasualGameEvent } from '../models/CasualGameEvent';
import { CasualGameEventState } from '../models/CasualGameEventState';
import type { CasualGameEventUIStore } from './CasualGameEventUIStore';
import { PuzzlePaymentType, type PricingInfo } from './puzzlePrices';

const kTag = 'CasualGameEventUIStore';

/** Opens the next puzzles for coins or a film. Whatever is paid counts until they are open. */
export class PuzzleSales {
  /** By event: quick presses mean one sale. */
  private readonly underWay = new JoinedFlows<boolean>(0);

  constructor(
    private readonly screens: CasualGameEventUIStore,
    private readonly casualGameEventStore = inject(DomainStoreTypes.CasualGameEvent),
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly watchToEarnUIStore = inject(ScreenStoreTypes.WatchToEarn),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.underWay.forget();
  }

  /** Answers whether the puzzles are open. Their page is too, then. */
  start(event: CasualGameEvent): Promise<boolean> {
    return this.underWay.run(String(event.id), () => this.sell(event));
  }

  private async sell(event: CasualGameEvent): Promise<boolean> {
    const isSamePlayer = samePlayer();
    const price = this.casualGameEventStore.isPaid(event) ? undefined : this.screens.pricingInfo(event);
    const isForFilm = price?.type === PuzzlePaymentType.WatchToEarn;
    if (price?.type === PuzzlePaymentType.Coin) {
      const isWanted = await this.showPurchaseDialog(event, price);
      if (!isWanted || !(await whenCaughtUp(this.challengesStore))) return false;
    }
    if (!isSamePlayer()) return false;
    const isPaid = isForFilm && (await this.pay(event, price));
    if ((isForFilm && !isPaid) || !isSamePlayer()) return false;
    const spinner: ContentSurfacingController = this.dialogUIStore.show(() => <LoadingSpinnerDialog />);
    const isOpen = await this.unlock(event, isForFilm ? undefined : price);
    void spinner.dismiss();
    if (!isSamePlayer()) return false;
    if (isOpen) void this.screens.showWebViewGame(event);
    else this.tellOfFailure(event);
    return isOpen;
  }

  /** Without a price the player has paid before. */
  private async unlock(event: CasualGameEvent, price: PricingInfo | undefined): Promise<boolean> {
    const isSamePlayer = samePlayer();
    try {
      if (this.areOpen(event)) return true;
      if (!this.connectivityStore.isOnline || !this.screens.canUnlockPuzzleSet(event)) return false;
      if (price && !(await this.pay(event, price))) return false;
      return isSamePlayer() && (await this.casualGameEventStore.unlockNextPuzzleSet(event));
    } catch (error) {
      this.loggingService.error(`${kTag} unlockNextPuzzleSetFlow`, error);
      // The server knows of no payment: it has been used, on another device.
      const isUnpaid = (error as RequestFailure).status === HttpStatusCodes.PaymentRequired402;
      if (isUnpaid && isSamePlayer()) this.casualGameEventStore.markPaid(event, false);
      return false;
    }
  }

  /** By themselves, or on another device, while the player made up their mind or this one slept. */
  private areOpen(event: CasualGameEvent): boolean {
    const state = this.casualGameEventStore.casualGameEventState(event);
    return state === CasualGameEventState.BasicUnlocked || state === CasualGameEventState.BonusUnlocked;
  }

  private async pay(event: CasualGameEvent, price: PricingInfo): Promise<boolean> {
    const isSamePlayer = samePlayer();
    const isPaid =
      price.type === PuzzlePaymentType.Coin
        ? await this.buy(price)
        : await this.watchToEarnUIStore.showWatchToEarn('CasualGameEvent', false);
    if (!isPaid || !isSamePlayer()) return false;
    this.casualGameEventStore.markPaid(event, true);
    await this.localStorageService.flush();
    return true;
  }

  private async buy(price: Extract<PricingInfo, { package: unknown }>): Promise<boolean> {
    const answer = await this.economyStore.purchasePackage(price.package);
    if (!answer) this.loggingService.error(`${kTag} No response when purchasing package: `, price.package);
    return Boolean(answer);
  }

  /** Answers whether the player wants to pay, and has the coins. */
  private async showPurchaseDialog(event: CasualGameEvent, pricingInfo: PricingInfo): Promise<boolean> {
    const { CasualGameEventPurchaseConfirmationDialog: Dialog } = await loadedWithTexts(
      import('../dialogs/CasualGameEventPurchaseConfirmationDialog'),
    );
    const inventoryBarType = this.screens.dialogInventoryBarType(event);
    const dialog = this.dialogUIStore.show<boolean>(() => (
      <Dialog challenge={event} pricingInfo={pricingInfo} inventoryBarType={inventoryBarType} />
    ));
    await dialog.whenDismissed;
    return dialog.result === true;
  }

  /** The general error dialog would not say that nothing more is to pay. */
  private tellOfFailure({ challengeModel }: CasualGameEvent): void {
    const [title, message] = challengeModel.isExpired
      ? (['casual_game_over_title', 'casual_game_over'] as const)
      : (['casual_game_purchase_error_title', 'casual_game_purchase_puzzle_error_message'] as const);
    this.dialogUIStore.show(() => (
      <StandardDialog title={loc(title)} message={loc(message)} buttonText={loc('dialog_ok')} />
    ));
  }
}
