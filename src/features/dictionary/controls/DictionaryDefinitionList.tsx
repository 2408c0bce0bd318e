/*
 * Shows the outcome of looking up one word, or a null state when there is none. Entry starts the
 * lookup in the Dictionary store when it mounts, waits behind a loading page, and then reads the
 * result from the store, not from the promise. What it finds there chooses between four views: no
 * word, failed, valid without definition, and the full card.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { LocaleCode } from '@/core/text/LocaleCode';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { spacing } from '@/ui/theme/tokens';
import { DictionaryWordModel } from '../models/DictionaryWordModel';
import { wordKey } from '../models/wordKey';
import { languageOf } from '../stores/languageOf';
import { DictionaryDefinitionCell } from './DictionaryDefinitionCell';
import {
  DictionaryDefinitionListNullState,
  DictionaryFailedCell,
  DictionaryInvalidWordCell,
  DictionaryWordsPlayedCell,
} from './noticeCells';
import { PopularityCard } from './PopularityCard';

interface DictionaryDefinitionListProps {
  /** To look up. */
  word: string | undefined;
  shouldShowWordsPlayedButton: boolean;
  onWordsPlayedPress: () => void;
}

/** What the dictionary has to say of one word. */
export const DictionaryDefinitionList = observer(function DictionaryDefinitionList({
  word,
  shouldShowWordsPlayedButton,
  onWordsPlayedPress,
}: DictionaryDefinitionListProps) {
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      {word ? <Entry key={word} word={word} /> : <DictionaryDefinitionListNullState />}
      {shouldShowWordsPlayedButton && <DictionaryWordsPlayedCell onPress={onWordsPlayedPress} />}
    </ScrollView>
  );
});

/** Each word gets an entry of its own. A late answer can't show up below another word. */
const Entry = observer(function Entry({ word }: { word: string }) {
  const dictionaryStore = DependencyContainer.get(DomainStoreTypes.Dictionary);
  // Fixed when the entry mounts, so that the request and the later reads use the same key even if
  // languageOf would answer differently by then.
  const [language] = useState(() => languageOf(word));
  const [isLookingUp, setLookingUp] = useState(true);
  const lookUp = useEffectEvent(() => {
    // Nothing here handles a rejection: fetchDefinition has to settle normally on failure too, or
    // the loading page would stay.
    if (isLookingUp) void dictionaryStore.fetchDefinition(word, language).then(() => setLookingUp(false));
  });
  // Runs on mount and again when a retry sets the flag. The run after it turns false does nothing.
  useEffect(() => lookUp(), [isLookingUp]);

  const key = wordKey(word, language);
  if (isLookingUp) return <LoadingPage showText={false} style={styles.waiting} />;
  // Asked before the record, since a missing record below is taken for a failed lookup.
  if (dictionaryStore.isInvalid(word, language))
    return <DictionaryInvalidWordCell model={new DictionaryWordModel(key)} isValid={false} />;
  const record = dictionaryStore.words.get(key);
  if (!record) return <DictionaryFailedCell word={key} onRetry={() => setLookingUp(true)} />;
  // Null marks a valid word that nobody has explained.
  if (record.firstDefinition === null)
    return <DictionaryInvalidWordCell model={new DictionaryWordModel(key)} isValid />;
  return (
    <View>
      <DictionaryDefinitionCell showFullDefinition model={record} />
      {language === LocaleCode.EN && <PopularityCard model={record} />}
    </View>
  );
});

const styles = StyleSheet.create({
  content: { paddingBottom: spacing.cardGap },
  waiting: { minHeight: 200 },
});
