import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { isAndroid } from '@/core/build/isAndroid';
import { loc } from '@/core/text/loc';
import { HighlightText } from '../controls/HighlightText';
import { useAnnouncement } from '../platform/announce';
import { AccentColors, FontNames, Fonts, NeutralColors, ShadowStyles } from '../theme/tokens';
import { outlineShadow } from './bubbles/outlineShadow';
import { kTooltipWidth } from './bubbles/StandardTooltipsStyles';

/** A step of a first-use tour: its tail ends at the middle of its parent's lower edge. */
export const NuxGuidedTourArrowTooltip = observer(function NuxGuidedTourArrowTooltip({
  description,
}: {
  /** The key of a text, in which the parts between "<b>" and "</b>" stand out. */
  description: string;
}) {
  const text = loc(description);
  useAnnouncement(text);
  return (
    <View style={styles.tooltip}>
      <View style={styles.box}>
        <HighlightText
          textBreakStrategy="balanced"
          lineBreakStrategyIOS="push-out"
          baseTextStyle={styles.text}
          highlightTextStyle={styles.highlight}
        >
          {text}
        </HighlightText>
      </View>
      <Image source={isAndroid() ? Images.tooltip_tail_with_dropshadow : Images.tooltip_tail} style={styles.tail} />
    </View>
  );
});

const { elevation } = ShadowStyles.tooltip;

const styles = StyleSheet.create({
  tooltip: { ...outlineShadow, position: 'absolute', bottom: 0, alignSelf: 'center', alignItems: 'center' },
  box: { elevation, width: kTooltipWidth, padding: 13, borderRadius: 10, backgroundColor: NeutralColors.white },
  text: { ...Fonts.body, color: NeutralColors.quillInk, textAlign: 'center' },
  highlight: { fontFamily: FontNames.museo700, color: AccentColors.aubergine },
  /** It overlaps the box by a point. */
  tail: { elevation, zIndex: 1, width: 18, height: 12, marginTop: -1 },
});
