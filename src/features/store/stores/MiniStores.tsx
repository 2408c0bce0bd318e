import type { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import type { RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { kStoreCoinProductId } from '@/core/catalogue/productIds';
import { loc } from '@/core/text/loc';
import type { PackageModel } from '@/features/economy';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { featurePart } from '@/ui/featurePart';
import type { MiniStoreDialogProps, Wanted } from '../dialogs/MiniStoreDialog';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { CoinMinistoreSource, InstantBuyTaxonomy, MinistoreContext } from '../StoreTaxonomy';
import { packagePrefixForProductId } from './packagePrefixForProductId';
import { codeOf, isSoloChallengePurchase } from './Purchases';
import type { StoreScreenStore } from './StoreScreenStore';

const MiniStoreDialog = featurePart('MiniStoreDialog', () => import('../dialogs/MiniStoreDialog'));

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

const coinCountInPackage = (packageModel: PackageModel): number =>
  packageModel.package_products
    .filter(({ product }) => product.product_identifier === kStoreCoinProductId)
    .reduce((sum, { quantity }) => sum + quantity, 0);

const contexts: ReadonlyMap<string, MinistoreContext> = new Map([
  ['GuildsTrophyBoostPurchase', MinistoreContext.GuildsTrophyBoost],
  ['GuildsStore', MinistoreContext.GuildsStore],
]);

/** Small stores, which open over whatever the player is doing, and the board's own price buttons. */
export class MiniStores {
  constructor(
    private readonly store: StoreScreenStore,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly bundleStore = inject(DomainStoreTypes.Bundles),
    private readonly offersStore = inject(DomainStoreTypes.Offers),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {}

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

  private readonly purchaseOneProductInstantly = async (productId: string): Promise<boolean> => {
    const single = this.getSingleMinistoreProductPackage(productId);
    if (!single) return false;
    if (this.economyStore.coinBalance >= (single.coin_cost ?? 0)) {
      return this.store.purchasePackageDirectly(single, InstantBuyTaxonomy.iapQuickHits, kSpinnerDelay);
    }
    const buyCoins: OnBuy = packageModel => this.onBuyButtonPressed(packageModel);
    const { CoinsOnly } = InventoryBarType;
    const { GameboardWallet } = CoinMinistoreSource;
    this.showMinistore(kStoreCoinProductId, buyCoins, null, CoinsOnly, GameboardWallet, undefined, single);
    return false;
  };

  /** The package that the board's price belongs to. */
  readonly getSingleMinistoreProductPackage = (productId: string): PackageModel | undefined => {
    if (!packagePrefixForProductId(productId)) return undefined;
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

  /** Sells coins to somebody who lacks them, and says how many are missing. */
  readonly showCoinsFor = (missingFor: Wanted, context?: string, skipSuccessDialog?: boolean) => {
    const buy: OnBuy = chosen => this.onBuyButtonPressed(chosen, context, skipSuccessDialog);
    return this.showMinistore(kStoreCoinProductId, buy, null, InventoryBarType.CoinsOnly, null, context, missingFor);
  };

  readonly showDefaultMinistoreFromGameboard = (
    productId: string,
    context?: string,
    inventoryBarType?: InventoryBarType,
  ): void => {
    const onBuy: OnBuy = packageModel => this.onBuyButtonPressed(packageModel, context);
    this.showMinistore(productId, onBuy, null, inventoryBarType, CoinMinistoreSource.GameboardWallet);
  };

  private showMinistore(
    productId: string,
    onBuyPackage: OnBuy,
    onCancel?: (() => unknown) | null,
    inventoryBarType?: InventoryBarType,
    premiumSource?: CoinMinistoreSource | null,
    context?: string,
    missingFor?: Wanted,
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

  readonly showMinistoreForPackageIds = (
    packageIds: readonly string[],
    context?: string,
    onBuy?: OnBuy | null,
    onCancel?: (() => unknown) | null,
    inventoryBarType?: InventoryBarType,
    premiumSource?: CoinMinistoreSource | null,
  ): void => {
    const packages = packageIds.flatMap(id => this.economyStore.getPackageModel(id) ?? []);
    const onBuyPackage: OnBuy = packageModel => {
      onBuy?.(packageModel);
      return this.onBuyButtonPressed(packageModel, context);
    };
    this.showMinistoreForPackages({ packages, onBuyPackage, onCancel, inventoryBarType, premiumSource, context });
  };

  readonly showMinistoreForPackages = ({
    inventoryBarType = InventoryBarType.Full,
    ...request
  }: Omit<MiniStoreDialogProps, 'ministoreContext' | 'isPremiumMiniStore' | 'inventoryBarType'> & {
    readonly inventoryBarType?: InventoryBarType | undefined;
  }) => {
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
  };

  private shouldShowPremiumCoinsMiniStoreDialog(productId: string | null | undefined): boolean {
    return this.store.isMiniStorePremiumOffersEnabled && productId === kStoreCoinProductId;
  }

  /** The cheapest bundle or offer with coins in it: it stands below the packs of coins. */
  get premiumCoinOffer(): PackageModel | undefined {
    const offers = this.store.storePackages.filter(
      each =>
        coinCountInPackage(each) > 0 &&
        (this.offersStore.isPackageOffer(each.package_identifier) ||
          this.bundleStore.isPackageBundle(each.package_identifier)),
    );
    return offers.toSorted((a, b) => (a.usd_cost ?? 0) - (b.usd_cost ?? 0))[0];
  }

  private ministoreContextFromContextString(context: string | undefined): MinistoreContext {
    if (isSoloChallengePurchase(context)) return MinistoreContext.SoloChallenge;
    return contexts.get(context ?? '') ?? MinistoreContext.Default;
  }

  /** At most three, but for power-ups whose packages the experiment names. */
  readonly ministorePackagesForKey = (productId: string): readonly PackageModel[] => {
    const candidates = this.store.packagesForProduct(productId);
    const firstOnes = candidates.slice(0, kMostPackages);
    if (productId !== kStoreCoinProductId) {
      const ids = this.store.experiment.getVariable('ministore_powerup_packages')[productId] ?? [];
      const named = ids.flatMap(id => this.economyStore.getPackageModel(id) ?? []);
      return named.length > 0 ? named : firstOnes;
    }
    const ends = this.store.experiment.getVariable('ministore_ordering');
    const named = ends.flatMap(end => candidates.find(({ package_identifier: id }) => id.endsWith(end)) ?? []);
    return named.length === kMostPackages ? named : firstOnes;
  };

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
    return this.store.purchasePackage(packageModel, getCoins, context, true, null, skipSuccessDialog);
  };
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.InstantBuyRequested]: [request: InstantBuyRequest];
  }
}
