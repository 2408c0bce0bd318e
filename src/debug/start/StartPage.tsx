import { ScrollView, StyleSheet, Text } from 'react-native';
import { startUpRecord } from '@/core/container/startUpRecord';
import { MainColors } from '@/ui/theme/tokens';

export const StartPage = () => (
  <ScrollView style={styles.page}>
    {startUpRecord.list.map(({ name, ready }) => (
      <Text key={name}>
        {name} {ready}
      </Text>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: MainColors.screenBackground } });
