import { createContext, use } from 'react';
import { ScreenSize } from '@/core/device/ScreenSize';

/** For what stands below something that keeps clear of the system's bar already. */
export const TopInsetContext = createContext<number | undefined>(undefined);

/** What a header leaves free for the system's bar. */
export const useTopInset = (): number => use(TopInsetContext) ?? ScreenSize.topBarHeight();
