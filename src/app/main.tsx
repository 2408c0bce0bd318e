import { AppRegistry } from 'react-native';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { reportUnhandledFailures } from '@/core/logging/reportUnhandledFailures';
import { registerFonts } from '@/ui/theme/fonts';
import { App } from './App';
import { registerFeatures } from './registerFeatures';
import { registerServices } from './registerServices';
import { registerStores } from './registerStores';
import { registerUtils } from './registerUtils';

reportUnhandledFailures();
registerFonts();
registerUtils();
registerServices();
registerStores();
registerFeatures();

/** Every store lives from the launch on: each starts as soon as those it depends on are ready. */
for (const token of DependencyContainer.tokens) DependencyContainer.get(token);

AppRegistry.registerComponent('Lorimo', () => App);
