/*
 * Draws one of the card's texts in a centred column narrower than the card, with a font scale that
 * may go down to half. The colour stands last in the style list, so it wins over a colour in the
 * caller's style.
 */
import { StyleSheet, type TextStyle } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { pageColour } from '../models/fieldsOf';

interface CardTextProps {
  readonly text: string | undefined;
  readonly color: string | undefined;
  readonly lines?: number;
  readonly style: TextStyle;
}

/** One of the texts on the card's picture. */
export const CardText = ({ color, lines = 1, style, text }: CardTextProps) => (
  <FittingText
    numberOfLines={lines}
    minimumFontScale={0.5}
    style={[styles.text, style, { color: pageColour(color, NeutralColors.white) }]}
  >
    {text}
  </FittingText>
);

const styles = StyleSheet.create({ text: { width: '87%', fontFamily: FontNames.museo700, textAlign: 'center' } });
