import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { MemoryLedger } from '@/core/metrics/MemoryLedger';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { SectionDivider } from '@/ui/controls/SectionDivider';
import { CloseButton } from '@/ui/dialog/error/CloseButton';
import { bannerAdHeight } from '@/ui/layout/bannerAdHeight';
import { OverlaySafeArea } from '@/ui/overlay/OverlaySafeArea';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { MemoryUsageGraph } from './MemoryUsageGraph';

/** Draws the app's memory over every screen while developers play. */
export const PerformanceOverlay = observer(function PerformanceOverlay() {
  const { supportsDebugMenu } = DependencyContainer.get(DomainStoreTypes.Debug);
  const store = DependencyContainer.get(DomainStoreTypes.Performance);
  const [collapsed, setCollapsed] = useState(false);
  const ledgers = [store.processMemoryLedger, store.javaHeapMemoryLedger].filter(
    ledger => ledger?.memoryPollingEnabled,
  );
  if (!supportsDebugMenu || !store.performanceOverlayEnabled || ledgers.length === 0) return null;
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <OverlaySafeArea>
        <View pointerEvents="none" style={{ height: bannerAdHeight() }} />
        <SectionDivider style={styles.titleRow}>
          <BetterTouchableHighlight hitSlop={kHitSlop} debounceDuration={0} onPress={() => setCollapsed(!collapsed)}>
            <Text style={styles.collapse}>{collapsed ? '+' : '-'}</Text>
          </BetterTouchableHighlight>
          <CloseButton buttonStyle={styles.close} onPress={() => store.setPerformanceOverlayEnabled(false)} />
        </SectionDivider>
        {!collapsed && ledgers.map(ledger => <MemorySection key={ledger!.ledgerType} memoryLedger={ledger!} />)}
      </OverlaySafeArea>
    </View>
  );
});

const MemorySection = ({ memoryLedger }: { memoryLedger: MemoryLedger }) => (
  <SectionDivider pointerEvents="none" style={styles.section}>
    <Text style={styles.label}>{memoryLedger.ledgerType} Memory Usage</Text>
    <MemoryUsageGraph memoryLedger={memoryLedger} graphProps={graphColours} style={styles.graph} />
  </SectionDivider>
);

const kHitSlop = { top: 10, bottom: 10, left: 10, right: 10 };
const kPanel = NeutralColors.black + HexOpacity(0.75);
const { white } = NeutralColors;
const graphColours = { backgroundColor: 'transparent', labelColor: white, line1Color: white };

const styles = StyleSheet.create({
  titleRow: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 8,
    paddingVertical: 4,
    backgroundColor: kPanel,
  },
  collapse: { width: 24, color: white, fontFamily: FontNames.museo900, fontSize: 20, textAlign: 'center' },
  close: { width: 24, height: 24 },
  section: { padding: 8, backgroundColor: kPanel },
  label: { color: white, fontFamily: FontNames.museo500, fontSize: 11 },
  graph: { width: '100%' },
});

export default PerformanceOverlay;
