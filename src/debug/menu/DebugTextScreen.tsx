/*
 * Shows the text from the route's parameters on a scrolling page, where it can be selected.
 */
import { useRoute } from '@react-navigation/native';
import { StyleSheet, Text } from 'react-native';
import { debugMenuStyles } from './debugMenuStyles';
import { DebugPage } from './DebugPage';

/** One long text. */
export default function DebugTextScreen() {
  const { displayString } = useRoute().params as { displayString: string };
  return (
    <DebugPage>
      <Text selectable style={[debugMenuStyles.cellBodyText, styles.text]}>
        {displayString}
      </Text>
    </DebugPage>
  );
}

/**
 * Breaks long runs without spaces too. The cast is needed because React Native's style types lack
 * this property.
 */
const styles = StyleSheet.create({ text: { overflowWrap: 'anywhere' } as object });
