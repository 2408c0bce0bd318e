/*
 * Lays out one dictionary record as a card: the word in tiles with its sound button, then
 * pronunciation, meanings, example and origin, as far as the record has them. The card keeps two
 * things in state: whether it is open, and how wide the tiles may be, which it learns from the
 * layout of the word's row. Closing it doesn't remove any text; the content is cut at a fixed
 * height. Toggle flips the state and is absent when the card is locked.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, type StyleProp, StyleSheet, Text, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Card } from '@/ui/controls/cards';
import { SectionDivider } from '@/ui/controls/SectionDivider';
import { TileWord } from '@/ui/controls/TileWord';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, Fonts, NeutralColors, spacing } from '@/ui/theme/tokens';
import { DictionaryTaxonomy } from '../DictionaryTaxonomy';
import type { DictionaryWordModel } from '../models/DictionaryWordModel';
import '../texts/dictionaryTexts';
import { AudioPlayButton } from './AudioPlayButton';

/**
 * Without onSoundPressed a press is counted through trackSpeakerPress with the word alone, which
 * files it under 'full_dialog'. An owner that shows the card in a dialog must pass its own handler
 * to have it counted as such.
 */
export interface DictionaryDefinitionCellProps {
  model: DictionaryWordModel;
  /** Whether the card begins open. */
  showFullDefinition?: boolean | undefined;
  /** The player can neither open nor close it. */
  lockFullDefinition?: boolean | undefined;
  /**
   * Hides the button even if there is a recording. The room for it stays reserved.
   */
  hideAudioButton?: boolean | undefined;
  hideOrigin?: boolean | undefined;
  /** Takes the place of counting the press. */
  onSoundPressed?: (() => void) | undefined;
  /**
   * Yields to a background colour in style, which is applied after it.
   */
  backgroundColor?: string | undefined;
  soundButtonTextColor?: string | undefined;
  pronunciationTextColor?: string | undefined;
  /**
   * Colours the origin as well as the meanings.
   */
  definitionTextColor?: string | undefined;
  /**
   * Colours the example sentence, but not the title above it.
   */
  exampleTextColor?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

/**
 * The content's height when closed, padding at the top included. The toggle comes below it and is
 * not part of it.
 */
const kCollapsedHeight = 160;
const kTileSize = 38;
/** What the word leaves of its row: the sound button, 46 wide, and room around it. */
const kWordRowReserve = 11 + 46 + 10 + 46;

/** The card with all that the dictionary knows of a word. */
export const DictionaryDefinitionCell = observer(function DictionaryDefinitionCell({
  model,
  showFullDefinition = false,
  lockFullDefinition = false,
  hideAudioButton = false,
  hideOrigin = false,
  onSoundPressed = () => DictionaryTaxonomy.trackSpeakerPress(model.word),
  backgroundColor = 'white',
  soundButtonTextColor = NeutralColors.blue,
  pronunciationTextColor = NeutralColors.slate,
  definitionTextColor = NeutralColors.quillInk,
  exampleTextColor = NeutralColors.quillInk,
  style,
}: DictionaryDefinitionCellProps) {
  // The prop gives the first value alone: changing it later neither opens nor closes a mounted
  // card. With lockFullDefinition set and showFullDefinition left false, the card stays cut at 160
  // for good.
  const [isExpanded, setExpanded] = useState(showFullDefinition);
  const { width } = useWindowDimensions();
  // The window's width stands in until the row has been measured.
  const [maxWidth, setMaxWidth] = useState(width);
  // The cache is asked with both colours, so cards that share them can share the style objects
  // too.
  const { definition, example } = colours.getOrCreateStyle(definitionTextColor, exampleTextColor);
  const { audio_file, etymology, meanings, pronunciation, word } = model;
  // Shown under an English locale alone, and left out where it would repeat the word. The
  // comparison is exact, so a difference in case is enough to show it.
  const hasPronunciation = LocUtils.isEnglishLocale() && pronunciation !== word;
  return (
    <Card style={[styles.card, { backgroundColor }, style]}>
      <View style={[styles.content, lockFullDefinition && styles.locked, !isExpanded && styles.collapsed]}>
        <View
          style={styles.word}
          onLayout={({ nativeEvent }) => {
            // The reserve adds up to 113, so a row 340 wide leaves 227 for the tiles.
            const room = nativeEvent.layout.width - kWordRowReserve;
            // A row of 113 or less would leave nothing or a negative width; the last usable value
            // is kept instead.
            if (room > 0) setMaxWidth(room);
          }}
        >
          <TileWord word={word} tileSize={kTileSize} maxWidth={maxWidth} />
          {audio_file !== '' && !hideAudioButton && (
            <AudioPlayButton
              audioFile={audio_file}
              onPress={onSoundPressed}
              imageStyle={{ tintColor: soundButtonTextColor }}
            />
          )}
        </View>
        {hasPronunciation && (
          <Text style={[styles.pronunciation, { color: pronunciationTextColor }]}>{pronunciation}</Text>
        )}
        {meanings.map(({ title, definitions }) => (
          <Block key={title} title={title} texts={definitions} style={definition} />
        ))}
        {model.example !== '' && (
          <Block title={loc('dictionary_example_sentence')} texts={[model.example]} style={example} />
        )}
        {etymology !== '' && !hideOrigin && (
          <Block title={loc('dictionary_etymology')} texts={[etymology]} style={definition} />
        )}
      </View>
      {!lockFullDefinition && <Toggle isExpanded={isExpanded} onPress={() => setExpanded(!isExpanded)} />}
    </Card>
  );
});

type BlockProps = { title: string; texts: readonly string[]; style: { color: string } };

/**
 * One titled part of the card. Each text is its own React key, so the texts of one block have to
 * differ from each other.
 */
const Block = ({ title, texts, style }: BlockProps) => (
  <View>
    <Text style={styles.title}>{title}</Text>
    {texts.map(text => (
      <Text key={text} style={[styles.text, style]}>
        {text}
      </Text>
    ))}
  </View>
);

/**
 * Holds no state: the card owns isExpanded and gives it back here, for the label, the chevron and
 * what a screen reader announces. With a debounce of zero, quick presses can open and close the
 * card without a wait.
 */
const Toggle = observer(function Toggle({ isExpanded, onPress }: { isExpanded: boolean; onPress: () => void }) {
  return (
    <>
      <SectionDivider style={styles.divider} />
      <BetterTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={loc(isExpanded ? 'dictionary_show_less' : 'dictionary_show_more')}
        accessibilityState={{ expanded: isExpanded }}
        debounceDuration={0}
        onPress={onPress}
        style={styles.toggle}
      >
        <Image
          source={isExpanded ? Images.icon_chevron_up_white : Images.icon_chevron_down_white}
          tintColor={NeutralColors.slate}
          style={styles.chevron}
        />
      </BetterTouchableOpacity>
    </>
  );
});

/**
 * Kept outside the component, so all cards use one cache.
 */
const colours = new StyleCache((definition: string, example: string) => ({
  definition: { color: definition },
  example: { color: example },
}));

/**
 * The order in the style array matters little between locked and collapsed, as one sets the top
 * padding and the other the bottom. What cuts a closed card is overflow 'hidden' together with the
 * fixed height; without it the text would run over the toggle.
 */
const styles = StyleSheet.create({
  card: { padding: 0, marginHorizontal: spacing.listSide },
  content: { overflow: 'hidden', paddingTop: 15, paddingHorizontal: 18, paddingBottom: 16 },
  locked: { paddingTop: 0 },
  collapsed: { height: kCollapsedHeight, paddingBottom: 0 },
  word: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 46 },
  pronunciation: { ...Fonts.label2, marginTop: 10 },
  title: { marginTop: 12, marginBottom: 2, fontFamily: FontNames.museo700, fontSize: 14, color: NeutralColors.slate },
  text: { ...Fonts.label2, marginBottom: 6 },
  divider: { borderBottomWidth: 1 },
  toggle: { height: 50, alignItems: 'center', justifyContent: 'center' },
  chevron: { width: 18, height: 12 },
});
