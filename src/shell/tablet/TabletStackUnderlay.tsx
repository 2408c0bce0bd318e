import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { ContentUnderlay } from '@/ui/dialog/blockers/ContentUnderlay';

/** Dims home while a screen is open beside it. */
export const TabletStackUnderlay = observer(function TabletStackUnderlay() {
  const { isShowingSecondaryStack } = DependencyContainer.get(ScreenStoreTypes.Tablet);
  return <ContentUnderlay shouldShow={isShowingSecondaryStack} style={styles.underlay} />;
});

const styles = StyleSheet.create({ underlay: { elevation: 10, zIndex: 10 } });
