/*
 * Lays out the lower half of the card: an optional message, the button and the footer, stacked
 * from the card's bottom edge. Colours come from the config with white or transparent as
 * fallbacks, and presses are handed to the callbacks of the dialog. The block is anchored below,
 * so a longer message grows upwards and leaves the button where it is.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { NeutralColors } from '@/ui/theme/tokens';
import { pageColour } from '../models/fieldsOf';
import { CardText } from './CardText';
import type { InAppDialogConfig } from './InAppDialogConfig';

/**
 * The identifier is left out because nothing here counts or remembers; the caller's callbacks do
 * that.
 */
type InAppDialogsDialogBottomContainerProps = Omit<InAppDialogConfig, 'identifier'> & {
  readonly onCtaButtonPress: () => void;
  /** Without it the footer is plain text. */
  readonly onFooterTextPress?: (() => void) | undefined;
  readonly style?: StyleProp<ViewStyle>;
};

/** In milliseconds. */
const kPause = 250;

export function InAppDialogsDialogBottomContainer(props: InAppDialogsDialogBottomContainerProps) {
  const { onCtaButtonPress, onFooterTextPress, style } = props;
  // Used for the resting and the highlighted title alike, so the text keeps its colour while the
  // button is pressed.
  const label = { color: pageColour(props.cta_button_text_color, NeutralColors.white) };
  const backgroundColor = pageColour(props.cta_button_background_color, 'transparent');
  const borderColor = pageColour(props.cta_button_border_color, NeutralColors.white);
  // Built once and used in both branches below, bare or inside the touchable. Inside this function
  // the name hides the style constant `footer` further down.
  const footer = (
    <CardText
      text={props.footer_text}
      color={props.footer_text_color}
      style={onFooterTextPress ? styles.linkedFooter : styles.footer}
    />
  );
  return (
    <View style={[styles.block, style]}>
      {props.message_text && (
        <CardText text={props.message_text} color={props.message_text_color} lines={4} style={styles.message} />
      )}
      <CapsuleButton
        title={props.cta_button_text ?? ''}
        borderRadius={24}
        debounceDuration={kPause}
        underlayColor={pageColour(props.cta_button_background_color_pressed, 'transparent')}
        onPress={onCtaButtonPress}
        style={[styles.button, { backgroundColor, borderColor }]}
        titleStyle={[styles.label, label]}
        onHighlightTitleStyle={label}
      />
      {onFooterTextPress ? (
        <BetterTouchableOpacity accessibilityRole="link" onPress={onFooterTextPress} style={styles.link}>
          {footer}
        </BetterTouchableOpacity>
      ) : (
        footer
      )}
    </View>
  );
}

/**
 * Shared by the plain and the underlined footer so that they differ in the underline alone. The
 * least height holds the place of a footer without text: with it and the lower margin of 15, the
 * button stays at least 45 points above the block's end.
 */
const footer = { minHeight: 30, fontSize: 13.5 } as const;

const styles = StyleSheet.create({
  block: { position: 'absolute', bottom: '2%', width: '100%', alignItems: 'center' },
  message: { fontSize: 15.5 },
  button: { position: 'relative', width: 234, height: 41, marginVertical: 15 },
  label: { fontSize: 22 },
  link: { width: '100%', alignItems: 'center' },
  footer,
  linkedFooter: { ...footer, textDecorationLine: 'underline' },
});
