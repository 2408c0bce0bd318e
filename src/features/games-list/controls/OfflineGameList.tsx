/*
 * Feeds the shared game list with practice games alone and sets the practice cell and a note about
 * the network below them. A small source object builds the sections from two filters, one that
 * chooses sections and one that chooses games. The list reads its rows from that source and cannot
 * be pulled to refresh.
 */
import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { GameModel } from '@/features/games';
import { Card } from '@/ui/controls/cards';
import { OfflineNoFeaturesWarning } from '@/ui/loading/OfflineNoFeaturesWarning';
import { spacing } from '@/ui/theme/tokens';
import { PracticeModeCell } from '../slots';
import type { GameListSection } from '../models/GameListSection';
import { GameListSectionData } from '../models/GameListSectionData';
import { isGameSection } from '../models/GameListSectionType';
import { GameList } from './GameList';

/**
 * Drops the sections of features, and those of games that have no rows.
 */
const shouldIncludeSection = ({ data, type }: GameListSection): boolean => isGameSection(type) && data.length > 0;
const isPlayable = (game: GameModel): boolean => game.isPracticeMode;

/** The practice games of this device. */
class OfflineSections {
  private readonly data = new GameListSectionData();

  @computed get sections(): readonly GameListSection[] {
    const { gameListSectionsOrdering } = DependencyContainer.get(ScreenStoreTypes.GameList);
    return this.data.getSections(shouldIncludeSection, isPlayable, gameListSectionsOrdering);
  }
}

/**
 * The card depends on the cell inside it: unless `PracticeModeCell` is registered, an empty card
 * would stand here.
 */
const Footer = observer(() => (
  <View>
    {PracticeModeCell.isRegistered() && (
      <Card style={styles.practice}>
        <PracticeModeCell />
      </Card>
    )}
    <OfflineNoFeaturesWarning />
  </View>
));

const styles = StyleSheet.create({
  practice: { marginHorizontal: spacing.listSide, padding: 0, overflow: 'hidden' },
});

/** What can be played without the network, and a note that the rest needs it. */
export default observer(function OfflineGameList() {
  // The initializer runs once per mount, so each later render hands the list the same source with
  // the same `GameListSectionData`.
  const [source] = useState(() => new OfflineSections());
  return <GameList source={source} enablePullToRefresh={false} isBelowCard={false} ListFooterComponent={<Footer />} />;
});
