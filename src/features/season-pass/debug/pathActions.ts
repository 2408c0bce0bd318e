import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { SeasonDebugAction } from './SeasonDebugAction';

export const pathActions: readonly SeasonDebugAction[] = [
  {
    title: 'Climb the path again',
    run: () => DependencyContainer.get(ScreenStoreTypes.SeasonPass).updatePreviousProgressLevel(0),
  },
];
