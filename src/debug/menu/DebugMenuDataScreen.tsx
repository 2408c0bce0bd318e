/*
 * Draws the cells handed over in the route's parameters, in the order given and without sorting
 * them.
 */
import { useRoute } from '@react-navigation/native';
import { DebugMenuCellView } from './DebugMenuCellView';
import type { DebugMenuCellType } from './DebugMenuItemModel';
import { DebugPage } from './DebugPage';

/** Cells on a page of their own. */
export default function DebugMenuDataScreen() {
  // The cast checks nothing: whoever opens the page must pass `data`.
  const { data } = useRoute().params as { data: readonly DebugMenuCellType[] };
  return (
    <DebugPage>
      {data.map((cell, index) => (
        <DebugMenuCellView key={index} cell={cell} />
      ))}
    </DebugPage>
  );
}
