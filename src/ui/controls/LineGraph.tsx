import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, G, Line, Polyline } from 'react-native-svg';
import { numberText } from '@/core/text/numberText';
import { FontNames, NeutralColors, PrimaryColors } from '../theme/tokens';

export interface LineGraphProps {
  data1: readonly number[];
  /** A threshold or a maximum, say. */
  data2?: readonly number[] | undefined;
  /** Points across the width; missing ones are 0. */
  maxLength?: number | undefined;
  line1Color?: string | undefined;
  line2Color?: string | undefined;
  /** The colour of the grid. */
  barColor?: string | undefined;
  backgroundColor?: string | undefined;
  labelColor?: string | undefined;
  /** Marks each value on its line. */
  hasDots?: boolean | undefined;
}

const kWidth = 200;
const kHeight = 60;
const kPlot = { left: 5, width: 190, height: 50 };
const kGridLines = [0, 0.25, 0.5, 0.75, 1].map(share => kPlot.left + share * kPlot.width);
const kLabelsHeight = 57;
const kDot = 5;

interface GraphRange {
  readonly top: number;
  readonly bottom: number;
}

/** One more than the largest value, and one less than the smallest but never below 0. */
function graphRange(data1: readonly number[], data2: readonly number[] = data1): GraphRange {
  const extremes = (pick: (...values: number[]) => number) =>
    pick(...[data1, data2].map(data => (data.length > 0 ? pick(...data) : 0)));
  return { top: extremes(Math.max) + 1, bottom: Math.max(extremes(Math.min) - 1, 0) };
}

/** Where each value lies on the drawing, y growing downwards. */
const graphPoints = (data: readonly number[], length: number, { top, bottom }: GraphRange): [number, number][] =>
  Array.from({ length }, (_, index) => [
    kPlot.left + (index * kPlot.width) / Math.max(length - 1, 1),
    kPlot.height - ((Math.max(data[index] ?? 0, 0) - bottom) * kPlot.height) / (top - bottom),
  ]);

/** One or two short series of numbers as lines over a grid, with the range beside it. */
export function LineGraph({
  data1,
  data2,
  maxLength = 5,
  line1Color = PrimaryColors.denim,
  line2Color = PrimaryColors.sunflower,
  barColor = NeutralColors.slate,
  backgroundColor = NeutralColors.white,
  labelColor = NeutralColors.slate,
  hasDots = false,
}: LineGraphProps) {
  const range = graphRange(data1, data2);
  const { top, bottom } = range;
  const roomAbove = hasDots ? kDot : 0;
  const drawLine = (data: readonly number[], stroke: string) => {
    const points = graphPoints(data, maxLength, range);
    return (
      <G>
        <Polyline points={points.join(' ')} fill="none" stroke={stroke} strokeWidth={4} strokeLinejoin="round" />
        {hasDots &&
          points.map(([x, y]) => (
            <Circle key={x} cx={x} cy={y} r={kDot - 1} fill={backgroundColor} stroke={stroke} strokeWidth={2.5} />
          ))}
      </G>
    );
  };
  return (
    <View style={[styles.graph, { backgroundColor }]}>
      <Svg width={kWidth} height={kHeight + roomAbove} viewBox={`0 ${-roomAbove} ${kWidth} ${kHeight + roomAbove}`}>
        {kGridLines.map(x => (
          <Line key={x} x1={x} x2={x} y1={0} y2={kPlot.height} stroke={barColor} strokeLinecap="square" />
        ))}
        <Line
          x1={0}
          x2={kWidth}
          y1={kPlot.height}
          y2={kPlot.height}
          stroke={barColor}
          strokeWidth={2}
          strokeDasharray="1 4.5"
        />
        {drawLine(data1, line1Color)}
        {data2 && drawLine(data2, line2Color)}
      </Svg>
      <View style={styles.labels}>
        {[top, (top + bottom) / 2, bottom].map((value, index) => (
          <Text key={index} allowFontScaling={false} style={[styles.label, { color: labelColor }]}>
            {numberText(value, 1)}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  graph: { flexDirection: 'row' },
  labels: { height: kLabelsHeight, marginLeft: 8, justifyContent: 'space-between' },
  label: { fontFamily: FontNames.museo500, fontSize: 11, lineHeight: 13 },
});
