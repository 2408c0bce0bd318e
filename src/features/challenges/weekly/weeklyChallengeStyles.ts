import { StyleSheet } from 'react-native';
import { FontNames } from '@/ui/theme/tokens';
import { WeeklyChallengeColors } from '../featureColours';

/** Shared by the parts of the card's lower end. */
export const weeklyChallengeStyles = StyleSheet.create({
  footerText: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 17, color: WeeklyChallengeColors.footerText },
});
