/*
 * Draws a row of small thumbnails, one for each store item given, and leaves the choice of picture
 * to GuildsStoreItemThumbnail. No lock position or quantity is asked for, so neither appears.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { StoreItem } from '../models/storeItems';
import { GuildsStoreItemThumbnail } from './GuildsStoreItemThumbnail';

/** What can be bought, in pictures alone. */
export const GuildsPurchasableRewards = observer(function GuildsPurchasableRewards({
  itemData,
}: {
  itemData: readonly StoreItem[];
}) {
  const { hasUnlockedLeague } = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard);
  return (
    <View style={styles.row}>
      {itemData.map(({ itemData: item, itemKey, league }) => (
        <GuildsStoreItemThumbnail
          key={itemKey}
          item={item}
          unlocked={hasUnlockedLeague(league)}
          purchased={false}
          avatarSize={30}
          tileSize={36}
          style={styles.picture}
        />
      ))}
    </View>
  );
});

/**
 * The picture has the same 36 points as tileSize above: style reaches images and stickers, while
 * letter tiles and frames go by tileSize and avatarSize.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  picture: { width: 36, height: 36 },
});
