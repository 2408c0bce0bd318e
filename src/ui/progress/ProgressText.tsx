import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { FontNames, NeutralColors, semantic } from '../theme/tokens';

interface ProgressTextProps {
  children: string;
  /** Before the numbers. */
  picture?: ReactNode;
  style?: StyleProp<TextStyle>;
}

/** Numbers on a progress bar, in a capsule that sets them off from the fill. As high as the bar, they keep their size. */
export const ProgressText = ({ children, picture, style }: ProgressTextProps) => (
  <View style={styles.capsule}>
    {picture}
    <Text numberOfLines={1} allowFontScaling={false} style={[styles.text, style]}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  capsule: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: semantic.progressCapsule,
  },
  text: { fontFamily: FontNames.museo700, fontSize: 12, lineHeight: 14, color: NeutralColors.white },
});
