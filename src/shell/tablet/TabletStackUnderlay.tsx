import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { ScreenStoreTypes } from '@/core/container';
import { ContentUnderlay } from '@/ui/dialog/blockers/ContentUnderlay';
import { useDependency } from '@/ui/hooks/useDependency';

/** Dims home while a screen is open beside it. */
export const TabletStackUnderlay = observer(function TabletStackUnderlay() {
  const { isShowingSecondaryStack } = useDependency(ScreenStoreTypes.Tablet);
  return <ContentUnderlay shouldShow={isShowingSecondaryStack} style={styles.underlay} />;
});

const styles = StyleSheet.create({ underlay: { elevation: 10, zIndex: 10 } });
