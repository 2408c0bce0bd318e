import type { RefLookupFunction } from 'serializr';
import { runInAction } from 'mobx';
import { custom, type Schema } from '@/core/model';
import type { CoinProductModel, CoinProductRecord, EconomyStore } from '@/features/economy';

interface Restore {
  readonly economyStore: EconomyStore;
}

/** Coins and prices of a collection are products of the economy, which need not remember them from one launch to the next. */
export class CollectionUtils {
  /** For records that refer to a coin, restored with the economy store. */
  static readonly findCoinProduct: RefLookupFunction = (productId, found, { args }) =>
    found(null, (args as Restore).economyStore.getOrAddCoinProduct(productId));

  /** Makes a collection's coin known to the economy, whose own record of it is the newer one. */
  static keepCoin(economyStore: EconomyStore, record: CoinProductRecord): CoinProductModel {
    const id = record.product_identifier!;
    runInAction(() => economyStore.collectionCoinIds.add(id));
    const known = economyStore.productMap.get(id);
    return known?.product_type ? known : economyStore.updateCoinProduct(record);
  }

  /** Coins with all that the server has said of them. */
  static readonly coins = (): Schema =>
    custom(
      (coins: readonly CoinProductModel[]) =>
        coins.map(({ client_configs, product_identifier, product_name, product_type }) => ({
          client_configs,
          product_identifier,
          product_name,
          product_type,
        })),
      (records, { args }) =>
        (records as readonly CoinProductRecord[]).map(record =>
          CollectionUtils.keepCoin((args as Restore).economyStore, record),
        ),
    );
}
