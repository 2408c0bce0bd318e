import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kStoreCoinProductId } from '@/core/catalogue/productIds';
import { ExplainedValue } from '@/core/explained/ExplainedValue';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import {
  InventoryObtentionMethod,
  InventoryTaxonomy,
  type PackageModel,
  type PurchaseAnswer,
} from '@/features/economy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import { explainFailure } from '../models/explainFailure';
import { PurchaseFailureReason } from '../models/PurchaseFailureReason';
import { kPayments } from '../payments/PaymentsStore';
import { StoreTaxonomy } from '../StoreTaxonomy';
import { StorePackageTexts } from './StorePackageTexts';

const kTag = 'StoreScreenStore';
const kRecoveryTime = 5 * kSecondInMillis;

/** Texts in place of the usual question. */
export interface PurchaseConfirmation {
  readonly title?: string;
  readonly message?: string;
  readonly inventoryBarType?: InventoryBarType;
}

export type PurchaseArguments = [
  packageModel: PackageModel,
  /** How to get more coins: opens the small store, say. */
  onOutOfCoins: () => unknown,
  /** For analytics. */
  context?: string,
  /** Some packages may be bought without a question. */
  allowNewPowerUpFlow?: boolean,
  /** Runs when all is over, unless the purchase has failed. */
  onDone?: (() => unknown) | null,
  skipSuccessDialog?: boolean,
  confirmation?: PurchaseConfirmation | null,
  /** Analytics fields that travel with the transaction. */
  trackingOverrides?: object | null,
];

type Result = ExplainedValue<boolean>;

interface StoreError {
  readonly hideFromUser?: boolean;
  readonly debugMessage?: string;
  readonly localizedTitle?: string;
  readonly localizedMessage?: string;
  readonly code?: string | number;
  readonly response?: { readonly status?: number };
}

const samePlayer = () => DependencyContainer.get(ServiceTypes.LocalStorage).samePlayer();

export const codeOf = (error: unknown): string | number | undefined => {
  const { response, code } = (error ?? {}) as StoreError;
  return response ? response.status : code;
};

/** The third chapter of the store: the way from a press on a price to the goods. */
export abstract class StorePurchases extends StorePackageTexts {
  /** By package. A second press gets the answer of the first. */
  private readonly underWay = new Map<string, Promise<Result>>();

  override forgetPlayer(): void {
    this.underWay.clear();
  }

  /** Where the small store has offers, players who lack coins see it at once. */
  readonly isMiniStorePremiumOffersEnabled: boolean = true;

  protected isSoloChallengePurchase(context: string | undefined): boolean {
    return context?.toLowerCase().includes('solo') ?? false;
  }

  /** Only the board buys without a question, and says so before. */
  shouldShowNewPowerUpPurchaseFlow(_packageModel: PackageModel): boolean {
    return false;
  }

  async purchasePackage(...args: PurchaseArguments): Promise<boolean> {
    return (await this.purchasePackageWithFailureReason(...args)).value;
  }

  purchasePackageWithFailureReason(...args: PurchaseArguments): Promise<Result> {
    return this.onceAtATime(args[0], () => this.askAndPurchase(...args));
  }

  private onceAtATime({ package_identifier: id }: PackageModel, purchase: () => Promise<Result>): Promise<Result> {
    const begun = this.underWay.get(id);
    if (begun) return begun;
    const purchasing = purchase().finally(() => {
      if (this.underWay.get(id) === purchasing) this.underWay.delete(id);
    });
    this.underWay.set(id, purchasing);
    return purchasing;
  }

  private async askAndPurchase(...args: PurchaseArguments): Promise<Result> {
    const [packageModel, onOutOfCoins, context, allowNewPowerUpFlow, onDone, skipSuccessDialog, confirmation] = args;
    const trackingOverrides = args[7];
    const { package_identifier: id, isIAP, coin_cost = 0 } = packageModel;
    const isSamePlayer = samePlayer();
    const isSolo = this.isSoloChallengePurchase(context);
    StoreTaxonomy.trackStorePackageSelect(context, id, isSolo);
    if (!isIAP && this.economyStore.coinBalance < coin_cost) {
      StoreTaxonomy.trackStoreOutOfCoins(context, id, isSolo);
      if (!this.economyStore.isReadyForIAP) this.showInsufficientCoinsDialog();
      else if (this.isMiniStorePremiumOffersEnabled) onOutOfCoins();
      else this.showOutOfCoinsDialog(onOutOfCoins, onDone);
      return new ExplainedValue(false, PurchaseFailureReason.OutOfCoins);
    }
    const isQuick = Boolean(allowNewPowerUpFlow) && this.shouldShowNewPowerUpPurchaseFlow(packageModel);
    // For money the platform asks.
    const isConfirmed = isIAP || isQuick || (await this.confirmPurchaseWithCoins(packageModel, confirmation)) === true;
    // The next player was not asked.
    if (!isSamePlayer()) return new ExplainedValue(false, PurchaseFailureReason.DeclinedPurchase);
    if (isConfirmed) {
      const isSilent = Boolean(skipSuccessDialog) || isQuick;
      return this.internalPurchasePackage(packageModel, context, onDone, isSilent, trackingOverrides);
    }
    this.declinePurchase(packageModel, context);
    onDone?.();
    return new ExplainedValue(false, PurchaseFailureReason.DeclinedPurchase);
  }

