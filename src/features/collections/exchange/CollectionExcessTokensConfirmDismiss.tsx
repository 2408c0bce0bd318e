/*
 * Asks once more before coins are given up. The main button has no handler here and so changes
 * nothing, while the secondary one confirms the loss. The dialog does none of the work itself.
 */
import { Image, StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import type { CollectionModel } from '../models/CollectionModel';

interface CollectionExcessTokensConfirmDismissProps {
  collection: CollectionModel;
  /**
   * Runs on the secondary button only. The caller tracks, closes the exchange dialog and expires
   * the coins in it.
   */
  onConfirmLose: () => void;
}

/** Whether the player means it: coins that are given up bring nothing. */
export const CollectionExcessTokensConfirmDismiss = ({
  collection,
  onConfirmLose,
}: CollectionExcessTokensConfirmDismissProps) => (
  <StandardDialog
    forceFlow
    topOverflowContent={
      <Image
        source={{ uri: collection.collection_coins[0]?.imageSource ?? '' }}
        resizeMode="contain"
        style={styles.coin}
      />
    }
    title={loc('collection_excess_tokens_dismiss_title')}
    message={loc('collection_excess_tokens_dismiss_body')}
    buttonText={loc('collection_excess_tokens_dismiss_cta')}
    secondaryButtonText={loc('collection_excess_tokens_dismiss_secondary_cta')}
    onPressSecondary={onConfirmLose}
  />
);

const styles = StyleSheet.create({ coin: { width: 130, height: 130 } });
