/*
 * Draws the coin and the amount that a goal pays, and lends the row's owner the means to let these
 * coins fly. One GoalCoinFlight serves both: it supplies coin and amount for drawing, receives the
 * image through takeImage, and is what the parent gets by the ref. On mount the view is tracked if
 * the coin belongs to an active collection.
 */
import { observer } from 'mobx-react-lite';
import { useImperativeHandle, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { numberText } from '@/core/text/numberText';
import type { GoalCoinsProps } from '@/features/personal-goals';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import { GoalCoinFlight } from './GoalCoinFlight';

/** The coins that a goal pays, in its row. */
export default observer(function CollectionCoinRewardCount({ challenge, goal, ref, textStyle }: GoalCoinsProps) {
  // Made once per mount. A later change of challenge or goal does not reach it, so a row for
  // another goal has to be mounted anew.
  const [flight] = useState(() => new GoalCoinFlight(challenge, goal));
  useImperativeHandle(ref, () => flight);
  const { amount, coin } = flight;
  useMountEffect(() => {
    // Without a coin the row still shows its amount, but nothing is tracked.
    if (!coin) return;
    const screens = DependencyContainer.get(ScreenStoreTypes.Collections);
    screens.validateCollectionForCollectionCoin(coin.product_identifier);
    const collection = screens.getActiveCollectionByCollectionCoinIdentifier(coin.product_identifier);
    if (collection) CollectionsTaxonomy.trackCollectionCoinView(collection.id, amount, challenge.id, goal.index);
  });
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={`${coin?.localizedProductName ?? ''}: ${amount}`}
      style={styles.row}
    >
      <Image
        ref={flight.takeImage}
        source={{ uri: coin?.imageSource ?? '' }}
        resizeMode="contain"
        style={styles.coin}
      />
      <FittingText numberOfLines={1} style={textStyle}>
        {numberText(amount)}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  coin: { width: 22, height: 22 },
});
