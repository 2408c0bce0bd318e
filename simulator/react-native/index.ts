/** What `react-native` is in the browser and in tests: React Native for Web, and here what it lacks or plays down. */
import './global';
import './listCells';
import './pointerEvents';
export * from 'react-native-web';
export { unstable_createElement } from 'react-native-web';
export { Animated } from './Animated';
export { AppState, useAppState } from './AppState';
export { BackHandler } from './BackHandler';
export { Dimensions, useWindowDimensions } from './Dimensions';
export { Image } from './Image';
export { Linking } from './Linking';
export { LogBox } from './LogBox';
export { NativeModules, TurboModuleRegistry } from './NativeModules';
export { codegenNativeCommands, codegenNativeComponent, requireNativeComponent } from './nativeComponents';
export { Text, TextInput } from './scaledText';
export { StatusBar } from './StatusBar';
export { UIManager } from './UIManager';
