import { Pressable, StyleSheet, Text } from 'react-native';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';

/** A button for each thing that a page can show over itself. */
export const Openers = ({ names, onOpen }: { names: readonly string[]; onOpen: (name: string) => void }) =>
  names.map(name => (
    <Pressable key={name} accessibilityRole="button" style={styles.open} onPress={() => onOpen(name)}>
      <Text style={Fonts.smallCta}>{name}</Text>
    </Pressable>
  ));

const styles = StyleSheet.create({
  open: { maxWidth: '100%', padding: 10, borderRadius: 8, backgroundColor: NeutralColors.denimTint },
});
