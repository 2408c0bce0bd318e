import { CoinProductType, type PackageModel } from '@/features/economy';

/** Whether a package sells a profile frame: then the player is shown in it. */
export const isFrame = ({ firstProduct }: PackageModel): boolean =>
  firstProduct?.product_type === CoinProductType.ProfileFrame;
