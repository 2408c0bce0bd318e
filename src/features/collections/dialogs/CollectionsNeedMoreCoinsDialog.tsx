/*
 * Tells the player how to earn more of a collection's coins and takes them there. The list comes
 * from coinSourcesOf, read during rendering, so a row vanishes once its source has paid out.
 * Pressing a row tracks the click, closes this dialog and only then opens the place where the
 * coins are earned. The same dialog serves a player who lacks coins for a certain thing and one
 * who just wants more.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, semantic } from '@/ui/theme/tokens';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import { CollectionsBaseDialogWithBackgroundImage } from './CollectionsBaseDialogWithBackgroundImage';
import { type CoinSource, coinSourcesOf } from './coinSources';

interface CollectionsNeedMoreCoinsDialogProps {
  collection: CollectionModel;
  /** What the player wants. */
  collectionItem?: CollectionItemModel | undefined;
  /** They want more coins, for nothing in particular. */
  generic?: boolean;
}

/**
 * Typed over the keys of CoinSource, so a new kind of source does not compile until it has a title
 * here.
 */
const titles: Readonly<Record<CoinSource['key'], string>> = {
  event: 'collection_source_event',
  goals: 'collection_source_goals',
  season: 'collection_source_season',
};

/** Says what pays the coins of a collection, and leads there. */
export const CollectionsNeedMoreCoinsDialog = observer(function CollectionsNeedMoreCoinsDialog({
  collection,
  collectionItem,
  generic = false,
}: CollectionsNeedMoreCoinsDialogProps) {
  const { collectionCoinBalance, getLocalizedNameForItem } = DependencyContainer.get(ScreenStoreTypes.Collections);
  // Balance and tracking refer to the first coin of the collection, even if it has several.
  const balance = collectionCoinBalance(collection.collection_coins[0]);
  // What analytics record as the reason: "generic" wins over a thing that was passed as well, and
  // without either it is empty.
  const wanted = generic ? 'generic' : (collectionItem?.product_identifier ?? '');
  // Sent once, with the balance at opening; the clicks below carry the balance of the latest
  // render.
  useMountEffect(() => CollectionsTaxonomy.trackCollectionGetMoreTokensDialogView(balance, collection.id, wanted));
  const sources = coinSourcesOf(collection);
  const noteClick = (key: string) =>
    CollectionsTaxonomy.trackCollectionGetMoreTokensDialogClick(balance, collection.id, wanted, key);
  // May be missing; the base dialog then shows the collection's logo in its place, still at the
  // height of kPack.
  const pack = collection.getAssetSourceByKey('icon_collection_coin_pack');
  // Gives the price and the balance, not the difference: for a thing that costs 50 and a balance
  // of 20, sprintf receives the name, 50 and 20, and the translations rely on that order. Without
  // a thing it is undefined and there is no subtitle.
  const missing =
    collectionItem &&
    sprintf(
      loc('collection_more_coins_missing'),
      getLocalizedNameForItem(collectionItem),
      collectionItem.cost?.cost ?? 0,
      balance,
    );
  // The empty onPress is deliberate: without a handler the base dialog would disable the main
  // button.
  return (
    <CollectionsBaseDialogWithBackgroundImage
      collection={collection}
      topOverflowContent={pack && <Image source={pack} resizeMode="contain" style={styles.pack} />}
      topOverflowContentHeight={kPack}
      title={sprintf(loc('collection_more_coins_title'), collection.localizedCollectionName)}
      subtitle={missing}
      renderContent={
        <View style={styles.list}>
          <FittingText style={styles.text}>
            {loc(sources.length > 0 ? 'collection_more_coins_sources' : 'collection_more_coins_none')}
          </FittingText>
          {sources.map(source => (
            <SourceRow key={source.key} source={source} onPress={() => noteClick(source.key)} />
          ))}
        </View>
      }
      onPress={() => {}}
    />
  );
});

function SourceRow({ onPress, source: { key, picture, show } }: { source: CoinSource; onPress: () => void }) {
  // Can be absent, in which case the dismissal below is skipped and the target still opens.
  const dialog = useDialogController();
  // The order counts: the click is noted first, while the dialog is still up, and the target opens
  // last.
  const go = async () => {
    onPress();
    // Waiting here keeps the next screen or dialog from opening while this one is still closing.
    await dialog?.dismiss();
    // show may return a promise or a plain value; await takes both.
    await show();
  };
  // The visible button text is the same in all rows, so the accessibility label adds the source's
  // title to tell them apart.
  return (
    <View style={styles.row}>
      <Image source={picture} resizeMode="contain" style={styles.picture} />
      <FittingText numberOfLines={1} style={styles.name}>
        {loc(titles[key])}
      </FittingText>
      <StandardSecondaryButton
        accessibilityLabel={`${loc('collection_source_go')}: ${loc(titles[key])}`}
        buttonSize="small"
        disableUpperCasing
        onPress={() => void go()}
      >
        {loc('collection_source_go')}
      </StandardSecondaryButton>
    </View>
  );
}

/**
 * Called with a collection alone or with the thing that could not be paid for.
 */
export function showNeedMoreCoins(props: CollectionsNeedMoreCoinsDialogProps): void {
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <CollectionsNeedMoreCoinsDialog {...props} />);
}

/**
 * The component above reads this only when it renders, but the styles below read it while the
 * module loads, so it has to stand before them.
 */
const kPack = 92;

const styles = StyleSheet.create({
  pack: { width: 120, height: kPack },
  list: { width: '100%', gap: 10, paddingHorizontal: 20 },
  text: { ...Fonts.label2, color: semantic.quietText, textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 52,
    paddingRight: 8,
    paddingLeft: 10,
    borderRadius: 14,
    backgroundColor: semantic.tray,
  },
  picture: { width: 34, height: 34 },
  name: { flex: 1, fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 22, color: semantic.text },
});
