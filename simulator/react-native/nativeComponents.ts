import type { ComponentType } from 'react';
import { View } from 'react-native-web';
import { GameboardHost } from '../native/gameboard/GameboardHost';

/** Views that the native part draws. Libraries declare others while they load, whether or not they draw them in a browser. */
const drawn: Readonly<Record<string, ComponentType>> = { Gameboard: GameboardHost };

export const requireNativeComponent = (name: string) => drawn[name] ?? View;
export const codegenNativeComponent = requireNativeComponent;

export const codegenNativeCommands = ({ supportedCommands }: { supportedCommands: readonly string[] }) =>
  Object.fromEntries(supportedCommands.map(command => [command, () => {}]));
