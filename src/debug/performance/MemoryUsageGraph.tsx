import { observer } from 'mobx-react-lite';
import { View, type ViewProps } from 'react-native';
import type { MemoryLedger } from '@/core/metrics/MemoryLedger';
import { LineGraph, type LineGraphProps } from '@/ui/controls/LineGraph';

/** Samples that the graph shows. */
const kMaxGraphEntries = 15;

interface MemoryUsageGraphProps extends ViewProps {
  memoryLedger: MemoryLedger;
  /** Colours of the graph. */
  graphProps?: Omit<LineGraphProps, 'data1' | 'data2' | 'maxLength'>;
}

/** A ledger's latest samples, under a line for what the system allows. */
export const MemoryUsageGraph = observer(({ memoryLedger, graphProps, ...viewProps }: MemoryUsageGraphProps) => {
  const { memoryUsageLedger, maxMemory } = memoryLedger;
  const usage = memoryUsageLedger.slice(-kMaxGraphEntries).map(({ memoryUsage }) => memoryUsage);
  const ceiling = maxMemory === undefined ? undefined : Array<number>(kMaxGraphEntries).fill(maxMemory);
  return (
    <View {...viewProps}>
      <LineGraph {...graphProps} data1={usage} data2={ceiling} maxLength={usage.length} />
    </View>
  );
});
