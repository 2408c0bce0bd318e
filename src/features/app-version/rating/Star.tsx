import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';

interface StarProps {
  readonly isSelected: boolean;
  readonly onPress: () => void;
  readonly accessibilityLabel?: string;
}

export const Star = ({ isSelected, ...props }: StarProps) => (
  <BetterTouchableOpacity {...props} accessibilityRole="button" activeOpacity={0.7} style={styles.star}>
    <Image source={isSelected ? Images.icon_rate_me_on : Images.icon_rate_me_off} />
  </BetterTouchableOpacity>
);

const styles = StyleSheet.create({ star: { marginHorizontal: 5 } });
