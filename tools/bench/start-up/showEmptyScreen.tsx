import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { AppRegistry } from 'react-native-web';
import type { RNAppBridge } from '@/core/bridge/RNAppBridge';
import { nativeModule } from '@/core/native/nativeModule';

function EmptyScreen() {
  useEffect(() => nativeModule<RNAppBridge>('RNAppBridge')?.dismissSplashScreen?.(), []);
  return (
    <View>
      <Text>Hello</Text>
    </View>
  );
}

export function showEmptyScreen(): void {
  AppRegistry.registerComponent('Empty', () => EmptyScreen);
  AppRegistry.runApplication('Empty', { rootTag: document.body });
}
