/*
 * Lines up the touchable controls in labelled states, so that their responses to a press can be
 * compared on the same box. The live ones get empty handlers, since only the visual feedback
 * matters here.
 */
import { StyleSheet, Text, View } from 'react-native';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { TouchableScale } from '@/ui/controls/TouchableScale';
import { AccentColors, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { State, States } from './frame/States';

/**
 * The disabled sample needs no handler. Its faded look comes from the style passed to it, so
 * disabled and the opacity have to be set together.
 */
export default function Touchables() {
  return (
    <States title="Touchables">
      <State name="opacity">
        <BetterTouchableOpacity style={styles.box} onPress={() => {}}>
          <Text style={styles.label}>Fades</Text>
        </BetterTouchableOpacity>
      </State>
      <State name="highlight">
        <BetterTouchableHighlight style={styles.box} underlayColor={AccentColors.navy} onPress={() => {}}>
          <Text style={styles.label}>Fills</Text>
        </BetterTouchableHighlight>
      </State>
      <State name="scale">
        <TouchableScale style={styles.box} scale={0.9} hitSlop={10} onPress={() => {}}>
          <Text style={styles.label}>Shrinks</Text>
        </TouchableScale>
      </State>
      <State name="disabled">
        <TouchableScale style={[styles.box, styles.disabled]} disabled>
          <View>
            <Text style={styles.label}>Rests</Text>
          </View>
        </TouchableScale>
      </State>
    </States>
  );
}

/**
 * The order inside label matters: fontFamily comes after the spread and so replaces the one from
 * largeCta, while its other text settings stay.
 */
const styles = StyleSheet.create({
  label: { ...Fonts.largeCta, fontFamily: Fonts.label4.fontFamily, color: NeutralColors.white },
  box: { padding: 14, borderRadius: 14, backgroundColor: AccentColors.aubergine },
  disabled: { opacity: 0.45 },
});
