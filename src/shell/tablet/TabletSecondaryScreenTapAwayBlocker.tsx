import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { BackButtonInterceptor } from '@/ui/platform/BackButtonInterceptor';

/** While it is there, a tap beside the column does not close it: shown as a dialog without a blocker of its own. */
export const TabletSecondaryScreenTapAwayBlocker = observer(function TabletSecondaryScreenTapAwayBlocker({
  disableBackPress = false,
}: {
  disableBackPress?: boolean;
}) {
  const { homeHeight: height, sidePanelLeftMargin: width } = DependencyContainer.get(ScreenStoreTypes.Tablet);
  return (
    <View style={[styles.blocker, { width, height }]}>
      {disableBackPress && <BackButtonInterceptor handler={() => true} />}
    </View>
  );
});

const styles = StyleSheet.create({ blocker: { alignSelf: 'flex-start' } });
