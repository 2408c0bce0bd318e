import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { NetworkCallsServiceDetails } from '@/net/request/NetworkCallsServiceDetails';
import { Card } from '@/ui/controls/cards';
import { LineGraph } from '@/ui/controls/LineGraph';
import { SectionDivider } from '@/ui/controls/SectionDivider';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { Fonts, NeutralColors, spacing } from '@/ui/theme/tokens';
import { kDebugColumn } from '../menu/DebugPage';
import { ShortStatSection, TallStatSection } from './statSections';

/** Minutes that the graph shows. */
const kMaxGraphEntries = 5;

/** How often the app has called one of its servers. */
export default function NetworkCallsScreen() {
  const { serviceName } = useRoute().params as { serviceName: string };
  const networkCallsService = DependencyContainer.get(ServiceTypes.NetworkCalls);
  const [serviceCallDetails] = useState(() => networkCallsService.getServiceDetails(serviceName));
  const [isDataLoaded, setDataLoaded] = useState(false);
  useMountEffect(() => setDataLoaded(serviceCallDetails !== null));
  return (
    <ScreenWithLoadingSpinner
      isLoading={!isDataLoaded}
      delay={500}
      name="NetworkCallsScreen"
      showOfflineOverlay={false}
    >
      {serviceCallDetails && <ServiceCallDetails details={serviceCallDetails} />}
    </ScreenWithLoadingSpinner>
  );
}

const ServiceCallDetails = observer(({ details }: { details: NetworkCallsServiceDetails }) => {
  const { methodCallCounts, countPerMinLedger } = details;
  const missing = Math.max(kMaxGraphEntries - countPerMinLedger.length, 0);
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <Text style={styles.title}>{details.serviceName.toUpperCase()}</Text>
      <Card>
        <SectionDivider>
          <TallStatSection
            leftTitle="Total Count"
            leftValue={details.totalCallCount}
            rightTitle="Total Count / Min"
            rightValue={Number(details.countPerMin.toFixed(2))}
          />
        </SectionDivider>
        <SectionDivider>
          <ShortStatSection
            leftValue={methodCallCounts.get('GET')}
            leftTitleTop="HTTP"
            leftTitleBottom="GET"
            rightValue={methodCallCounts.get('POST')}
            rightTitleTop="HTTP"
            rightTitleBottom="POST"
          />
          <ShortStatSection
            leftValue={methodCallCounts.get('PUT')}
            leftTitleTop="HTTP"
            leftTitleBottom="PUT"
            rightValue={methodCallCounts.get('DELETE')}
            rightTitleTop="HTTP"
            rightTitleBottom="DELETE"
          />
        </SectionDivider>
      </Card>
      <Card>
        <Text style={styles.heading}>Call count vs threshold (last {kMaxGraphEntries} mins)</Text>
        <View style={styles.graph}>
          <LineGraph
            data1={[...Array<number>(missing).fill(0), ...countPerMinLedger]}
            data2={Array<number>(kMaxGraphEntries).fill(details.kCallPerMinThreshold)}
          />
        </View>
      </Card>
      <Card>
        <Text style={styles.heading}>Call details</Text>
        {Array.from(details.endPointCounts, ([eventKey, count]) => (
          <SectionDivider key={eventKey} style={styles.call}>
            <Text style={styles.count}>{count}</Text>
            <Text style={styles.eventKey}>{eventKey}</Text>
          </SectionDivider>
        ))}
      </Card>
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  content: { ...kDebugColumn, padding: spacing.listSide, paddingBottom: 48 },
  title: { ...Fonts.label4, marginTop: 8, textAlign: 'center', color: NeutralColors.quillInk },
  heading: { ...Fonts.smallCtaBold, marginBottom: 8, color: NeutralColors.quillInk },
  graph: { alignItems: 'center' },
  call: { flexDirection: 'row', gap: 12, paddingVertical: 8 },
  count: { ...Fonts.smallCtaBold, width: 36, textAlign: 'right', color: NeutralColors.quillInk },
  eventKey: { ...Fonts.header2, flex: 1, minWidth: 0, color: NeutralColors.slate },
});
