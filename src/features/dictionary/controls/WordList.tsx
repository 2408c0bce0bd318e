import { observer } from 'mobx-react-lite';
import { SectionList, StyleSheet, Text, View } from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { loc } from '@/core/text/loc';
import { SkuFeature } from '@/ui/edition/SkuFeature';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import type { WordListSectionModel } from '../models/wordListModels';
import '../texts/dictionaryTexts';
import { kWordListCellHeight, WordListCell } from './WordListCell';
import { WordListTopSection } from './WordListTopSection';

interface WordListProps {
  data: readonly WordListSectionModel[];
  onPress: (word: string) => void;
}

/** Words to choose from. All its texts are white: it stands on velvet. */
export const WordList = observer(function WordList({ data, onPress }: WordListProps) {
  const isEmpty = !data[0]?.data.length;
  return (
    <SectionList
      sections={data}
      keyExtractor={({ id }) => id}
      ListHeaderComponent={
        SkuUtils.isFeatureEnabled(SkuFeature.WordOfTheDay) ? <WordListTopSection onPress={onPress} /> : undefined
      }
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
        isEmpty ? <Text style={styles.empty}>{loc('lrm3_dictionary_no_words_played')}</Text> : undefined
      }
      stickySectionHeadersEnabled={false}
      initialNumToRender={Math.ceil(ScreenSize.screenHeight() / kWordListCellHeight)}
      removeClippedSubviews={false}
    />
  );
});

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 34,
    paddingHorizontal: 16,
    backgroundColor: '#0000004d',
  },
  title: { fontFamily: FontNames.museo700, fontSize: 14, color: NeutralColors.white },
  left: { flex: 1 },
  empty: { ...Fonts.label2, margin: 32, textAlign: 'center', color: NeutralColors.white },
});
