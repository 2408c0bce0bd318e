import { StatusBar, StyleSheet, View } from 'react-native';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { MainColors } from '@/ui/theme/tokens';

/** What is there until the app knows who plays. */
export default function SplashScreen() {
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <LoadingPage />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: MainColors.screenBackground } });
