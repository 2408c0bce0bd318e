import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { Card } from '@/ui/controls/cards';
import { TileWord } from '@/ui/controls/TileWord';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, Fonts, NeutralColors, spacing } from '@/ui/theme/tokens';
import type { DictionaryWordModel } from '../models/DictionaryWordModel';
import '../texts/dictionaryTexts';

/** The cells that stand in the place of an entry, and the way to the words played. */

interface DictionaryInvalidWordCellProps {
  model: DictionaryWordModel;
  /** The word may be played, but the dictionary has no definition of it. */
  isValid: boolean;
  tileSize?: number;
}

export const DictionaryInvalidWordCell = observer(function DictionaryInvalidWordCell({
  model: { word },
  isValid,
  tileSize = 30,
}: DictionaryInvalidWordCellProps) {
  return (
    <Notice word={word} tileSize={tileSize}>
      <Text style={styles.word}>{word.toLocaleLowerCase()}</Text>
      <Text style={styles.message}>
        {sprintf(loc(isValid ? 'dictionary_no_definition_found' : 'dictionary_not_valid_word'), word)}
      </Text>
    </Notice>
  );
});

/** The server has not answered: it may be a word or not. */
export const DictionaryFailedCell = observer(function DictionaryFailedCell({
  word,
  onRetry,
}: {
  word: string;
  onRetry: () => void;
}) {
  return (
    <Notice word={word} tileSize={30}>
      <Text style={styles.message}>{sprintf(loc('dictionary_lookup_failed'), word)}</Text>
      <StandardSecondaryButton buttonSize="medium" onPress={onRetry} style={styles.retry}>
        {loc('dictionary_try_again')}
      </StandardSecondaryButton>
    </Notice>
  );
});

function Notice({ word, tileSize, children }: { word: string; tileSize: number; children: ReactNode }) {
  const { width } = useWindowDimensions();
  return (
    <Card style={[styles.card, styles.notice]}>
      <TileWord word={word} tileSize={tileSize} maxWidth={Math.min(width, kNarrowest) - 2 * kSides} />
      {children}
    </Card>
  );
}

/** A player who has not looked anything up yet. */
export const DictionaryDefinitionListNullState = observer(function DictionaryDefinitionListNullState() {
  return (
    <Card style={[styles.card, styles.nullState]}>
      <Image source={Images.icon_dictionary_null_state} style={styles.nullPicture} />
      <Text style={styles.nullTitle}>{loc('lrm3_dictionary_null_label1')}</Text>
      <Text style={styles.message}>
        {loc('lrm3_dictionary_null_label2')} {loc('lrm3_dictionary_null_label3')}
      </Text>
    </Card>
  );
});

export const DictionaryWordsPlayedCell = observer(function DictionaryWordsPlayedCell({
  onPress,
}: {
  onPress: () => void;
}) {
  return (
    <Card style={[styles.card, styles.wordsPlayed]}>
      <BetterTouchableHighlight onPress={onPress} style={styles.row}>
        <Image source={Images.icon_dictionary_wordsplayed_cell} style={styles.rowIcon} />
        <View style={styles.rowTexts}>
          <FittingText numberOfLines={1} minimumFontScale={0.5} style={styles.rowTitle}>
            {loc('lrm2_dictionary_root_view_controller_ipad_words_played')}
          </FittingText>
          <FittingText numberOfLines={1} minimumFontScale={0.5} style={styles.rowSubtitle}>
            {loc('lrm3_dictionary_tablet_played_description')}
          </FittingText>
        </View>
        <Image source={Images.icon_caret_cell} tintColor={NeutralColors.slate} style={styles.caret} />
      </BetterTouchableHighlight>
    </Card>
  );
});

const kNarrowest = 375;
const kSides = spacing.listSide + 18;

const styles = StyleSheet.create({
  card: { marginHorizontal: spacing.listSide },
  notice: { alignItems: 'center', gap: 10, paddingVertical: 26, paddingHorizontal: 18 },
  word: { fontFamily: FontNames.museo700, fontSize: 19, color: NeutralColors.quillInk },
  message: { ...Fonts.label2, textAlign: 'center', color: NeutralColors.slate },
  retry: { marginTop: 6 },
  nullState: { alignItems: 'center', justifyContent: 'center', height: 316, paddingHorizontal: 24 },
  nullPicture: { width: 144, height: 117, marginBottom: 22, resizeMode: 'contain' },
  nullTitle: { marginBottom: 6, fontFamily: FontNames.museo700, fontSize: 20, color: NeutralColors.quillInk },
  wordsPlayed: { padding: 0, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 14, paddingHorizontal: 18 },
  rowIcon: { width: 35, height: 32, resizeMode: 'contain' },
  rowTexts: { flex: 1 },
  rowTitle: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 22, color: NeutralColors.quillInk },
  rowSubtitle: { ...Fonts.label3, color: NeutralColors.slate },
  caret: { width: 16, height: 16, resizeMode: 'contain' },
});
