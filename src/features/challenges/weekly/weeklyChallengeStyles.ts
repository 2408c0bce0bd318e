import { StyleSheet } from 'react-native';
import { FontNames } from '@/ui/theme/tokens';

/** Shared by the parts of the card's lower end. */
export const weeklyChallengeStyles = StyleSheet.create({
  footerText: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 17, color: '#7A1743' },
});
