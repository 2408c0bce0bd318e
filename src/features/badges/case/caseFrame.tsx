/*
 * Draws the golden frame of the case in three parts that the list stacks: a top, the rows and a
 * bottom. They share one side style, so that their borders line up and look like one piece.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '@/ui/layout/Gradient';
import { spacing } from '@/ui/theme/tokens';
import { BadgeColors } from '../featureColours';

/**
 * Used for the sides, top and bottom alike; different widths would show a step where the parts
 * meet.
 */
const kEdge = 4;
const kRadius = 22;

/** The upper edge of the velvet case, with a plate on it. */
export const CaseTop = ({ children }: { children: ReactNode }) => (
  <View style={styles.room}>
    <Gradient colors={BadgeColors.lit} style={[styles.side, styles.top]} />
    <View style={styles.plate}>{children}</View>
  </View>
);

export const CaseBottom = () => (
  <View style={styles.end}>
    <Gradient colors={BadgeColors.foot} style={[styles.side, styles.bottom]} />
  </View>
);

/**
 * top and bottom come after side and replace its shadow. The room's padding of 18 is half of the
 * plate's height of 36, so the plate sits halfway across the upper edge.
 */
const styles = StyleSheet.create({
  room: { paddingTop: 18 },
  side: {
    marginHorizontal: spacing.listSide,
    paddingHorizontal: 8,
    borderColor: BadgeColors.gold,
    borderLeftWidth: kEdge,
    borderRightWidth: kEdge,
    boxShadow: `inset 1.5px 0 0 ${BadgeColors.goldBack}, inset -1.5px 0 0 ${BadgeColors.goldBack}`,
  },
  top: {
    height: 36,
    borderTopWidth: kEdge,
    borderTopLeftRadius: kRadius,
    borderTopRightRadius: kRadius,
    boxShadow: `inset 0 1.5px 0 ${BadgeColors.goldBack}, inset 0 12px 12px rgba(10,4,50,0.35)`,
  },
  plate: { position: 'absolute', top: 0, right: 0, left: 0, alignItems: 'center' },
  end: { paddingBottom: 28 },
  bottom: {
    height: 18,
    borderBottomWidth: kEdge,
    borderBottomLeftRadius: kRadius,
    borderBottomRightRadius: kRadius,
    boxShadow: `0 5px 0 ${BadgeColors.goldBack}`,
  },
});

/** The style of a row of places between both edges. */
export const caseRowStyle = [styles.side, { backgroundColor: BadgeColors.velvet }];
