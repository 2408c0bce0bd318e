/*
 * Runs the start of the app in order: marks, failure reports, fonts and stores come before the
 * root component is registered.
 */
import { AppRegistry } from 'react-native';
import { reportUnhandledFailures } from '@/core/logging/reportUnhandledFailures';
import { markBundleLoaded } from '@/core/metrics/markBundleLoaded';
import { registerFonts } from '@/ui/theme/fonts';
import { App } from './App';
import { startStores } from './startStores';

markBundleLoaded();
reportUnhandledFailures();
registerFonts();
startStores();

AppRegistry.registerComponent('Lorimo', () => App);
