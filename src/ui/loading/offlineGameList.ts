import type { ComponentType } from 'react';
import { slot } from '@/core/slots/slot';

/** The list of games that can be played without a network: the games list brings it. */
export const offlineGameList = slot<ComponentType | undefined>('offlineGameList', undefined);
