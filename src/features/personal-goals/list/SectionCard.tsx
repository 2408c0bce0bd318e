/*
 * Draws one slice of a section's card, so that slices set one below the other look like a single
 * card. The same corners go to an outer view, which has the shadow, and to an inner one, which
 * clips the children to the curve.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { radii } from '@/ui/theme/tokens';
import { currentGoalRowColours } from '../cells/goalRowColours';

interface SectionCardProps {
  isTop: boolean;
  isBottom: boolean;
  children: ReactNode;
}

/** A piece of the card that a section is: the list draws it piece by piece. */
export const SectionCard = observer(function SectionCard({ children, isBottom, isTop }: SectionCardProps) {
  const corners = [isTop && styles.top, isBottom && styles.bottom];
  // A hard edge, 3 points down and without blur. Only the bottom piece has it, as elsewhere it
  // would fall on the join with the next piece.
  const back = isBottom && { boxShadow: `0 3px 0 ${currentGoalRowColours().back}` };
  return (
    <View style={[corners, back]}>
      <View style={[styles.face, corners]}>{children}</View>
    </View>
  );
});

const styles = StyleSheet.create({
  top: { borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card },
  bottom: { borderBottomLeftRadius: radii.card, borderBottomRightRadius: radii.card },
  face: { overflow: 'hidden' },
});
