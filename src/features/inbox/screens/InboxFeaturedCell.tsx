import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { CarouselCellLayout, type CarouselSection } from '@/features/games-list';
import { Dot } from '@/ui/controls/Dot';
import { NeutralColors, spacing } from '@/ui/theme/tokens';

interface InboxFeaturedCellProps {
  readonly sectionData: CarouselSection;
  readonly index: number;
}

/** A page of the carousel, with a dot while it is new to the player. */
export const InboxFeaturedCell = observer(function InboxFeaturedCell({ sectionData, index }: InboxFeaturedCellProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.Inbox);
  const { getCellTaxonomyParameters } = DependencyContainer.get(ScreenStoreTypes.FeatureCarousel);
  const { entryId, page, section } = sectionData;
  const { Cell } = page;
  return (
    <View>
      <Cell
        section={section}
        entryId={entryId}
        index={index}
        layout={CarouselCellLayout.FeatureCarousel}
        getOnClickTaxonomy={getCellTaxonomyParameters}
      />
      {!store.cellsSeen.has(store.idForFeaturedSection(sectionData)) && <Dot style={styles.dot} />}
    </View>
  );
});

const styles = StyleSheet.create({
  dot: { left: spacing.listSide - 3, right: 'auto', top: -3, borderWidth: 2, borderColor: NeutralColors.white },
});
