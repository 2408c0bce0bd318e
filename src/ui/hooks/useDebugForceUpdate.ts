import { useReducer } from 'react';

/** A function that draws the component again, for values it reads without observing them. */
export const useDebugForceUpdate = (): (() => void) => useReducer((count: number) => count + 1, 0)[1];
