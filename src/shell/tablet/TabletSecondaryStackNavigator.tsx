import {
  getFocusedRouteNameFromRoute,
  type Route,
  useNavigation,
  useNavigationState,
  useRoute,
} from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { boxShadows, layout } from '@/ui/theme/tokens';
import { NavigationRouteName } from '../navigation/NavigationRouteName';
import { routes } from '../navigation/routes';
import './texts/tabletTexts';

/** The width of the column, as the screen asks for that is open in it. */
export function columnWidthOf(column?: Partial<Route<string>>): number {
  const screen = column && (getFocusedRouteNameFromRoute(column) as NavigationRouteName | undefined);
  const isWide = screen !== undefined && routes.below(NavigationRouteName.LoggedIn)[screen]?.isWide;
  return isWide ? layout.kTabletWideScreenWidth : layout.kTabletSecondaryScreenWidth;
}

/** The column of secondary screens. A tap beside it closes it. */
export const TabletSecondaryStackNavigator = observer(function TabletSecondaryStackNavigator({
  stack: SecondaryStack,
}: {
  stack: ComponentType;
}) {
  const navigation = useNavigation();
  const { key } = useRoute();
  // The route itself stays the same object when another screen opens in the column.
  const width = useNavigationState(({ routes: columns }) => columnWidthOf(columns.find(column => column.key === key)));
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={loc('tablet_close_column')}
        // A way back like all others: screens may have something to ask first.
        onPress={() => navigation.goBack()}
        style={styles.beside}
      />
      <View style={[styles.column, { width }]}>
        <SecondaryStack />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  beside: { flex: 1 },
  /** Beside another app the window can be narrower. */
  column: {
    maxWidth: '100%',
    height: '100%',
    boxShadow: boxShadows.columnOnRight,
  },
});
