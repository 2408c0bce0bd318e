import { useEffect, useEffectEvent, useState } from 'react';
import { Dimensions } from 'react-native';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { GameboardEvents, type RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { DependencyContainer, ServiceTypes } from '@/core/container';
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
  /** What stands on that tile; an empty text for a blank. */
  readonly secondPieceLetter?: string;
}

/** By what each is told. */
const fields = {
  [GameboardComponentKeys.BonusTiles]: 'bonusTilesPositionProps',
  [GameboardComponentKeys.RackSecondTile]: 'secondPiecePositionProps',
  [GameboardComponentKeys.StartingTile]: 'startingTilePositionProps',
} as const satisfies Record<GameboardComponentKeys, keyof GameboardComponentPositions>;

/** Where parts of the native board are, also after the window has changed; nothing until the board has answered. */
export function useGameboardComponentPosition(
  components: readonly GameboardComponentKeys[],
): GameboardComponentPositions | undefined {
  const [positions, setPositions] = useState<GameboardComponentPositions>();
  const request = JSON.stringify({ components });
  // Others ask too, and everybody hears every answer.
  const take = useEffectEvent((answer: GameboardComponentPositions) => {
    if (components.every(component => answer[fields[component]])) setPositions(answer);
  });
  useEffect(() => {
    const events = DependencyContainer.get(ServiceTypes.EventEmitter);
    const ask = () =>
      nativeModule<RNGameboardBridge>('RNGameboardBridge')?.call?.(
        GameboardEvents.GetGameboardUIPositionProps,
        request,
      );
    const resizing = Dimensions.addEventListener('change', ask);
    const hear = (answer: GameboardComponentPositions) => take(answer);
    events.addListener(HybridAppEvents.SendGameboardUIPositionProps, hear);
    ask();
    return () => {
      resizing.remove();
      events.removeListener(HybridAppEvents.SendGameboardUIPositionProps, hear);
    };
  }, [request]);
  return positions;
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.SendGameboardUIPositionProps]: [answer: GameboardComponentPositions];
  }
}
