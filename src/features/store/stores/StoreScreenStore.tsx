import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import type { RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { nativeModule } from '@/core/native/nativeModule';
import { kStoreCoinProductId } from '@/core/catalogue/productIds';
import { loc } from '@/core/text/loc';
import type { PackageModel } from '@/features/economy';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { featurePart } from '@/ui/featurePart';
import type { MiniStoreDialogProps } from '../dialogs/MiniStoreDialog';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { CoinMinistoreSource, InstantBuyTaxonomy, MinistoreContext } from '../StoreTaxonomy';
import { codeOf, StorePurchases } from './StorePurchases';

const MiniStoreDialog = featurePart<MiniStoreDialogProps>('MiniStoreDialog');
MiniStoreDialog.register(() => import('../dialogs/MiniStoreDialog'));

interface InstantBuyRequest {
  readonly productKey: string;
  readonly callbackId?: string | number;
}

/** What the app calls a request without an answer. */
const kNoResponse = 601;
/** In milliseconds. Most purchases are over by then. */
const kSpinnerDelay = 2500;

type OnBuy = (packageModel: PackageModel) => unknown;

const kMostPackages = 3;

const contexts: ReadonlyMap<string, MinistoreContext> = new Map([
  ['GuildsTrophyBoostPurchase', MinistoreContext.GuildsTrophyBoost],
  ['GuildsStore', MinistoreContext.GuildsStore],
]);

/** The store: what is on sale, how it is bought, and its small stores, which open over whatever the player is doing. */
export class StoreScreenStore extends StorePurchases {
  constructor(...services: ConstructorParameters<typeof StorePurchases>) {
    super(...services);
    this.awaitDependenciesAndInit([this.economyStore, this.bundleStore, this.offersStore, this.optimizationStore]);
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.InstantBuyRequested, this.handleInstantBuy);
    this.eventEmitterService.addListener(HybridAppEvents.CoinsButtonPressed, () =>
      this.showDefaultMinistoreFromGameboard(kStoreCoinProductId, undefined, InventoryBarType.CoinsOnly),
    );
  }

  // On the board

  /** The board has shown the price, and waits for the answer. */
  readonly handleInstantBuy = async ({ productKey, callbackId }: InstantBuyRequest): Promise<void> => {
    const answer = (text: string) => {
      if (callbackId !== undefined) nativeModule<RNGameboardBridge>('RNGameboardBridge')?.callback?.(callbackId, text);
    };
    try {
      answer(String(await this.purchaseOneProductInstantly(productKey)));
    } catch (error) {
      const code = codeOf(error);
      const errorCode = code === undefined || typeof code === 'number' ? code : kNoResponse;
      answer(JSON.stringify({ error: { errorCode } }));
    }
  };

  readonly purchaseOneProductInstantly = async (productId: string): Promise<boolean> => {
    const single = this.getSingleMinistoreProductPackage(productId);
    if (!single) return false;
    if (this.economyStore.coinBalance >= (single.coin_cost ?? 0)) {
      return this.purchasePackageDirectly(single, InstantBuyTaxonomy.iapQuickHits, kSpinnerDelay);
    }
    const buyCoins: OnBuy = packageModel => this.onBuyButtonPressed(packageModel);
    const { CoinsOnly } = InventoryBarType;
    const { GameboardWallet } = CoinMinistoreSource;
    this.showMinistore(kStoreCoinProductId, buyCoins, null, CoinsOnly, GameboardWallet, undefined, single);
    return false;
  };

  /** The package that the board's price belongs to. */
  readonly getSingleMinistoreProductPackage = (productId: string): PackageModel | undefined => {
    if (!this.packagePrefixForProductId(productId)) return undefined;
    return this.ministorePackagesForKey(productId).find(
      ({ package_products: products }) => products.length === 1 && products[0]?.quantity === 1,
    );
  };

  // Small stores

  readonly showDefaultMinistore = (
    productId: string,
    context?: string,
    inventoryBarType?: InventoryBarType,
    skipSuccessDialog?: boolean,
  ) =>
    this.showMinistore(
      productId,
      packageModel => this.onBuyButtonPressed(packageModel, context, skipSuccessDialog),
      null,
      inventoryBarType,
      null,
      context,
    );

  readonly showDefaultMinistoreFromGameboard = (
    productId: string,
    context?: string,
    inventoryBarType?: InventoryBarType,
  ): void => {
    const onBuy: OnBuy = packageModel => this.onBuyButtonPressed(packageModel, context);
    this.showMinistore(productId, onBuy, null, inventoryBarType, CoinMinistoreSource.GameboardWallet);
  };

  showMinistore(
    productId: string,
    onBuyPackage: OnBuy,
    onCancel?: (() => unknown) | null,
    inventoryBarType?: InventoryBarType,
    premiumSource?: CoinMinistoreSource | null,
    context?: string,
    missingFor?: PackageModel,
  ) {
    const packages = this.ministorePackagesForKey(productId);
    return this.showMinistoreForPackages({
      packages,
      onBuyPackage,
      onCancel,
      inventoryBarType,
      productId,
      premiumSource,
      context,
      missingFor,
    });
  }

  showMinistoreForPackageIds(
    packageIds: readonly string[],
    context?: string,
    onBuy?: OnBuy | null,
    onCancel?: (() => unknown) | null,
    inventoryBarType?: InventoryBarType,
    premiumSource?: CoinMinistoreSource | null,
  ): void {
    const packages = packageIds.flatMap(id => this.economyStore.getPackageModel(id) ?? []);
    const onBuyPackage: OnBuy = packageModel => {
      onBuy?.(packageModel);
      return this.onBuyButtonPressed(packageModel, context);
    };
    this.showMinistoreForPackages({ packages, onBuyPackage, onCancel, inventoryBarType, premiumSource, context });
  }

  showMinistoreForPackages({
    inventoryBarType = InventoryBarType.Full,
    ...request
  }: Omit<MiniStoreDialogProps, 'ministoreContext' | 'isPremiumMiniStore' | 'inventoryBarType'> & {
    readonly inventoryBarType?: InventoryBarType | undefined;
  }) {
    const { packages, productId, context } = request;
    if (packages.length === 0 || packages.length > kMostPackages) {
      const count = packages.length > 0 ? 'Too Many' : 'No';
      return this.dialogUIStore.show(() => (
        <ErrorDialog
          loggingTag="StoreScreenStore"
          title={loc('store_error_generic_error_title')}
          message={loc('store_error_store_loading_error_message')}
          debugMessage={`${count} packages available for product ${String(productId)}`}
        />
      ));
    }
    return this.dialogUIStore.show(() => (
      <MiniStoreDialog
        {...request}
        inventoryBarType={inventoryBarType}
        isPremiumMiniStore={this.shouldShowPremiumCoinsMiniStoreDialog(productId)}
        ministoreContext={this.ministoreContextFromContextString(context)}
      />
    ));
  }

  shouldShowPremiumCoinsMiniStoreDialog(productId: string | null | undefined): boolean {
    return this.isMiniStorePremiumOffersEnabled && productId === kStoreCoinProductId;
  }

  /** The cheapest bundle or offer with coins in it: it stands below the packs of coins. */
  get premiumCoinOffer(): PackageModel | undefined {
    const offers = this.storePackages.filter(
      each =>
        this.coinCountInPackage(each) > 0 &&
        (this.offersStore.isPackageOffer(each.package_identifier) ||
          this.bundleStore.isPackageBundle(each.package_identifier)),
    );
    return offers.toSorted((a, b) => (a.usd_cost ?? 0) - (b.usd_cost ?? 0))[0];
  }

  ministoreContextFromContextString(context: string | undefined): MinistoreContext {
    if (this.isSoloChallengePurchase(context)) return MinistoreContext.SoloChallenge;
    return contexts.get(context ?? '') ?? MinistoreContext.Default;
  }

  /** At most three, but for power-ups whose packages the experiment names. */
  ministorePackagesForKey(productId: string): readonly PackageModel[] {
    const candidates = this.packagesForProduct(productId);
    const firstOnes = candidates.slice(0, kMostPackages);
    if (productId !== kStoreCoinProductId) {
      const ids = this.experiment.getVariable('ministore_powerup_packages')[productId] ?? [];
      const named = ids.flatMap(id => this.economyStore.getPackageModel(id) ?? []);
      return named.length > 0 ? named : firstOnes;
    }
    const ends = this.experiment.getVariable('ministore_ordering');
    const named = ends.flatMap(end => candidates.find(({ package_identifier: id }) => id.endsWith(end)) ?? []);
    return named.length === kMostPackages ? named : firstOnes;
  }

  /**
   * What the price buttons of all small stores do. Players who lack coins can buy some, and then return to the first
   * purchase.
   */
  readonly onBuyButtonPressed = (
    packageModel: PackageModel,
    context: string = Taxonomy.gameboardStore,
    skipSuccessDialog?: boolean,
  ): Promise<boolean> => {
    const buy: OnBuy = chosen => this.onBuyButtonPressed(chosen, context, skipSuccessDialog);
    const { OutOfCoins } = CoinMinistoreSource;
    const getCoins = () =>
      this.showMinistore(kStoreCoinProductId, buy, null, InventoryBarType.CoinsOnly, OutOfCoins, context, packageModel);
    return this.purchasePackage(packageModel, getCoins, context, true, null, skipSuccessDialog);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    StoreScreenStore: StoreScreenStore;
  }
}
