/*
 * Gives the shared segmented button the header's colours and leaves its badges empty, while
 * titles, selection and handler pass straight through. The view around it is there for `ref`:
 * `collapsable={false}` keeps Android from flattening it away, so it can be measured.
 */
import type { Ref } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { BadgedSegmentedButton } from '@/ui/controls/BadgedSegmentedButton';
import { NeutralColors, semantic } from '@/ui/theme/tokens';

interface SegmentedSliderButtonProps {
  titles: readonly string[];
  /**
   * From 0, a place in `titles`.
   */
  selectedIndex: number;
  onSelectedIndexChange: (index: number) => void;
  /** Receives what holds the segments. */
  ref?: Ref<HostInstance>;
}

/** The tabs in the header of goals and the season. */
export const SegmentedSliderButton = ({ ref, ...props }: SegmentedSliderButtonProps) => (
  <View ref={ref} collapsable={false} style={styles.whole}>
    <BadgedSegmentedButton
      {...props}
      badgeCounts={[]}
      badgeKey={null}
      containerStyle={styles.tray}
      buttonStyle={styles.segment}
      buttonTitleStyle={styles.title}
    />
  </View>
);

const styles = StyleSheet.create({
  whole: { flexGrow: 1 },
  tray: { backgroundColor: semantic.trayOnVelvet },
  segment: { minWidth: 0, paddingHorizontal: 8 },
  title: { color: NeutralColors.white },
});
