import { StyleSheet } from 'react-native';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { LogInColor } from '../featureColours';

/** Small texts on velvet, and the parts of them that can be tapped. */
export const linkStyles = StyleSheet.create({
  text: { ...Fonts.label3, lineHeight: 19, color: LogInColor.note, textAlign: 'center' },
  link: { fontFamily: FontNames.museo700, color: NeutralColors.white, textDecorationLine: 'underline' },
});
