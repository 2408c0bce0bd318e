import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { ExplainedValue } from '@/core/explained/ExplainedValue';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import {
  InventoryObtentionMethod,
  InventoryTaxonomy,
  type PackageModel,
  type PurchaseAnswer,
  showInsufficientCoinsDialog,
} from '@/features/economy';
import { isCertainRefusal } from '@/net/request/isRefusal';
import { whenTold } from '@/ui/popups/whenTold';
import { PurchaseFailureReason } from '../models/PurchaseFailureReason';
import { StoreTaxonomy } from '../StoreTaxonomy';
import { PurchaseDialogs, type PurchaseConfirmation, type StoreError } from './PurchaseDialogs';
import type { StoreScreenStore } from './StoreScreenStore';
import { watchSale } from './watchSale';

type PurchaseArguments = [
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

/** For a purchase that its caller leads through. */
interface DirectPurchase {
  /** Tells the server what exactly is bought, where the package alone does not. */
  readonly metadata?: object;
  /** Runs in place of the notice when the server refuses the purchase: the caller has something better to offer. */
  readonly onRefused?: () => unknown;
}

type Result = ExplainedValue<boolean>;

export const codeOf = (error: unknown): string | number | undefined => {
  const { response, code } = (error ?? {}) as StoreError;
  return response ? response.status : code;
};

/** Analytics count apart what players buy for a solo series. */
export const isSoloChallengePurchase = (context: string | undefined): boolean =>
  context?.toLowerCase().includes('solo') ?? false;

/** The way from a press on a price to the goods. */
export class Purchases {
  /** By package. A second press gets the answer of the first. */
  private readonly underWay = new JoinedFlows<Result>(0);
  private readonly dialogs = new PurchaseDialogs();

  constructor(
    private readonly store: StoreScreenStore,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
  ) {}

  forgetPlayer(): void {
    this.underWay.forget();
  }

  /** Only the board buys without a question, and says so before. */
  private shouldShowNewPowerUpPurchaseFlow(_packageModel: PackageModel): boolean {
    return false;
  }

  readonly purchasePackage = async (...args: PurchaseArguments): Promise<boolean> =>
    (await this.purchasePackageWithFailureReason(...args)).value;

  readonly purchasePackageWithFailureReason = (...args: PurchaseArguments): Promise<Result> =>
    this.underWay.run(args[0].package_identifier, () => this.askAndPurchase(...args));

  private async askAndPurchase(...args: PurchaseArguments): Promise<Result> {
    const [packageModel, onOutOfCoins, context, allowNewPowerUpFlow, onDone, skipSuccessDialog, confirmation] = args;
    const trackingOverrides = args[7];
    const { package_identifier: id, isIAP, coin_cost = 0 } = packageModel;
    const isSamePlayer = samePlayer();
    const isStillForSale = watchSale(packageModel);
    const isSolo = isSoloChallengePurchase(context);
    StoreTaxonomy.trackStorePackageSelect(context, id, isSolo);
    // Whoever has just signed in would seem to have none.
    if (!isIAP && !this.economyStore.isBalanceKnown && !(await whenTold(this.economyStore.inventory))) {
      onDone?.();
      return new ExplainedValue(false, PurchaseFailureReason.DeclinedPurchase);
    }
    if (!isIAP && this.economyStore.coinBalance < coin_cost) {
      StoreTaxonomy.trackStoreOutOfCoins(context, id, isSolo);
      if (!this.economyStore.isReadyForIAP) void showInsufficientCoinsDialog();
      else if (this.store.isMiniStorePremiumOffersEnabled) onOutOfCoins();
      else void showInsufficientCoinsDialog({ onGetMore: onOutOfCoins, onDecline: onDone });
      return new ExplainedValue(false, PurchaseFailureReason.OutOfCoins);
    }
    const isQuick = Boolean(allowNewPowerUpFlow) && this.shouldShowNewPowerUpPurchaseFlow(packageModel);
    // For money the platform asks.
    const isConfirmed =
      isIAP || isQuick || (await this.store.confirmPurchaseWithCoins(packageModel, confirmation)) === true;
    // The next player was not asked.
    if (!isSamePlayer()) return new ExplainedValue(false, PurchaseFailureReason.DeclinedPurchase);
    if (isConfirmed && (await isStillForSale())) {
      const isSilent = Boolean(skipSuccessDialog) || isQuick;
      return this.internalPurchasePackage(packageModel, context, onDone, isSilent, trackingOverrides);
    }
    this.declinePurchase(packageModel, context);
    onDone?.();
    return new ExplainedValue(false, PurchaseFailureReason.DeclinedPurchase);
  }

  private readonly internalPurchasePackage = async (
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
    details: DirectPurchase = {},
  ): Promise<boolean> => {
    const { value } = await this.underWay.run(packageModel.package_identifier, async () =>
      (await watchSale(packageModel)())
        ? this.send(packageModel, context, spinnerDelayMs, null, details)
        : new ExplainedValue(false, PurchaseFailureReason.DeclinedPurchase),
    );
    return value;
  };

  private async send(
    packageModel: PackageModel,
    context: string | undefined,
    spinnerDelay: number,
    trackingOverrides?: object | null,
    { metadata, onRefused }: DirectPurchase = {},
  ): Promise<Result> {
    const { package_identifier: id } = packageModel;
    const isSolo = isSoloChallengePurchase(context);
    StoreTaxonomy.trackStorePackageBuy(context, id, isSolo);
    const hideSpinner = this.dialogs.showSpinner(spinnerDelay);
    const isSamePlayer = samePlayer();
    const { coin_cost: price } = packageModel;
    const fail = (message: string, error: StoreError, code?: string | number) => {
      // The next player has bought nothing.
      if (!isSamePlayer()) return new ExplainedValue(false, PurchaseFailureReason.NativePurchaseError);
      StoreTaxonomy.trackPurchaseError(context, id, isSolo, code);
      this.dialogs.showError(message, error, packageModel);
      return new ExplainedValue(false, PurchaseFailureReason.NativePurchaseError);
    };
    try {
      const overrides = trackingOverrides ?? undefined;
      const answer = await this.economyStore.purchasePackage(packageModel, metadata, undefined, overrides);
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
      if (isSamePlayer() && onRefused && isCertainRefusal(error)) {
        void onRefused();
        return new ExplainedValue(false, PurchaseFailureReason.DeclinedPurchase);
      }
      if (isSamePlayer() && !packageModel.isIAP && packageModel.coin_cost !== price) {
        if (await this.confirmNewPrice(packageModel)) return this.send(packageModel, context, 0, trackingOverrides);
        return new ExplainedValue(false, PurchaseFailureReason.DeclinedPurchase);
      }
      // Another device has spent them since the player was asked.
      if (
        isSamePlayer() &&
        isCertainRefusal(error) &&
        !packageModel.isIAP &&
        this.economyStore.coinBalance < (price ?? 0)
      ) {
        void showInsufficientCoinsDialog();
        return new ExplainedValue(false, PurchaseFailureReason.OutOfCoins);
      }
      return fail(`purchase error for ${id}`, error as StoreError, codeOf(error));
    }
  }

  private trackPurchaseSuccess(
    context: string | undefined,
    packageModel: PackageModel,
    answer?: PurchaseAnswer | null,
  ): void {
    const isSolo = isSoloChallengePurchase(context);
    StoreTaxonomy.trackPurchaseSuccess(context, packageModel.package_identifier, isSolo);
    const sold = this.economyStore.getPackageModel(answer?.package_identifier);
    for (const { product, quantity } of sold?.package_products ?? []) {
      if (quantity <= 0 || !product.isCosmetic || !product.product_type) continue;
      const { product_identifier, product_type } = product;
      InventoryTaxonomy.trackCosmeticObtained(product_identifier, product_type, InventoryObtentionMethod.Completed);
    }
  }

  private readonly declinePurchase = ({ package_identifier }: PackageModel, context?: string): void =>
    StoreTaxonomy.trackStorePackageBuyCancelled(context, package_identifier, isSoloChallengePurchase(context));

  // Coins

  /** Whether the coins are enough. If not, the player is told. */
  readonly checkCoinWallet = (
    packageModel: PackageModel,
    context: string,
    onGetMore: () => unknown,
    onDecline?: (() => unknown) | null,
    cost = packageModel.coin_cost ?? 0,
  ): boolean => {
    if (this.economyStore.coinBalance >= cost) return true;
    const isSolo = isSoloChallengePurchase(context);
    StoreTaxonomy.trackStoreOutOfCoins(context, packageModel.package_identifier, isSolo);
    void showInsufficientCoinsDialog(this.economyStore.isReadyForIAP ? { onGetMore, onDecline } : {});
    return false;
  };

  // What the player sees of it

  readonly confirmPurchaseWithCoins = (
    packageModel: PackageModel,
    confirmation?: PurchaseConfirmation | null,
  ): Promise<boolean | undefined> => this.dialogs.confirm(packageModel, confirmation);

  /** For a package whose price has changed since the player has seen it. Says so where the coins are too few for it. */
  readonly confirmNewPrice = async (packageModel: PackageModel): Promise<boolean> => {
    const isSamePlayer = samePlayer();
    const { coin_cost = 0 } = packageModel;
    if (this.economyStore.coinBalance < coin_cost) {
      void showInsufficientCoinsDialog({ onGetMore: null });
      return false;
    }
    const title = loc('store_price_changed_title');
    const message = sprintf(loc('store_price_changed_body'), coin_cost);
    return (await this.store.confirmPurchaseWithCoins(packageModel, { title, message })) === true && isSamePlayer();
  };

  /** Settles when the player has seen what they have got. */
  readonly showSuccessDialog = async (packageModel: PackageModel, onPressOk?: () => unknown): Promise<void> => {
    const season = DependencyContainer.find(ScreenStoreTypes.SeasonPass);
    // A season's pass holds nothing that could be drawn: the season knows what it brings.
    if (!season || !this.store.isSeasonPassPremium(packageModel))
      return this.dialogs.showSuccess(packageModel, onPressOk);
    const isSamePlayer = samePlayer();
    await season.celebratePass(packageModel);
    if (isSamePlayer()) DependencyContainer.find(ScreenStoreTypes.RateMe)?.handleStorePurchaseSuccess();
    onPressOk?.();
    return undefined;
  };
}
