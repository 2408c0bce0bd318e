import { AppRegistry } from 'react-native';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { registerFonts } from '@/ui/theme/fonts';
import { App } from './App';
import { registerFeatures } from './registerFeatures';
import { registerServices } from './registerServices';
import { registerStores } from './registerStores';
import { registerUtils } from './registerUtils';

registerFonts();
registerUtils();
registerServices();
registerStores();
registerFeatures();

/** Every store lives from the launch on: each starts as soon as those it depends on are ready. */
for (const token of DependencyContainer.tokens) DependencyContainer.get(token);

AppRegistry.registerComponent('Lorimo', () => App);
