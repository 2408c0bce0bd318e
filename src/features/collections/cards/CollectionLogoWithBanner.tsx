/*
 * Stacks a collection's logo above a banner with a translated heading. Both pictures come from the
 * collection's own assets by key. Where an asset is absent an empty source takes its place, and
 * the fixed sizes in the styles keep the layout as it is.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { CollectionModel } from '../models/CollectionModel';

/** The collection's logo at the head of a dialog. */
export const CollectionLogoWithBanner = observer(function CollectionLogoWithBanner({
  collection,
}: {
  collection: CollectionModel;
}) {
  return (
    <View style={styles.whole}>
      <Image
        source={collection.getAssetSourceByKey('collection_overlay_header_logo') ?? {}}
        alt={collection.localizedCollectionName}
        resizeMode="contain"
        style={styles.logo}
      />
      <ImageBackground
        source={collection.getAssetSourceByKey('dialog_banner') ?? {}}
        resizeMode="contain"
        style={styles.banner}
      >
        <FittingText numberOfLines={1} style={styles.text}>
          {loc('collection_dialog_header')}
        </FittingText>
      </ImageBackground>
    </View>
  );
});

/**
 * The padding of 3 leaves 23 of the banner's 26 points. A text line of 18 is centred in those,
 * with 2.5 above it and 5.5 below, so it sits 1.5 points higher than the true middle.
 */
const styles = StyleSheet.create({
  whole: { alignItems: 'center' },
  logo: { width: 217, height: 58 },
  banner: { width: 218, height: 26, alignItems: 'center', justifyContent: 'center', paddingBottom: 3 },
  text: { fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 18, color: NeutralColors.white },
});