  readonly internalPurchasePackage = async (
    packageModel: PackageModel,
    context: string | undefined,
    onDone?: (() => unknown) | null,
    skipSuccessDialog = false,
    trackingOverrides?: object | null,
  ): Promise<Result> => {
    const result = await this.send(packageModel, context, 0, trackingOverrides);
    if (!result.value) return result;
    if (skipSuccessDialog) onDone?.();
    else void this.showSuccessDialog(packageModel, onDone ?? undefined);
    return result;
  };

  /** Without looking at the coins first, without a question, and without a word afterwards. */
  readonly purchasePackageDirectly = async (
    packageModel: PackageModel,
    context?: string,
    spinnerDelayMs = 0,
  ): Promise<boolean> => {
    const { value } = await this.onceAtATime(packageModel, () => this.send(packageModel, context, spinnerDelayMs));
    return value;
  };

  private async send(
    packageModel: PackageModel,
    context: string | undefined,
    spinnerDelay: number,
    trackingOverrides?: object | null,
  ): Promise<Result> {
    const { package_identifier: id } = packageModel;
    const isSolo = this.isSoloChallengePurchase(context);
    StoreTaxonomy.trackStorePackageBuy(context, id, isSolo);
    const hideSpinner = this.showSpinner(spinnerDelay);
    const isSamePlayer = samePlayer();
    const { coin_cost: price } = packageModel;
    const fail = (message: string, error: StoreError, code?: string | number) => {
      // The next player has bought nothing.
      if (!isSamePlayer()) return new ExplainedValue(false, PurchaseFailureReason.NativePurchaseError);
      StoreTaxonomy.trackPurchaseError(context, id, isSolo, code);
      this.showErrorDialog(message, error, packageModel);
      return new ExplainedValue(false, PurchaseFailureReason.NativePurchaseError);
    };
    try {
      const overrides = trackingOverrides ?? undefined;
      const answer = await this.economyStore.purchasePackage(packageModel, undefined, undefined, overrides);
      hideSpinner();
      if (!answer || !isSamePlayer()) {
        const localizedMessage = loc('store_error_network_error_message');
        const localizedTitle = loc('store_error_generic_error_title');
        const error = { localizedMessage, localizedTitle, shouldRetry: false };
        return fail(`Empty purchase response for package ${id}`, error);
      }
      this.trackPurchaseSuccess(context, packageModel, answer);
      return new ExplainedValue(true);
    } catch (error) {
      hideSpinner();
      if (isSamePlayer() && packageModel.coin_cost !== price) {
        if (await this.confirmNewPrice(packageModel)) return this.send(packageModel, context, 0, trackingOverrides);
        return new ExplainedValue(false, PurchaseFailureReason.DeclinedPurchase);
      }
      return fail(`purchase error for ${id}`, error as StoreError, codeOf(error));
    }
  }

  /** Answers how to take it away again, also before it has come. */
  private showSpinner(delay: number): () => void {
    const show = () => this.dialogUIStore.show(() => <LoadingSpinnerDialog />);
    let spinner = delay > 0 ? undefined : show();
    const timer = delay > 0 ? setTimeout(() => (spinner = show()), delay) : undefined;
    return () => {
      clearTimeout(timer);
      void spinner?.dismiss();
    };
  }

  trackPurchaseSuccess(context: string | undefined, packageModel: PackageModel, answer?: PurchaseAnswer | null): void {
    const isSolo = this.isSoloChallengePurchase(context);
    StoreTaxonomy.trackPurchaseSuccess(context, packageModel.package_identifier, isSolo);
    const sold = this.economyStore.getPackageModel(answer?.package_identifier);
    for (const { product, quantity } of sold?.package_products ?? []) {
      if (quantity <= 0 || !product.isCosmetic || !product.product_type) continue;
      const { product_identifier, product_type } = product;
      InventoryTaxonomy.trackCosmeticObtained(product_identifier, product_type, InventoryObtentionMethod.Completed);
    }
  }

  readonly declinePurchase = ({ package_identifier }: PackageModel, context?: string): void =>
    StoreTaxonomy.trackStorePackageBuyCancelled(context, package_identifier, this.isSoloChallengePurchase(context));

  // Coins

