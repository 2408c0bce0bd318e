import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { spacing } from '@/ui/theme/tokens';
import { kStoreCardWidth } from '../controls/StoreCard';
import { storeExtras } from '../slots';

/** All else keeps in line with the cards. */
export const kStoreWidth = kStoreCardWidth + 2 * spacing.listSide;

/** What other features have put at the head of the store. */
export const StoreExtras = observer(() => (
  <View style={styles.atHead}>
    {storeExtras
      .all()
      .filter(extra => !extra.tab && extra.isShown())
      .map(({ id, Content }) => (
        <Content key={id} />
      ))}
  </View>
));

/** Below everything: the offer to connect to the social network, where the maker wants it in the store. */
export const SocialFooter = observer(() => {
  const connectOffer = DependencyContainer.find(ScreenStoreTypes.IncentivizedFbConnect);
  return (
    connectOffer?.shouldShowInStore && <View style={styles.footer}>{connectOffer.renderIncentivizedFbConnect()}</View>
  );
});

const styles = StyleSheet.create({
  /** What stands there is a card with a margin and a back of its own. */
  atHead: { width: '100%', maxWidth: kStoreWidth, alignSelf: 'center', paddingBottom: 5 },
  footer: { paddingHorizontal: spacing.listSide },
});
