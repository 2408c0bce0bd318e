import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { TabHeader } from '@/ui/headers/TabHeader';
import { comingTabs } from './comingFeatures';
import ComingSoonScreen from './ComingSoonScreen';
import './texts/homeTexts';

/** Tabs have no header but their own. */
export default observer(function ComingSoonTab() {
  return (
    <View style={styles.tab}>
      <TabHeader title={loc(comingTabs[useRoute().name as keyof typeof comingTabs])} />
      <ComingSoonScreen />
    </View>
  );
});

const styles = StyleSheet.create({ tab: { flex: 1 } });
