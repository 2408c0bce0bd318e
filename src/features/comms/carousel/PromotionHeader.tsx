import { StyleSheet, Text } from 'react-native';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';

/** What a promotion says at the right of its header. */
export const PromotionHeader = ({ text }: { readonly text: string }) =>
  text === '' ? null : (
    <Text numberOfLines={1} style={styles.text}>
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
});
