/*
 * Wraps the standard dialog with header in the look of a collection: its background image or
 * border colour, its light or dark top, its logo and, on request, the balance of its first coin.
 * The other collection dialogs pass their content and buttons through it. Frame props that are not
 * handled here travel on untouched, and what this component sets is applied after them, so the
 * look cannot be overridden by a caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import type { CoinProductModel } from '@/features/economy';
import { DialogInventoryBar, InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { DialogTheme } from '@/ui/dialog/standard/DialogTheme';
import {
  StandardDialogWithHeader,
  type StandardDialogWithHeaderProps,
} from '@/ui/dialog/standard/StandardDialogWithHeader';
import { CollectionLogoWithBanner } from '../cards/CollectionLogoWithBanner';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionTheme } from '../models/collectionTheme';
import '../texts/collectionTexts';

/** What the player has of a collection's coins, above a dialog about them. */
export const CollectionDialogInventoryBar = ({ collectionCoin }: { collectionCoin: CoinProductModel | undefined }) => {
  // A collection may have no coin at all; the defaults keep the destructuring from throwing and
  // give the bar strings in any case.
  const { imageSource = '', product_identifier = '' } = collectionCoin ?? {};
  return (
    <DialogInventoryBar
      inventoryBarType={InventoryBarType.CollectionCoinsOnly}
      collectionCoinInfo={{ imageSource, product_identifier }}
    />
  );
};

/**
 * An explicit list, so that the themes, the header and the inventory bar of the standard dialog
 * stay out of a caller's reach.
 */
type FrameProps = Pick<
  StandardDialogWithHeaderProps,
  | 'buttonProps'
  | 'forceFlow'
  | 'message'
  | 'onClosePress'
  | 'onPress'
  | 'onPressSecondary'
  | 'secondaryButtonProps'
  | 'secondaryButtonText'
  | 'secondaryButtonType'
  | 'subtitle'
  | 'title'
  | 'topOverflowContentHeight'
>;

export interface CollectionsBaseDialogProps extends FrameProps {
  collection: CollectionModel;
  /**
   * A finished node and not a function, in spite of its name.
   */
  renderContent?: ReactNode;
  renderContentStyle?: StandardDialogWithHeaderProps['middleContentStyle'];
  /** Stands over the card's upper edge, in place of the collection's name. */
  topOverflowContent?: ReactNode;
  /**
   * The default label is used only when this is undefined; an owner who wants no button sets
   * hidePrimaryButton instead.
   */
  buttonText?: ReactNode;
  /**
   * Drops label, handler and button props together.
   */
  hidePrimaryButton?: boolean;
  displayCoinInventoryBar?: boolean;
}

/** Its logo and what hangs below it. */
const kLogoHeight = 103;

/** A dialog in the colours of a collection. */
export function CollectionsBaseDialogWithBackgroundImage({
  buttonProps,
  buttonText = loc('collection_dialog_button'),
  collection,
  displayCoinInventoryBar = false,
  hidePrimaryButton = false,
  onPress,
  renderContent,
  renderContentStyle,
  topOverflowContent,
  topOverflowContentHeight = kLogoHeight,
  ...props
}: CollectionsBaseDialogProps) {
  // The border colour doubles as the header's fill when there is no background image.
  const { dialogBorder, theme } = collection.collectionThemeConfig;
  const background = collection.getAssetSourceByKey('dialog_background');
  // For the button, disabled is worked out first and buttonProps is spread over it, so a caller
  // can overrule it. The logo replaces overflow content that is null or undefined, but not false.
  // Themes other than Light count as dark for the top, while the bottom is light in both cases.
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="CollectionsBaseDialogWithBackgroundImage"
      {...props}
      {...(background ? { headerImage: background } : {})}
      headerContent={!background && <View style={[StyleSheet.absoluteFill, { backgroundColor: dialogBorder }]} />}
      topTheme={theme === CollectionTheme.Light ? DialogTheme.Light : DialogTheme.Dark}
      bottomTheme={DialogTheme.Light}
      topOverflowContent={topOverflowContent ?? <CollectionLogoWithBanner collection={collection} />}
      topOverflowContentHeight={topOverflowContentHeight}
      middleContent={renderContent}
      middleContentStyle={renderContentStyle}
      inventoryBar={
        displayCoinInventoryBar && <CollectionDialogInventoryBar collectionCoin={collection.collection_coins[0]} />
      }
      {...(!hidePrimaryButton && { buttonText, onPress, buttonProps: { disabled: !onPress, ...buttonProps } })}
    />
  );
}
