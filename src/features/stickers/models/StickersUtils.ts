import { type PackageModel, PackageType } from '@/features/economy';

type Contents = { readonly package_products?: PackageModel['package_products'] | undefined };

/** Questions to packages. */
export const StickersUtils = {
  /** Whether a package names a set of stickers and orders them. */
  isStickerSet(found: PackageModel | null | undefined): found is PackageModel {
    const ordering = found?.client_configs?.ordering;
    return (
      found?.type === PackageType.StickerSet &&
      found.localizedPackageName !== '' &&
      Array.isArray(ordering) &&
      ordering.length > 0
    );
  },

  containsSticker: ({ package_products }: Contents, stickerId: string): boolean =>
    package_products?.some(({ product }) => product.product_identifier === stickerId) ?? false,
};
