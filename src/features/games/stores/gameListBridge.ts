import type { RNGameListBridge } from '@/core/bridge/RNGameListBridge';
import { nativeModule } from '@/core/native/nativeModule';
import { kSecondInMillis } from '@/core/time/TimeConstants';

/** The native list of games, which also draws the board. */
export const gameListBridge = () => nativeModule<RNGameListBridge>('RNGameListBridge');

/** How long the script waits for the native list before it goes on. */
export const kNativePatience = 5 * kSecondInMillis;
