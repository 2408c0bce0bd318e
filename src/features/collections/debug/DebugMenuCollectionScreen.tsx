/*
 * Lists buttons that alter the one collection handed over by the route. The first group acts on
 * the whole collection through the domain store, the screen store or the model itself; below it,
 * each item has a button that flips its lock. Nothing is kept in the component: the rows observe
 * the models, and a change shows as soon as they have changed.
 */
import { useRoute } from '@react-navigation/native';
import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DebugPage } from '@/debug/menu/DebugPage';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { FontNames, semantic } from '@/ui/theme/tokens';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';

const store = () => DependencyContainer.get(DomainStoreTypes.Collections);
const screens = () => DependencyContainer.get(ScreenStoreTypes.Collections);

/**
 * The keys serve as button titles and as React keys, so each must be unique. Where the model is
 * called directly, runInAction wraps the call, because MobX expects observable state to change
 * within an action.
 */
const actionsFor = (collection: CollectionModel): Readonly<Record<string, () => unknown>> => ({
  'Unlock everything': () => store().debugSetAllItemStatus(collection, true),
  'Lock everything': () => store().debugSetAllItemStatus(collection, false),
  'Have it run': () => store().debugSetCollectionActive(collection, true),
  'End it': () => store().debugSetCollectionActive(collection, false),
  'Announce it again': () => runInAction(() => collection.debugResetReminderDialogSurfacing()),
  'Introduce its coins': () => screens().showCollectionCoinIntroFTUE(collection),
  'Celebrate it': () => screens().showCapstoneEarnedDialog(collection),
  'Forget all collections': () => {
    // The page holds its collection as a route parameter and would go on showing it after the
    // store was cleared, hence the way back to the root.
    store().clearCollections();
    DependencyContainer.get(ServiceTypes.Navigation).navigateToRoot();
  },
});

const Row = ({ onPress, title }: { title: string; onPress: () => unknown }) => (
  <View style={styles.row}>
    <CapsuleButton title={title} onPress={onPress} />
  </View>
);

/**
 * An observer of its own, so that a flipped lock redraws this row and its title without depending
 * on the page around it.
 */
const ItemRow = observer(function ItemRow({
  collection,
  item,
}: {
  collection: CollectionModel;
  item: CollectionItemModel;
}) {
  const { product_identifier: id, unlocked } = item;
  const toggle = () => runInAction(() => collection.debugSetUnlockItem(item, !unlocked));
  return <Row title={`${unlocked ? 'Lock' : 'Unlock'} ${id}`} onPress={toggle} />;
});

/** For developers: changes one collection, on this device alone. */
export default observer(function DebugMenuCollectionScreen() {
  // The parameter is the live model, not an id, and the cast checks nothing: whoever navigates
  // here must pass collectionModel.
  const { collectionModel: collection } = useRoute().params as { readonly collectionModel: CollectionModel };
  return (
    <DebugPage>
      <View style={styles.page}>
        <Text style={styles.title}>{collection.localizedCollectionName || collection.id}</Text>
        {Object.entries(actionsFor(collection)).map(([title, run]) => (
          <Row key={title} title={title} onPress={run} />
        ))}
        {collection.items.map(item => (
          <ItemRow key={item.product_identifier} collection={collection} item={item} />
        ))}
      </View>
    </DebugPage>
  );
});

const styles = StyleSheet.create({
  page: { width: '100%', gap: 10 },
  title: { fontFamily: FontNames.museo700, fontSize: 24, lineHeight: 30, color: semantic.text, textAlign: 'center' },
  row: { width: '100%', minHeight: 30, alignItems: 'center', justifyContent: 'center' },
});
