import { View } from 'react-native-web';

/** Libraries declare their native views while they load, whether or not they draw them in a browser. */
export const requireNativeComponent = (_name: string) => View;
export const codegenNativeComponent = requireNativeComponent;

export const codegenNativeCommands = ({ supportedCommands }: { supportedCommands: readonly string[] }) =>
  Object.fromEntries(supportedCommands.map(command => [command, () => {}]));
