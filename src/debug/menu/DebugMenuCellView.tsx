import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import type { DebugMenuCellType } from './DebugMenuItemModel';
import { kDebugMenuCellHeight } from './debugMenuStyles';

/** One cell in a list. It follows the stores that it reads, and what fails in it leaves its neighbours. */
export const DebugMenuCellView = ({ cell }: { cell: DebugMenuCellType }) => (
  <View style={styles.place}>
    <ErrorBoundary name={`Debug menu ${cell.title ?? 'cell'}`}>
      <Drawn cell={cell} />
    </ErrorBoundary>
  </View>
);

const Drawn = observer(({ cell }: { cell: DebugMenuCellType }) => cell());

const styles = StyleSheet.create({ place: { minHeight: kDebugMenuCellHeight } });
