/*
 * Shows the picture and the counted name of collection coins, and a button to their collection
 * while one is active. The product's identifier leads to the collection through the collections
 * store. A press closes the surrounding tooltip first and then opens the collection.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { PackageProductInstanceModel } from '@/features/economy';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import { HighlightText } from '@/ui/controls/HighlightText';
import { countedName } from '../../models/countedName';
import '../../claims/texts/claimTexts';

/** Coins of a collection, in the tooltip of a reward, and the way to what they unlock as long as it runs. */
export const CollectionCoins = observer(function CollectionCoins({
  contents,
}: {
  contents: PackageProductInstanceModel;
}) {
  const tooltip = useDialogController();
  const { imageSource, product_identifier } = contents.product;
  // The store is looked up with find and may be missing; then no collection is found, and the
  // coins appear without a button.
  const screens = DependencyContainer.find(ScreenStoreTypes.Collections);
  const collection = screens?.getActiveCollectionByCollectionCoinIdentifier(product_identifier);
  const open = async () => {
    // Awaited, so that the collection is not opened before the tooltip's dismissal has finished.
    // Outside a dialog there is no controller, and this step falls away.
    await tooltip?.dismiss();
    // Uses the collection found when the button was drawn, and does not look it up again after the
    // wait.
    if (collection) await screens?.displayCollection(collection, true);
  };
  return (
    <View style={styles.coins}>
      {imageSource ? <RemoteImage uri={imageSource} resizeMode="contain" style={styles.coin} /> : null}
      <HighlightText baseTextStyle={styles.text}>{countedName(contents) ?? ''}</HighlightText>
      {collection && (
        <StandardSecondaryButton buttonSize="small" disableUpperCasing onPress={open}>
          {loc('collection_navigate_button')}
        </StandardSecondaryButton>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  coins: { alignItems: 'center', gap: 6 },
  coin: { width: 40, height: 40 },
  text: { ...Fonts.label2, color: NeutralColors.quillInk, textAlign: 'center' },
});
