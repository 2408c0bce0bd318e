/*
 * Shows the font styles, texts of growing length on one line, text with marked parts, and two
 * input fields. The page has no state; what is typed stays inside the fields.
 */
import { StyleSheet, Text, View } from 'react-native';
import { HighlightText } from '@/ui/controls/HighlightText';
import { SearchBar } from '@/ui/controls/SearchBar';
import { TextInputWithClearButton } from '@/ui/controls/TextInputWithClearButton';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import { State, States } from './frame/States';

/**
 * The font list follows the Fonts table, so a new style appears here by itself. The three fitting
 * texts grow from 17 characters to 24 and beyond, and serve as their own keys, so they must
 * differ. The highlighted sentence has two a parts and gets two handlers; the b part has none.
 */
export default function Texts() {
  return (
    <>
      <States title="Text styles">
        <View style={styles.list}>
          {Object.entries(Fonts).map(([name, style]) => (
            <Text key={name} style={[style, styles.text]}>
              {name}: She played QUARTZ
            </Text>
          ))}
        </View>
      </States>
      <States title="Text that fits">
        <View style={styles.list}>
          {['Save your streak?', 'Rette deine Siegesserie!', 'Vergiss deine Wochenherausforderung nicht'].map(text => (
            <FittingText key={text} numberOfLines={1} style={[Fonts.label4, styles.text]}>
              {text}
            </FittingText>
          ))}
        </View>
      </States>
      <States title="Highlights">
        <State style={styles.list}>
          <HighlightText baseTextStyle={[Fonts.label2, styles.text]} onPressArray={[() => {}, () => {}]}>
            {'By playing you agree to our <a>terms of service</a> and <a>privacy policy</a>. <b>Have fun!</b>'}
          </HighlightText>
        </State>
      </States>
      <States title="Fields">
        <SearchBar placeholder="Look up a word" animateChanges style={styles.list} />
        <State name="with a clear button" style={styles.list}>
          <TextInputWithClearButton
            editable
            inputContainerStyle={styles.list}
            defaultValue="Maya"
            style={[Fonts.body, styles.text]}
          />
        </State>
      </States>
    </>
  );
}

/**
 * The colour comes after the font in the style arrays, so it wins over any colour the font style
 * might set.
 */
const styles = StyleSheet.create({ list: { width: '100%' }, text: { color: NeutralColors.quillInk } });
