import { useEffect, useState } from 'react';
import { Dimensions } from 'react-native';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { GameboardEvents, type RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { nativeModule } from '@/core/native/nativeModule';
import type { BoardPositionProps } from '@/ui/dialog/blockers/GameboardPositionableContent';

/** The parts of the board whose places can be asked for. */
export enum GameboardComponentKeys {
  BonusTiles = 'bonusTiles',
  RackSecondTile = 'rackSecondTile',
  StartingTile = 'startingTile',
}

export interface GameboardComponentPositions {
  readonly bonusTilesPositionProps?: readonly {
    readonly bonusTilePositionProps: BoardPositionProps;
    readonly bonusTileType: string;
  }[];
  readonly startingTilePositionProps?: BoardPositionProps;
  readonly secondPiecePositionProps?: BoardPositionProps;
}

/** Where parts of the native board are, also after the window has changed; nothing until the board has answered. */
export function useGameboardComponentPosition(
  components: readonly GameboardComponentKeys[],
): GameboardComponentPositions | undefined {
  const [positions, setPositions] = useState<GameboardComponentPositions>();
  const request = JSON.stringify({ components });
  useEffect(() => {
    const events = DependencyContainer.get(ServiceTypes.EventEmitter);
    const ask = () =>
      nativeModule<RNGameboardBridge>('RNGameboardBridge')?.call?.(
        GameboardEvents.GetGameboardUIPositionProps,
        request,
      );
    const resizing = Dimensions.addEventListener('change', ask);
    events.addListener(HybridAppEvents.SendGameboardUIPositionProps, setPositions);
    ask();
    return () => {
      resizing.remove();
      events.removeListener(HybridAppEvents.SendGameboardUIPositionProps, setPositions);
    };
  }, [request]);
  return positions;
}
