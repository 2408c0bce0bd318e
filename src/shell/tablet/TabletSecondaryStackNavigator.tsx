import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { useDependency } from '@/ui/hooks/useDependency';
import { boxShadows, layout } from '@/ui/theme/tokens';
import './texts/tabletTexts';

/** The column of secondary screens. A tap beside it closes it. */
export const TabletSecondaryStackNavigator = observer(function TabletSecondaryStackNavigator({
  stack: SecondaryStack,
}: {
  stack: ComponentType;
}) {
  const navigationService = useDependency(ServiceTypes.Navigation);
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={loc('tablet_close_column')}
        onPress={() => navigationService.navigateToRoot()}
        style={styles.beside}
      />
      <View style={styles.column}>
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
    width: layout.kTabletSecondaryScreenWidth,
    maxWidth: '100%',
    height: '100%',
    boxShadow: boxShadows.columnOnRight,
  },
});
