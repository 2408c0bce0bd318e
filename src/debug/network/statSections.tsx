import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { DividerColors, Fonts, NeutralColors } from '@/ui/theme/tokens';

interface TallStatSectionProps {
  leftTitle: string;
  leftValue: number;
  leftValueMetric?: string | undefined;
  rightTitle: string;
  rightValue: number;
  rightValueMetric?: string | undefined;
}

/** Two figures side by side, each under its title. */
export const TallStatSection = (props: TallStatSectionProps) => (
  <TwoColumns
    left={<TallStat title={props.leftTitle} value={props.leftValue.toLocaleString()} metric={props.leftValueMetric} />}
    right={<TallStat title={props.rightTitle} value={props.rightValue} metric={props.rightValueMetric} />}
  />
);

const TallStat = ({ title, value, metric }: { title: string; value: ReactNode; metric?: string | undefined }) => (
  <>
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.value}>
      {value}
      {metric && <Text style={styles.metric}> {metric}</Text>}
    </Text>
  </>
);

interface ShortStatSectionProps {
  /** Without a value the place stays empty. */
  leftValue: number | undefined;
  leftTitleTop: string;
  leftTitleBottom: string;
  rightValue: number | undefined;
  rightTitleTop: string;
  rightTitleBottom: string;
}

/** Two figures side by side, each before a title in two lines. */
export const ShortStatSection = (props: ShortStatSectionProps) => (
  <TwoColumns
    left={<ShortStat value={props.leftValue} top={props.leftTitleTop} bottom={props.leftTitleBottom} />}
    right={<ShortStat value={props.rightValue} top={props.rightTitleTop} bottom={props.rightTitleBottom} />}
  />
);

const ShortStat = ({ value, top, bottom }: { value: number | undefined; top: string; bottom: string }) => (
  <View style={styles.short}>
    <Text style={styles.value}>{value}</Text>
    <View>
      <Text style={styles.metric}>{top}</Text>
      <FittingText numberOfLines={1} minimumFontScale={0.5} style={styles.metric}>
        {bottom}
      </FittingText>
    </View>
  </View>
);

const TwoColumns = ({ left, right }: { left: ReactNode; right: ReactNode }) => (
  <View style={styles.columns}>
    <View style={styles.column}>{left}</View>
    <View style={styles.divider} />
    <View style={styles.column}>{right}</View>
  </View>
);

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', paddingVertical: 12 },
  column: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  divider: { width: StyleSheet.hairlineWidth, backgroundColor: DividerColors.grey },
  title: { ...Fonts.label3, color: NeutralColors.slate, textAlign: 'center' },
  value: { ...Fonts.label4, color: NeutralColors.quillInk },
  metric: { ...Fonts.label6, color: NeutralColors.slate },
  short: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 36 },
});
