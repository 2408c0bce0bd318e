import { nativeModule } from '@/core/native/nativeModule';
import type { RNProfileBridge } from '@/features/players';

/** The native part has it. */
export const openHelpDesk = (): void => nativeModule<RNProfileBridge>('RNProfileBridge')?.openHelpshift?.(false);
