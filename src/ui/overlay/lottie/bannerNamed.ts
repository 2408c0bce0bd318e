import { BannerColors } from '../../theme/featureColours';
import { ribbonAnimation, ribbonIn } from './ribbonAnimation';

const banners = new Map([
  ['default', ribbonAnimation],
  ['green', ribbonIn(BannerColors.green)],
  ['pink', ribbonIn(BannerColors.pink)],
]);

/** The app's own ribbon that a server means; nothing for any other name. */
export const bannerNamed = (name: string | undefined) => banners.get(name?.toLowerCase() ?? '');
