import { AppRegistry } from 'react-native';
import { reportUnhandledFailures } from '@/core/logging/reportUnhandledFailures';
import { registerFonts } from '@/ui/theme/fonts';
import { App } from './App';
import { startStores } from './startStores';

reportUnhandledFailures();
registerFonts();
startStores();

AppRegistry.registerComponent('Lorimo', () => App);
