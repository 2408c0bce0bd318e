import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kStandardDialogSideMargin, kStandardDialogWidth } from '@/ui/dialog/dialogConstants';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogCloseButton } from '@/ui/dialog/standard/DialogCloseButton';
import { DialogResizeContainer } from '@/ui/dialog/standard/DialogResizeContainer';
import { DialogTheme } from '@/ui/dialog/standard/DialogTheme';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { NeutralColors } from '@/ui/theme/tokens';
import { DictionaryTaxonomy } from '../DictionaryTaxonomy';
import { DictionaryWordModel } from '../models/DictionaryWordModel';
import { wordKey } from '../models/wordKey';
import { languageOf } from '../stores/languageOf';
import { DictionaryPreviewDialogBody } from './DictionaryPreviewDialogBody';

export interface DictionaryPreviewDialogProps {
  word1: string;
  word2?: string;
  gameId: number;
  /** The board shows new players around. */
  fromFtue?: boolean;
}

/** What one or two words on the board mean, in short. */
export default observer(function DictionaryPreviewDialog({
  word1,
  word2,
  gameId,
  fromFtue = false,
}: DictionaryPreviewDialogProps) {
  const dictionaryStore = DependencyContainer.get(DomainStoreTypes.Dictionary);
  const words = word2 ? [word1, word2] : [word1];
  const [isLoaded, setLoaded] = useState(false);
  const load = useEffectEvent(() => {
    let isMounted = true;
    void Promise.all(words.map(word => dictionaryStore.fetchDefinition(word))).then(() => isMounted && setLoaded(true));
    return () => void (isMounted = false);
  });
  useEffect(() => load(), [word1, word2]);
  useMountEffect(() => DictionaryTaxonomy.trackDictionaryScreenView(word1, true, fromFtue));
  const countClosing = () => DictionaryTaxonomy.trackDialogClosed(word1, word2, true, fromFtue);
  return (
    <ScreenWithLoadingSpinner name="DictionaryPreviewDialog" showOfflineOverlay={false} style={styles.frame}>
      <DialogBackButtonHandler onPress={countClosing} />
      <DialogResizeContainer style={styles.cards}>
        <DialogCloseButton dialogTheme={DialogTheme.Dark} style={styles.close} onPress={countClosing} />
        {!isLoaded && <LoadingPage textStyle={styles.loadingText} style={styles.loading} />}
        {isLoaded &&
          words.map((word, index) => {
            const record = dictionaryStore.words.get(wordKey(word, languageOf(word)));
            return (
              <DictionaryPreviewDialogBody
                key={index}
                wordModel={record ?? new DictionaryWordModel(word)}
                hasFailed={!record}
                gameId={gameId}
                fromFtue={fromFtue}
              />
            );
          })}
      </DialogResizeContainer>
    </ScreenWithLoadingSpinner>
  );
});

const styles = StyleSheet.create({
  frame: { width: kStandardDialogWidth + 2 * kStandardDialogSideMargin, backgroundColor: 'transparent' },
  loading: { flexGrow: 0, minHeight: 180 },
  loadingText: { color: NeutralColors.white },
  cards: { flex: 1, justifyContent: 'center', gap: 20 },
  close: { position: 'relative', top: 0, alignSelf: 'flex-end' },
});
