/** Plays the app's native part at launch: prepares the device, loads the script and gives it a view to draw in. */
import { Appearance, AppRegistry } from 'react-native-web';
import { runDeviceClock } from '../device/deviceClock';
import { runDeviceNetwork } from '../device/deviceNetwork';
import { keepDatabasesApart } from '../device/deviceStorage';
import { paceStyleSheets } from '../device/pace';
import { simulatedDevice } from '../device/simulatedDevice';
import { showNativeSplash } from '../device/nativeSplash';
import { damageRow } from '../device/unreadableRow';
import '../native/nativePopup';
import { drawSystemBars } from './systemBars';

keepDatabasesApart();
damageRow();
runDeviceClock();
runDeviceNetwork();
drawSystemBars();
paceStyleSheets();

const { scheme } = simulatedDevice.settings;
Appearance.setColorScheme(scheme);
simulatedDevice.subscribe('scheme', Appearance.setColorScheme);

const rootTag = document.getElementById('root')!;
if (new URLSearchParams(location.search).has('gallery')) {
  const { mountGallery } = await import('../gallery');
  await mountGallery(rootTag);
} else {
  showNativeSplash();
  await import('@/app/main');
  const { DependencyContainer } = await import('@/core/container/DependencyContainer');
  // For the browser's console, and for flows that search the app's memory.
  Object.assign(globalThis, { DependencyContainer });
  AppRegistry.runApplication('Lorimo', { rootTag });
}
