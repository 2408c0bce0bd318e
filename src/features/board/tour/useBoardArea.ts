import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type { GameboardLayout } from '@/core/bridge/GameboardReport';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';

type Size = { readonly width: number; readonly height: number };

/** The size of the board's container, for content that needs points, and where the board's parts are in it. */
export function useBoardArea() {
  const { gameboardLayoutInfo } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const [size, setSize] = useState<Size>();
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setSize({ width: layout.width, height: layout.height });
  return { layout: gameboardLayoutInfo as GameboardLayout | undefined, size, onLayout };
}
