import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/ui/theme/tokens';
import type { StoreTabType } from '../models/StoreTabType';
import { storeExtras } from '../storeSections';

/** What other features have put at the head of the store, or at the end of a tab. */
export const StoreExtras = observer(({ tab }: { tab?: StoreTabType | undefined }) => (
  <View style={tab ? styles.inTab : styles.atHead}>
    {storeExtras
      .all()
      .filter(extra => extra.tab === tab && extra.isShown())
      .map(({ id, Content }) => (
        <Content key={id} />
      ))}
  </View>
));

const styles = StyleSheet.create({
  /** What stands there is a card with a margin and a back of its own. */
  atHead: { paddingBottom: 5 },
  inTab: { paddingHorizontal: spacing.listSide },
});
