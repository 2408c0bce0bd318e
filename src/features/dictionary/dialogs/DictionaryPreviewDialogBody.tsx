import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { TileWord } from '@/ui/controls/TileWord';
import { kStandardDialogWidth } from '@/ui/dialog/dialogConstants';
import { DialogBackground } from '@/ui/dialog/standard/DialogBackground';
import { DialogButtonSection } from '@/ui/dialog/standard/DialogButtonSection';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { AudioPlayButton } from '../controls/AudioPlayButton';
import { DictionaryTaxonomy } from '../DictionaryTaxonomy';
import type { DictionaryWordModel } from '../models/DictionaryWordModel';
import { openDictionary } from '../openDictionary';
import { DictionarySidePanelEvents } from '../DictionarySidePanelEvents';
import '../texts/dictionaryTexts';

interface DictionaryPreviewDialogBodyProps {
  wordModel: DictionaryWordModel;
  /** The server has not answered. The dictionary may have more to say of the word. */
  hasFailed: boolean;
  gameId: number;
  fromFtue: boolean;
}

const kSideMargin = 24;
const kSoundButtonWidth = 46;
const kWordWidth = kStandardDialogWidth - 2 * kSideMargin - kSoundButtonWidth - 12;

/** A word and what it first of all means. */
export const DictionaryPreviewDialogBody = observer(function DictionaryPreviewDialogBody({
  wordModel,
  hasFailed,
  gameId,
  fromFtue,
}: DictionaryPreviewDialogBodyProps) {
  const showFullDefinition = useFullDefinition(gameId);
  const { audio_file, definitions, firstDefinition, pronunciation, word } = wordModel;
  const [kind] = definitions.keys();
  const hasMore = hasFailed || firstDefinition !== null;
  return (
    <DialogBackground style={styles.card}>
      <View style={styles.word}>
        <TileWord word={word} tileSize={34} maxWidth={kWordWidth} />
        {audio_file !== '' && (
          <AudioPlayButton
            audioFile={audio_file}
            onPress={() => DictionaryTaxonomy.trackSpeakerPress(word, true, fromFtue)}
          />
        )}
      </View>
      <View style={styles.texts}>
        <Text style={styles.pronunciation}>{pronunciation}</Text>
        {kind !== undefined && (
          <Text style={styles.kind}>
            {loc(`dictionary_speech_${kind}`, { defaultValue: kind }).toLocaleUpperCase()}
          </Text>
        )}
        <Text numberOfLines={3} style={styles.definition}>
          {firstDefinition === null
            ? sprintf(loc(hasFailed ? 'dictionary_lookup_failed' : 'dictionary_no_definition_found'), word)
            : `1. ${firstDefinition}`}
        </Text>
      </View>
      {hasMore && (
        <DialogButtonSection
          primaryButtonText={loc('dictionary_preview_dialog_cta')}
          onPressPrimary={() => {
            DictionaryTaxonomy.trackFullDefinitionPress(word, true, fromFtue);
            showFullDefinition(word);
          }}
          style={styles.buttons}
        />
      )}
    </DialogBackground>
  );
});

/** Leads to the whole entry: beside the board where there is room, or else on a screen of its own. */
function useFullDefinition(gameId: number) {
  const dictionaryScreenStore = DependencyContainer.get(ScreenStoreTypes.DictionaryScreen);
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const tabletUIStore = DependencyContainer.get(ScreenStoreTypes.Tablet);
  return (word: string): void => {
    if (!tabletUIStore.isBesideGameboardPanel) return openDictionary(word);
    dictionaryScreenStore.updateWord(word);
    // What lies over the board would cover the panel. The board itself stays.
    if (navigationService.currentRoute !== NavigationRouteName.TabletGameboard) navigationService.navigateBack();
    if (tabletUIStore.gameboardSidePanelWidth > 0) eventEmitterService.emit(DictionarySidePanelEvents.Dictionary);
    else eventEmitterService.emit(HybridAppEvents.OpenGameScreen, { screen: 'dictionary', gameId });
  };
}

const styles = StyleSheet.create({
  card: { alignItems: 'stretch', paddingTop: 22 },
  word: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 46,
    marginHorizontal: kSideMargin,
  },
  texts: { marginTop: 10, marginBottom: 24, marginHorizontal: kSideMargin },
  pronunciation: { ...Fonts.label2, color: NeutralColors.slate },
  kind: { marginTop: 8, fontFamily: FontNames.museo700, fontSize: 14, color: NeutralColors.slate },
  definition: { ...Fonts.label2, marginTop: 4, color: NeutralColors.quillInk },
  buttons: { marginBottom: 20 },
});
