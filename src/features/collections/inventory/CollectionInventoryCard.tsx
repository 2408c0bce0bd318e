/*
 * Draws one collection as a card that can be pressed: a heading with the time left, previews of
 * its goods, a progress bar, and a badge until the collection has been viewed. A press is tracked
 * and then opens the collection through the screen store. The card and its time pill are separate
 * observers, so the ticking time is read in the pill alone and is no reason to draw the previews
 * again.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { NewBadge } from '@/ui/controls/NewBadge';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { CollectionProgressBar } from '../cards/CollectionProgressBar';
import { CollectionColors, inkOn } from '../featureColours';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';

/** In points. */
const kInventoryCardHeight = 152;

/**
 * Tracking comes first, so the press is recorded even if the display fails or takes long. The
 * promise is dropped because the press handler has nothing to do afterwards.
 */
function open(collection: CollectionModel): void {
  CollectionsTaxonomy.trackCollectionInventoryCardClicked(collection.id);
  void DependencyContainer.get(ScreenStoreTypes.Collections).displayCollection(collection);
}

/** A collection among the player's goods: some of what it gives, how far they are, and how long it is there. */
export const CollectionInventoryCard = observer(function CollectionInventoryCard({
  model,
}: {
  model: CollectionModel;
}) {
  const { collectionItemPreviews } = DependencyContainer.get(ScreenStoreTypes.Collections);
  const { collectionThemeConfig: colours, hasBeenViewed, localizedCollectionName: name } = model;
  // The two lists run in parallel: the id at an index is the React key for the element at that
  // index. Filtering or sorting one without the other would give previews the wrong keys. A size
  // of 50 fits the row of goods, which is 52 high.
  const { elements, ids } = collectionItemPreviews({ collection: model, inventoryPreviewConfig: {}, previewSize: 50 });
  // Null when the collection brings no such picture; the heading then shows the name as text, in
  // an ink chosen to suit the theme colour.
  const logo = model.getAssetSourceByKey('logo');
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={name}
      onPress={() => open(model)}
      style={styles.card}
    >
      <Gradient
        colors={[colours.inventoryCardBackground.start, colours.inventoryCardBackground.end]}
        style={[styles.ground, { borderColor: colours.inventoryCardBorder.start }]}
      >
        <View style={styles.head}>
          {logo ? (
            <Image source={logo} resizeMode="contain" style={styles.logo} />
          ) : (
            <FittingText numberOfLines={1} style={[styles.name, { color: inkOn(colours.theme) }]}>
              {name}
            </FittingText>
          )}
          <TimeLeft collection={model} />
        </View>
        <View style={styles.goods}>
          {elements.map((element, index) => (
            <View key={ids[index]}>{element}</View>
          ))}
        </View>
        <CollectionProgressBar collection={model} style={styles.bar} />
      </Gradient>
      {!hasBeenViewed && <NewBadge style={styles.new} />}
    </BetterTouchableOpacity>
  );
});

const TimeLeft = observer(function TimeLeft({ collection }: { collection: CollectionModel }) {
  // While the collection runs, the clock shows even if everything is unlocked. Once it is inactive
  // the label depends on the prize: 7 of 7 things unlocked reads as complete, 6 of 7 as expired.
  const { isActive, isCapstoneUnlocked, timeRemainingInMillis } = collection;
  if (isActive) {
    return (
      <CountdownClock
        timeRemaining={timeRemainingInMillis}
        numComponents={1}
        imageStyle={styles.clock}
        textStyle={styles.time}
        style={styles.pill}
      />
    );
  }
  return (
    <View style={styles.pill}>
      <FittingText numberOfLines={1} style={styles.time}>
        {loc(isCapstoneUnlocked ? 'collections_inventory_card_complete' : 'collections_inventory_card_expired')}
      </FittingText>
    </View>
  );
});

/**
 * The heights have to add up. Of the card's 152, borders take 4 and padding 20, which leaves 128.
 * Heading 43, goods 52 and bar 18 need 113, and the remaining 15 becomes two gaps of 7.5. The
 * name's line height equals the logo's height, so the heading is equally tall with either. The
 * badge sticks out 6 above and 4 to the left, within the card's margins of 6.
 */
const styles = StyleSheet.create({
  card: { width: 250, height: kInventoryCardHeight, marginTop: 6, marginHorizontal: 6 },
  ground: {
    flex: 1,
    justifyContent: 'space-between',
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderWidth: 2,
    borderRadius: 18,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  logo: { width: 118, height: 43 },
  name: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 43 },
  pill: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    height: 22,
    paddingHorizontal: 8,
    borderRadius: 11,
    backgroundColor: CollectionColors.pill,
  },
  clock: { width: 12, height: 12, tintColor: NeutralColors.white },
  time: { fontFamily: FontNames.museo500, fontSize: 13, lineHeight: 17, color: NeutralColors.white },
  goods: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', height: 52 },
  bar: { height: 18 },
  new: { position: 'absolute', top: -6, left: -4 },
});
