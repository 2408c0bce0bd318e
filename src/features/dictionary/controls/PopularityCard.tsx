/*
 * Compares a word's use with that of similar words in a row of bars. It asks the Dictionary store
 * to fetch them and reads them back from there while rendering; as an observer it can draw itself
 * once they arrive. The word's own model goes first and becomes the primary bar.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { Card } from '@/ui/controls/cards';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FontNames, Fonts, NeutralColors, spacing } from '@/ui/theme/tokens';
import type { DictionaryWordModel } from '../models/DictionaryWordModel';
import '../texts/dictionaryTexts';
import { kPopularityBarHeight, PopularityBar } from './PopularityBar';

/**
 * 60 for the track and 28 for the word, 88 in all.
 */
const kBarAndWord = kPopularityBarHeight + 28;
/** More words than that would be cut where there is little room. */
const kMostWhereNarrow = 4;

/** How often an English word is used, beside some that everybody knows. */
export const PopularityCard = observer(function PopularityCard({ model }: { model: DictionaryWordModel }) {
  const dictionaryStore = DependencyContainer.get(DomainStoreTypes.Dictionary);
  // Asks again when the model changes. The result is not awaited, and void keeps the promise from
  // being returned as a cleanup function.
  useEffect(() => void dictionaryStore.fetchSimilarWords(model.word), [dictionaryStore, model]);
  const isNarrow = useIsNarrow();
  // With little room there are at most five bars: the word itself and four others. An undefined
  // end makes slice keep the whole list.
  const similar = dictionaryStore.getSimilarWords(model.word).slice(0, isNarrow ? kMostWhereNarrow : undefined);
  // Until there is something to compare with, the card takes no room. This must stay below the
  // hooks, which have to run at every rendering.
  if (similar.length === 0) return null;
  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        <Text style={styles.title}>{loc('dictionary_popularity_title')}</Text>
        <Text style={styles.scope}>{loc('dictionary_popularity_scope')}</Text>
      </View>
      <View style={styles.bars}>
        {[model, ...similar].map((each, index) => (
          <PopularityBar key={index} model={each} isPrimaryWord={index === 0} containerHeight={kBarAndWord} />
        ))}
      </View>
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { marginHorizontal: spacing.listSide, paddingTop: 14, paddingHorizontal: 14, paddingBottom: 10 },
  header: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', marginBottom: 12 },
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 17, color: NeutralColors.quillInk },
  scope: { ...Fonts.label3, color: NeutralColors.slate },
  bars: { flexDirection: 'row', gap: 4 },
});
