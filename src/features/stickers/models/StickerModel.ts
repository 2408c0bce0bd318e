import { action, observableRef } from 'mobx';
import { CoinProductModel, type FeatureSource, SecondaryViewableCustomizationModel } from '@/features/economy';

/** A sticker: its product, as screens want it. Nothing is copied, so that a new name shows at once. */
export class StickerModel extends SecondaryViewableCustomizationModel {
  @observableRef accessor coinProduct = new CoinProductModel();

  @action update(coinProduct: CoinProductModel): void {
    if (coinProduct !== this.coinProduct) this.coinProduct = coinProduct;
  }

  getViewableCustomization(): CoinProductModel {
    return this.coinProduct;
  }

  @action acknowledgedInInventory(hasSeen: boolean): void {
    this.coinProduct.acknowledgedInInventory = hasSeen;
  }

  get isAcknowledgedInInventory(): boolean {
    return this.coinProduct.acknowledgedInInventory;
  }

  get stickerId(): string {
    return this.coinProduct.product_identifier;
  }

  /** Empty where it has no picture. */
  get imageUrl(): string {
    return this.coinProduct.imageSource;
  }

  get displayName(): string {
    return this.coinProduct.localizedProductName;
  }

  get featureSource(): FeatureSource {
    return this.coinProduct.featureSource;
  }
}
