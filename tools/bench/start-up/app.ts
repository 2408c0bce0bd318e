import './device';
import { AppRegistry } from 'react-native-web';
import '@/app/main';

AppRegistry.runApplication('Lorimo', { rootTag: document.body });
