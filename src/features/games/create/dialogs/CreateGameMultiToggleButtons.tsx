import { StyleSheet, Text } from 'react-native';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import type { MultiToggleButtonProps } from '@/ui/controls/MultiToggleSelector';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { choiceStyles } from './choiceStyles';

/** One of the kinds of game. */
export const CreateGameMultiToggleButtons = ({
  title,
  subtitle,
  isSelected,
  onPress,
}: MultiToggleButtonProps & { readonly subtitle?: string }) => (
  <BetterTouchableOpacity
    accessibilityRole="radio"
    accessibilityState={{ checked: isSelected }}
    debounceDuration={0}
    onPress={onPress}
    style={[choiceStyles.choice, styles.kind, isSelected && choiceStyles.selected]}
  >
    <FittingText numberOfLines={1} style={[styles.title, isSelected && choiceStyles.selectedText]}>
      {title}
    </FittingText>
    {subtitle && (
      <Text numberOfLines={2} style={styles.subtitle}>
        {subtitle}
      </Text>
    )}
  </BetterTouchableOpacity>
);

const styles = StyleSheet.create({
  kind: { flex: 1, minHeight: 74, paddingHorizontal: 8, paddingVertical: 10, gap: 3 },
  title: { fontFamily: FontNames.museo500, fontSize: 18, color: NeutralColors.quillInk, textAlign: 'center' },
  subtitle: { fontFamily: FontNames.museo300, fontSize: 14, color: NeutralColors.slate, textAlign: 'center' },
});
