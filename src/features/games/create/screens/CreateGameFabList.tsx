import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FabTaxonomy } from '../../FabTaxonomy';
import { createGameCards, opponentSearch, type CreateGameCard, type CreateGameItem } from '../../slots';
import { CreateGameFabListCell } from './CreateGameFabListCell';
import { DiscoverRecommendedRibbon } from './DiscoverRecommendedRibbon';

/** As the floating button's store says. Observable. */
const cardOrder = (): readonly CreateGameItem[] =>
  DependencyContainer.find(ScreenStoreTypes.Fab)?.createGameCardOrdering ?? [];

/** The ways to play as large cards, below a search for players. */
export default observer(function CreateGameFabList() {
  const search = opponentSearch.get();
  useMountEffect(() => FabTaxonomy.trackFabListViewed(cardOrder().join('-')));
  return (
    <ScreenWithLoadingSpinner includeOfflineGamelist name="CreateGameFabList">
      {search && <search.SearchField onFocus={() => FabTaxonomy.trackFabListClicked('username_search')} />}
      {search?.isSearching() ? <search.Results /> : <Cards />}
    </ScreenWithLoadingSpinner>
  );
});

const Cards = observer(function Cards() {
  const offered = new Map(
    createGameCards
      .all()
      .flatMap(offer => offer() ?? [])
      .map(card => [card.item, card]),
  );
  const cards = cardOrder().flatMap(item => offered.get(item) ?? []);
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {cards.map((card, index) => (
        <PlacedCard key={card.item} card={card} isFirst={index === 0} />
      ))}
      <BottomSafeAreaSpacerView />
    </ScrollView>
  );
});

interface PlacedCardProps {
  readonly card: CreateGameCard;
  readonly isFirst: boolean;
}

const PlacedCard = ({ card, isFirst }: PlacedCardProps) => {
  if ('Content' in card) {
    return (
      <View style={!isFirst && styles.below}>
        <card.Content title={<DiscoverRecommendedRibbon />} fromScreen="create_game_screen" />
      </View>
    );
  }
  const press = () => {
    void card.onPress();
    FabTaxonomy.trackFabListClicked(card.item);
  };
  return <CreateGameFabListCell {...card} onPress={press} />;
};

const styles = StyleSheet.create({
  list: { paddingTop: 5, paddingBottom: 20 },
  below: { paddingTop: 20 },
});
