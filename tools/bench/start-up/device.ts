/** Where each page here begins: the simulated native part of a player's build. It notes when a screen is there. */
import { NativeModules } from 'react-native';
import { kFirstScreen } from './kFirstScreen';

/** The frame that shows it begins. */
const dismissSplashScreen = () => requestAnimationFrame(() => performance.mark(kFirstScreen));

Object.assign(NativeModules.RNBuildConfig!, { buildType: 'release' });
Object.assign(NativeModules.RNAppBridge!, { dismissSplashScreen });
