/*
 * Holds the two dialogs around buying the rest of a tile set: the question beforehand and the bad
 * news afterwards. Neither buys anything itself. The first hands the decision to its caller
 * through onConfirm, and the second only turns the outcome it is given into a text.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import './texts/tileDialogTexts';
import { TileLetter } from '../controls/TileLetter';

interface BuyRestDialogProps {
  tilesetId: string;
  price: number;
  /**
   * Used twice in the message: as the count that loc is given to choose the wording, and as the
   * number that sprintf puts into it.
   */
  quantity: number;
  /**
   * Runs when the main button is pressed. The purchase itself is up to the caller.
   */
  onConfirm: () => void;
}

/** Asks whether the player wants to pay the price of what is missing. */
export const BuyRestDialog = observer(function BuyRestDialog(props: BuyRestDialogProps) {
  const { onConfirm, price, quantity, tilesetId } = props;
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  // The title shows the whole name and the tile its first character, which is undefined for an
  // empty name.
  const name = customTilesStore.nameOfTileset(tilesetId);
  return (
    <StandardDialog
      title={sprintf(loc('tile_buy_rest_title'), name)}
      message={sprintf(loc('tile_buy_rest_message', { count: quantity }), quantity)}
      middleContent={<TileLetter customTilesetId={tilesetId} letter={name[0]} tileSize={90} />}
      middleContentStyle={styles.tile}
      buttonText={<PriceLabel text={loc('store_buy')} price={price} />}
      onPress={onConfirm}
      secondaryButtonText={loc('lrm3_bundle_cancel_button')}
      inventoryBarType={InventoryBarType.CoinsOnly}
    />
  );
});

/** Says what has become of the coins. Without an answer from the server that is unknown. */
export const BuyRestFailedDialog = observer(function BuyRestFailedDialog({ wasRefused }: { wasRefused: boolean }) {
  return (
    <StandardDialog
      title={loc('tile_buy_rest_failed_title')}
      message={loc(wasRefused ? 'tile_buy_rest_failed' : 'tile_buy_rest_unanswered')}
      buttonText={loc('dialog_ok')}
    />
  );
});

const styles = StyleSheet.create({ tile: { alignItems: 'center' } });
