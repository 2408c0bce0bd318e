import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { MemoryLedger } from '@/core/metrics/MemoryLedger';
import { Card } from '@/ui/controls/cards';
import { DebugPage } from '../menu/DebugPage';
import { debugMenuStyles } from '../menu/debugMenuStyles';
import { MemoryUsageGraph } from './MemoryUsageGraph';

/** The app's memory, second by second while the page is open. */
export default function MemoryUsageScreen() {
  const { memoryLedger } = useRoute().params as { memoryLedger: MemoryLedger };
  useEffect(() => {
    if (memoryLedger.memoryPollingEnabled) return undefined;
    memoryLedger.setMemoryPollingEnabled(true);
    return () => memoryLedger.setMemoryPollingEnabled(false);
  }, [memoryLedger]);
  return (
    <DebugPage>
      <Card style={styles.card}>
        <Text style={debugMenuStyles.cellHeadingText}>{memoryLedger.ledgerType} Memory Usage in MB</Text>
        <MemoryUsageGraph memoryLedger={memoryLedger} />
      </Card>
    </DebugPage>
  );
}

const styles = StyleSheet.create({ card: { alignItems: 'center', gap: 12, marginTop: 0 } });
