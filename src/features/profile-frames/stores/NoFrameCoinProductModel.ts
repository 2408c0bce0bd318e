import { CoinProductModel, CoinProductType, kDefaultProfileFrameId } from '@/features/economy';

/** Stands among the player's frames, for those who want none. */
export class NoFrameCoinProductModel extends CoinProductModel {
  constructor() {
    super({
      product_identifier: kDefaultProfileFrameId,
      product_name: '',
      product_type: CoinProductType.ProfileFrame,
    });
  }
}
