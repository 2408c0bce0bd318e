/*
 * Lists words in titled sections, with the word of the day on top where there is one and the
 * edition offers it. Heights are fixed and known beforehand, so placesOf works out every position
 * and the list needs no measuring. The rows and the top section report a press through the same
 * onPress. An empty list shows a notice in its footer.
 */
import { observer } from 'mobx-react-lite';
import { Image, SectionList, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ScreenSize } from '@/core/device/ScreenSize';
import { loc } from '@/core/text/loc';
import { SkuFeature } from '@/ui/edition/SkuFeature';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { stackedPlaces } from '@/ui/layout/stackedPlaces';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import type { WordListSectionModel } from '../models/wordListModels';
import '../texts/dictionaryTexts';
import { kWordListCellHeight, WordListCell } from './WordListCell';
import { kTopSectionHeight, WordListTopSection } from './WordListTopSection';

interface WordListProps {
  data: readonly WordListSectionModel[];
  onPress: (word: string) => void;
}

/**
 * Used for the header's style and for the computed places; both must agree, or rows would lie
 * elsewhere than the list believes.
 */
const kSectionHeaderHeight = 34;

/** Words to choose from, below the word of the day. All texts are white: it stands on velvet. */
export const WordList = observer(function WordList({ data, onPress }: WordListProps) {
  const wotdStore = DependencyContainer.get(DomainStoreTypes.WOTD);
  // Decides on the top section and on the room counted for it, so that the two can't disagree.
  const hasTop = wotdStore.word !== '' && SkuUtils.isFeatureEnabled(SkuFeature.WordOfTheDay);
  // Worked out at each rendering from the sections and the height above them. A separator or a
  // visible section footer would have to be counted in placesOf too.
  const places = placesOf(data, hasTop ? kTopSectionHeight : 0);
  return (
    <SectionList
      sections={data}
      keyExtractor={({ id }) => id}
      getItemLayout={(_data, index) => ({ ...places[index]!, index })}
      ListHeaderComponent={hasTop ? <WordListTopSection onPress={onPress} /> : undefined}
      renderSectionHeader={({ section }) => (
        <View style={styles.header}>
          <Text style={[styles.title, styles.left]}>{section.title}</Text>
          <Text style={styles.title}>{section.secondaryTitle}</Text>
        </View>
      )}
      renderItem={({ item, index, section }) => (
        <WordListCell model={item} isLast={index === section.data.length - 1} onPress={onPress} />
      )}
      ListFooterComponent={
        data[0]?.data.length ? undefined : (
          <View style={styles.empty}>
            <Image source={Images.image_nobody} resizeMode="contain" style={styles.otto} />
            <Text style={styles.emptyText}>{loc('lrm3_dictionary_no_words_played')}</Text>
          </View>
        )
      }
      stickySectionHeadersEnabled={false}
      initialNumToRender={Math.ceil(ScreenSize.screenHeight() / kWordListCellHeight)}
      removeClippedSubviews={false}
    />
  );
});

/** Where everything in the list lies. Each section has a header, its rows and a footer of no height. */
function placesOf(data: readonly WordListSectionModel[], top: number) {
  // SectionList numbers headers, rows and footers in one run, and counts a footer even where none
  // is drawn; hence the 0. Two sections with two rows and one give header, row, row, 0, header,
  // row, 0: the second header has index 4 and lies 34 and two rows below the first. Without the
  // zeros every later section would read the wrong place.
  const lengths = data.flatMap(({ data: rows }) => [kSectionHeaderHeight, ...rows.map(() => kWordListCellHeight), 0]);
  return stackedPlaces(lengths, top);
}

/**
 * The header's height is fixed, not a minimum, because the places count on it. The empty notice
 * may take any height: it is the list's footer, which placesOf leaves out.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: kSectionHeaderHeight,
    paddingHorizontal: 16,
    backgroundColor: NeutralColors.black + HexOpacity(0.3),
  },
  title: { fontFamily: FontNames.museo700, fontSize: 14, color: NeutralColors.white },
  left: { flex: 1 },
  empty: { alignItems: 'center', gap: 16, margin: 32 },
  otto: { width: 171, height: 150 },
  emptyText: { ...Fonts.label2, textAlign: 'center', color: NeutralColors.white },
});
