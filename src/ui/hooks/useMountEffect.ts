import { useEffect } from 'react';

/** Runs `effect` once after the first mount; a function it returns runs once when the component unmounts. */
export const useMountEffect = (effect: () => unknown): void => {
  useEffect(() => {
    const cleanUp = effect();
    return typeof cleanUp === 'function' ? () => void cleanUp() : undefined;
  }, []);
};