  /** Whether the coins are enough. If not, the player is told. */
  checkCoinWallet(
    packageModel: PackageModel,
    context: string,
    onGetMore: () => unknown,
    onDecline?: (() => unknown) | null,
    cost = packageModel.coin_cost ?? 0,
  ): boolean {
    if (this.economyStore.coinBalance >= cost) return true;
    const isSolo = this.isSoloChallengePurchase(context);
    StoreTaxonomy.trackStoreOutOfCoins(context, packageModel.package_identifier, isSolo);
    if (this.economyStore.isReadyForIAP) this.showOutOfCoinsDialog(onGetMore, onDecline);
    else this.showInsufficientCoinsDialog();
    return false;
  }

  coinCountInPackage(packageModel: PackageModel | null | undefined): number {
    return (packageModel?.package_products ?? [])
      .filter(({ product }) => product.product_identifier === kStoreCoinProductId)
      .reduce((sum, { quantity }) => sum + quantity, 0);
  }

  // Dialogs

  async confirmPurchaseWithCoins(
    packageModel: PackageModel,
    confirmation?: PurchaseConfirmation | null,
  ): Promise<boolean | undefined> {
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

  /** For a package whose price has changed since the player has seen it. Says so where the coins are too few for it. */
  async confirmNewPrice(packageModel: PackageModel): Promise<boolean> {
    const isSamePlayer = samePlayer();
    const { coin_cost = 0 } = packageModel;
    if (this.economyStore.coinBalance < coin_cost) {
      this.showInsufficientCoinsDialog();
      return false;
    }
    const title = loc('store_price_changed_title');
    const message = sprintf(loc('store_price_changed_body'), coin_cost);
    return (await this.confirmPurchaseWithCoins(packageModel, { title, message })) === true && isSamePlayer();
  }

  showInsufficientCoinsDialog(): void {
    this.dialogUIStore.show(() => (
      <StandardDialog
        title={loc('store_error_insufficient_title')}
        message={loc('store_error_insufficient_body')}
        buttonText={loc('store_error_insufficient_accept')}
      />
    ));
  }

  showOutOfCoinsDialog(onGetMore: () => unknown, onDecline?: (() => unknown) | null): void {
    this.dialogUIStore.show(() => (
      <StandardDialog
        title={loc('store_error_insufficient_title')}
        message={loc('store_error_insufficient_body_iap')}
        buttonText={loc('store_error_insufficient_get_more')}
        onPress={onGetMore}
        secondaryButtonText={loc('store_error_insufficient_accept')}
        onPressSecondary={onDecline ?? null}
      />
    ));
  }

  /** Settles when the player has seen what they have got. */
  async showSuccessDialog(packageModel: PackageModel, onPressOk?: () => unknown): Promise<void> {
    const tileSet = packageModel.package_products.find(({ product }) =>
      this.economyStore.isProductCustomTile(product.product_identifier),
    );
    const celebrate =
      tileSet && tileSet.quantity > 0 && this.isTileSetComplete(tileSet.product.product_identifier)
        ? () => this.showTileCompletionDialog(tileSet.product.product_identifier)
        : undefined;
    const { PurchaseRewardDialog } = await loadedWithTexts(import('../dialogs/PurchaseRewardDialog'));
    const controller = this.dialogUIStore.show(() => (
      <PurchaseRewardDialog packageModel={packageModel} onPressOk={onPressOk ?? celebrate} />
    ));
    DependencyContainer.find(ScreenStoreTypes.RateMe)?.handleStorePurchaseSuccess?.();
    await controller.whenDismissed;
  }

  /** A pot of paint is no reason yet to celebrate. */
  private isTileSetComplete(tilesetId: string): boolean {
    return Boolean(DependencyContainer.find(DomainStoreTypes.CustomTiles)?.getUserDataForTileset(tilesetId)?.completed);
  }

  readonly showTileCompletionDialog = (_customTileId: string): void => {
    DependencyContainer.find(ScreenStoreTypes.CustomTiles)?.showQueuedCompletionDialogs();
  };

  showErrorDialog(debugMessage: string, errorObject: StoreError | null, _packageModel?: PackageModel): void {
    if (!errorObject?.hideFromUser) void this.showStandardErrorDialog(debugMessage, errorObject);
  }

  /** Then leads home, away from what needed the purchase, and asks the server what the player really has. */
  async showStandardErrorDialog(debugMessage: string, errorObject: StoreError | null): Promise<void> {
    const isSamePlayer = samePlayer();
    const title = errorObject?.localizedTitle ?? loc('store_error_generic_error_title');
    const explanation = explainFailure(errorObject);
    const { whenDismissed } = this.dialogUIStore.show(() =>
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
    await whenDismissed;
    if (!isSamePlayer()) return;
    void this.navigationService.navigate({ routeName: NavigationRouteName.GameList });
    const hideSpinner = this.showSpinner(0);
    const { economyStore } = this;
    economyStore.refreshInventory();
    await promiseWithTimeout(economyStore.fetchPackages(), kRecoveryTime).catch(() => {});
    hideSpinner();
    // Hands in payments that the server has not answered.
    await DependencyContainer.get(kPayments).handInOpenPayments();
  }
}
