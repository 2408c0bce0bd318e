import { observer } from 'mobx-react-lite';
import { FlatList, StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { StickersConstants } from './StickersConstants';
import { StickersDrawerCell } from './StickersDrawerCell';

/** Some of the player's stickers, in a row. */
export const StickersReminderDrawerList = observer(function StickersReminderDrawerList(props: {
  onPressIn: () => void;
}) {
  const { reminderStickers } = DependencyContainer.get(DomainStoreTypes.Stickers);
  return (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      data={reminderStickers.filter(StickersConstants.stickersUIFilter)}
      keyExtractor={({ stickerId }) => stickerId}
      renderItem={({ item }) => <StickersDrawerCell sticker={item} onPressIn={props.onPressIn} />}
      style={styles.list}
      contentContainerStyle={styles.row}
    />
  );
});

const styles = StyleSheet.create({
  /** No wider than it must be: the drawer's ground takes touches, too. */
  list: { alignSelf: 'center', flexGrow: 0, maxWidth: '100%', marginVertical: 'auto' },
  row: { gap: 7, paddingHorizontal: 12 },
});
