/*
 * Lays a package out as a row: picture on the left, texts in the middle, price button on the
 * right. The caller may replace the name and add a note; the rest comes from the package and the
 * screen store. A press hands the whole package to the caller.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { getPackageImage, type PackageModel } from '@/features/economy';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import { PriceButton } from '../controls/PriceButton';
import type { OnBuyPackage } from './StorePackageCell';

interface StoreWideCellProps {
  package: PackageModel;
  /**
   * Replaces the package name. Only null or undefined falls back, so an empty string would stay as
   * it is.
   */
  name?: string | undefined;
  /**
   * Drawn inside a Text, so it should be words or inline text. A falsy note leaves out the whole
   * line.
   */
  note?: ReactNode;
  onBuyButtonPressed: OnBuyPackage;
}

/** A package across the whole width, with a word on it: in small stores, and where it stands alone. */
export const StoreWideCell = observer(
  ({ package: packageModel, name, note, onBuyButtonPressed }: StoreWideCellProps) => {
    const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
    const thumbnail = storeScreenStore.uriForThumbnail(packageModel) ?? getPackageImage(packageModel.thumbnail_image);
    return (
      <View style={styles.cell}>
        <View style={styles.picture}>
          <Image source={thumbnail} resizeMode="contain" style={styles.art} />
        </View>
        <View style={styles.texts}>
          <FittingText numberOfLines={2} style={styles.name}>
            {name ?? storeScreenStore.nameForPackage(packageModel)}
          </FittingText>
          {note ? <Text style={styles.note}>{note}</Text> : null}
        </View>
        <PriceButton packageModel={packageModel} onPress={() => onBuyButtonPressed(packageModel)} />
      </View>
    );
  },
);

/**
 * The texts take all the width that the picture and the button leave. The art of 62 with 8 above
 * and below comes to 78, so the minimum height of 84 decides for short texts.
 */
const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 84,
    paddingHorizontal: 14,
    paddingVertical: 8,
  },
  picture: { alignItems: 'center', width: 68 },
  art: { width: 68, height: 62 },
  texts: { flex: 1 },
  name: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 22, color: NeutralColors.quillInk },
  note: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 20, color: semantic.quietText },
});
