import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { PackageModel } from '@/features/economy';
import { RequestFailure } from '@/net/request/RequestFailure';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import { explainFailure, isPending } from '../models/explainFailure';
import { PaymentError } from '../payments/PaymentError';
import { kPayments } from '../payments/PaymentsStore';
import { showRefusedPayment } from '../payments/showRefusedPayment';

const kTag = 'StoreScreenStore';
const kRecoveryTime = 5 * kSecondInMillis;

/** Texts in place of the usual question. */
export interface PurchaseConfirmation {
  readonly title?: string;
  readonly message?: string;
  readonly inventoryBarType?: InventoryBarType;
}

export interface StoreError {
  readonly hideFromUser?: boolean;
  readonly debugMessage?: string;
  readonly localizedTitle?: string;
  readonly localizedMessage?: string;
  readonly code?: string | number;
  readonly response?: { readonly status?: number };
}

/** What players see of a purchase: the question before it, the wait, and what has become of it. */
export class PurchaseDialogs {
  constructor(
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {}

  async confirm(packageModel: PackageModel, confirmation?: PurchaseConfirmation | null): Promise<boolean | undefined> {
    const { PurchaseConfirmationDialog } = await loadedWithTexts(import('../dialogs/PurchaseConfirmationDialog'));
    const { title, message, inventoryBarType = InventoryBarType.Full } = confirmation ?? {};
    const controller = this.dialogUIStore.show<boolean>(() => (
      <PurchaseConfirmationDialog
        package={packageModel}
        title={title}
        message={message}
        inventoryBarType={inventoryBarType}
      />
    ));
    await controller.whenDismissed;
    return controller.result;
  }

  /** Answers how to take it away again, also before it has come. */
  showSpinner(delay: number): () => void {
    const show = () => this.dialogUIStore.show(() => <LoadingSpinnerDialog />);
    let spinner = delay > 0 ? undefined : show();
    const timer = delay > 0 ? setTimeout(() => (spinner = show()), delay) : undefined;
    return () => {
      clearTimeout(timer);
      void spinner?.dismiss();
    };
  }

  /** Settles when the player has seen what they have got. */
  async showSuccess(packageModel: PackageModel, onPressOk?: () => unknown): Promise<void> {
    const tileSet = packageModel.package_products.find(({ product }) =>
      this.economyStore.isProductCustomTile(product.product_identifier),
    );
    const celebrate =
      tileSet && tileSet.quantity > 0 && this.isTileSetComplete(tileSet.product.product_identifier)
        ? this.showTileCompletionDialog
        : undefined;
    const { PurchaseRewardDialog } = await loadedWithTexts(import('../dialogs/PurchaseRewardDialog'));
    const controller = this.dialogUIStore.show(() => (
      <PurchaseRewardDialog packageModel={packageModel} onPressOk={onPressOk ?? celebrate} />
    ));
    DependencyContainer.find(ScreenStoreTypes.RateMe)?.handleStorePurchaseSuccess();
    await controller.whenDismissed;
  }

  /** A pot of paint is no reason yet to celebrate. */
  private isTileSetComplete(tilesetId: string): boolean {
    return Boolean(DependencyContainer.find(DomainStoreTypes.CustomTiles)?.getUserDataForTileset(tilesetId)?.completed);
  }

  private readonly showTileCompletionDialog = (): void =>
    DependencyContainer.find(ScreenStoreTypes.CustomTiles)?.showQueuedCompletionDialogs();

  showError(debugMessage: string, errorObject: StoreError | null, packageModel: PackageModel): void {
    if (!errorObject?.hideFromUser) void this.showStandardErrorDialog(debugMessage, errorObject, packageModel);
  }

  /** When it is unclear what was bought, leads home and asks the server what the player really has. */
  private async showStandardErrorDialog(
    debugMessage: string,
    errorObject: StoreError | null,
    packageModel: PackageModel,
  ): Promise<void> {
    const isSamePlayer = samePlayer();
    const payments = DependencyContainer.get(kPayments);
    const { whenDismissed } =
      errorObject instanceof RequestFailure && payments.isHeldUp(packageModel)
        ? showRefusedPayment(packageModel)
        : this.explain(debugMessage, errorObject, packageModel);
    await whenDismissed;
    // The platform's shop took no money, and the server heard of nothing: the player may want to pay in another way.
    if (!isSamePlayer() || errorObject instanceof PaymentError) return;
    void this.navigationService.navigate({ routeName: NavigationRouteName.GameList });
    const hideSpinner = this.showSpinner(0);
    const { economyStore } = this;
    economyStore.refreshInventory();
    await promiseWithTimeout(economyStore.fetchPackages(), kRecoveryTime).catch(() => {});
    hideSpinner();
    // Hands in payments that the server has not answered.
    await payments.handInOpenPayments();
  }

  private explain(debugMessage: string, errorObject: StoreError | null, { isIAP }: PackageModel) {
    // By the time that the game server is asked, the platform's shop has the money.
    const isOnItsWay = isPending(errorObject) || (isIAP && errorObject instanceof RequestFailure);
    const usualTitle = loc(isOnItsWay ? 'store_payment_pending_title' : 'store_error_generic_error_title');
    const title = errorObject?.localizedTitle ?? usualTitle;
    const explanation = explainFailure(errorObject, isIAP);
    return this.dialogUIStore.show(() =>
      explanation ? (
        <StandardDialog title={title} message={explanation} buttonText={loc('dialog_ok')} />
      ) : (
        <ErrorDialog
          debugMessage={errorObject?.debugMessage ?? debugMessage}
          errorObject={errorObject}
          loggingTag={kTag}
          title={title}
          message={loc('store_error_generic_error_message')}
        />
      ),
    );
  }
}
