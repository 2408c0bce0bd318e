/*
 * Draws the cell of a section that has just one, or a half-transparent card until the feature says
 * that it is shown. One outer view serves both states, so its height and the reference to it
 * outlast the change from one to the other.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet, View, type HostInstance } from 'react-native';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { MainColors, radii, spacing } from '@/ui/theme/tokens';
import { GameListConstants } from '../models/GameListConstants';
import type { GameListSectionType } from '../models/GameListSectionType';
import type { ViewRequest } from '../slots';
import { registeredSection } from './ListLayout';

interface OnlyCellProps {
  type: GameListSectionType;
  height: number;
}

/** The one cell of a feature's section, or its place while the feature is still to come. */
export const OnlyCell = observer(function OnlyCell({ type, height }: OnlyCellProps) {
  const section = registeredSection(type);
  const view = useRef<HostInstance>(null);
  // The reference is read when a request comes and not while rendering, since it is null until the
  // view is mounted.
  useEventListener(section?.viewRequest, ({ refCallback }: ViewRequest) => refCallback(view.current));
  // `minHeight` lets a taller cell grow. `collapsable={false}` keeps Android from flattening the
  // view away, which would leave no native view to hand out.
  return (
    <View ref={view} collapsable={false} style={{ minHeight: height }}>
      {section?.isShown() ? <section.Cell index={0} /> : <View style={styles.place} />}
    </View>
  );
});

const styles = StyleSheet.create({
  place: {
    flex: 1,
    marginTop: GameListConstants.FeatureCarouselGap,
    marginHorizontal: spacing.listSide,
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
    opacity: 0.5,
  },
});
