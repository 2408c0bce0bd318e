import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { loc } from '@/core/text/loc';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { FontNames } from '@/ui/theme/tokens';
import { currentGoalRowColours } from '../cells/goalRowColours';
import './texts/goalListTexts';

interface SectionHeadProps {
  icon?: ReactNode;
  title: string;
  height: number;
  /** Beside the title. */
  tags?: ReactNode;
  /** At the right: how much time is left, and what is done. */
  children: ReactNode;
  /** Lies over all of it. */
  cover?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The first line of a section's card. */
export const SectionHead = observer(function SectionHead(props: SectionHeadProps) {
  const { children, cover, height, icon, style, tags, title } = props;
  const colours = currentGoalRowColours();
  return (
    <Gradient colors={colours.ground} end={kRight} style={[styles.header, style, { height }]}>
      {icon}
      <FittingText role="heading" numberOfLines={1} style={[styles.title, { color: colours.title }]}>
        {title}
      </FittingText>
      {tags}
      <View style={styles.state}>{children}</View>
      {cover}
    </Gradient>
  );
});

/** How long a section's goals last, or how long it is until the next ones come. */
export const SectionTime = observer(function SectionTime({ time, isOver }: { time: number; isOver: boolean }) {
  const { text } = currentGoalRowColours();
  const isNarrow = useIsNarrow();
  const format = loc(isOver ? 'pgl_next_time_format' : 'pgl_time_left_format');
  return (
    <CountdownClock
      timeRemaining={time}
      // The section's title needs the room.
      stringFormat={isNarrow && !isOver ? null : format}
      numComponents={1}
      adjustsFontSizeToFit
      imageStyle={[styles.clock, { tintColor: text }]}
      textStyle={[styles.time, { color: text }]}
      style={styles.countdown}
    />
  );
});

const kRight = { x: 1, y: 0 };

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 16, paddingRight: 14 },
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 22 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: 'auto' },
  countdown: { flexShrink: 1 },
  clock: { width: 15, height: 15 },
  time: { flexShrink: 1, marginLeft: 5, fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 18 },
});
