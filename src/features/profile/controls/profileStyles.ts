import { StyleSheet } from 'react-native';
import { Fonts, FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';

/** On each side of a card. */
export const kCardPadding = 16;

/** What the cards of both profiles have in common. */
export const profileStyles = StyleSheet.create({
  card: { marginTop: 14, padding: kCardPadding },
  heading: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 23, color: NeutralColors.quillInk },
  note: { ...Fonts.label3, color: NeutralColors.slate },
  figure: { fontFamily: FontNames.museo900, fontSize: 24, lineHeight: 29, color: NeutralColors.quillInk },
  divider: { width: StyleSheet.hairlineWidth, backgroundColor: MainColors.cellDivider },
  row: { flexDirection: 'row', alignItems: 'center' },
});

/** The colour of a pressed row. */
export const kProfileUnderlayColor = MainColors.screenBackground;
