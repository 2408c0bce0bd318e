/*
 * Decides which kind of picture one string stands for and hands it to the matching component. The
 * checks run from the most certain to the least, and a product's id is what remains when none of
 * them fits.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import type { DynamicThumbnailProps } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import PackageThumbnail from './PackageThumbnail';
import { ProductThumbnail } from './ProductThumbnail';

/** The picture behind an address, a package's id or the name of its picture, or a product's id. */
const DynamicThumbnail = observer((props: DynamicThumbnailProps) => {
  const { assetUrl, forceUsePackageThumbnail, context, style, resizeMode } = props;
  const packageModel = DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(assetUrl);
  if (!assetUrl) return null;
  if (/^http/i.test(assetUrl))
    return <RemoteImage uri={assetUrl} resizeMode={resizeMode} style={[styles.whole, style]} />;
  // A known package wins even when the flag below is set. The flag matters only for a string the
  // store does not know as a package, which is then taken as a picture's name.
  if (packageModel) return <PackageThumbnail packageModel={packageModel} style={style} />;
  if (forceUsePackageThumbnail) return <PackageThumbnail thumbnailImage={assetUrl} style={style} />;
  return <ProductThumbnail productIdentifier={assetUrl} context={context} style={style} resizeMode={resizeMode} />;
});
export default DynamicThumbnail;

const styles = StyleSheet.create({ whole: { width: '100%', height: '100%' } });
