import { StyleSheet, View } from 'react-native';
import { FontNames } from '@/ui/theme/tokens';
import { DebugMenuActionsCell, type DebugMenuActionsCellProps } from '../menu/DebugMenuActionsCell';
import { DebugMenuHorizontalMapCell, type DebugMenuHorizontalMapCellProps } from '../menu/DebugMenuHorizontalMapCell';
import { getConditionColor, getConditionTextForStatus } from './conditions';

const statuses = ['valid', 'invalid', 'unavailable'] as const;

function highlightOf(value: unknown) {
  const status = statuses.find(each => String(value).includes(getConditionTextForStatus(each)));
  return status && { valueHighlightTextStyle: { color: getConditionColor(status), fontFamily: FontNames.museo700 } };
}

/** A table in which the outcome of a condition has its colour. */
export const DebugPopupEventsMenuHorizontalMapCell = (props: DebugMenuHorizontalMapCellProps) => {
  const styles = [...props.data].flatMap(([label, value]) => {
    const highlight = highlightOf(value);
    return highlight ? [[label, highlight] as const] : [];
  });
  return <DebugMenuHorizontalMapCell {...props} Wrapper={View} dataHighlightStyles={new Map(styles)} />;
};

/** Buttons side by side, in as many rows as they need. */
export const DebugPopupEventsDebugMenuActionsCell = (props: Pick<DebugMenuActionsCellProps, 'title' | 'actions'>) => (
  <DebugMenuActionsCell {...props} buttonsWrapperStyle={styles.buttons} />
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-start', columnGap: 6 },
});
