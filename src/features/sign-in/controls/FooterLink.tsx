import { HighlightText, type HighlightTextProps } from '@/ui/controls/HighlightText';
import { linkStyles } from './linkStyles';

/** A way out for players who are stuck, on the velvet below a card. */
export const FooterLink = (props: HighlightTextProps) => (
  <HighlightText
    adjustsFontSizeToFit
    textBreakStrategy="balanced"
    baseTextStyle={[linkStyles.text, { fontSize: 16, lineHeight: 22 }]}
    touchTextStyle={linkStyles.link}
    {...props}
  />
);
