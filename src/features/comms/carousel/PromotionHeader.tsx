import { StyleSheet, Text } from 'react-native';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';

interface PromotionHeaderProps {
  readonly text: string;
  /** The picture reaches up to the header. */
  readonly isBesidePicture?: boolean;
}

/** What a promotion says at the right of its header. */
export const PromotionHeader = ({ isBesidePicture = false, text }: PromotionHeaderProps) =>
  text === '' ? null : (
    <Text numberOfLines={1} style={[styles.text, isBesidePicture && styles.besidePicture]}>
      {text}
    </Text>
  );

const styles = StyleSheet.create({
  text: {
    alignSelf: 'flex-end',
    fontFamily: FontNames.museo500,
    fontSize: 15,
    lineHeight: 19,
    textAlign: 'right',
    color: NeutralColors.white,
  },
  besidePicture: { marginRight: 104 },
});
