import { useEffect, useEffectEvent } from 'react';

/** Runs `effect` once after the first mount; a function it returns runs once when the component unmounts. */
export const useMountEffect = (effect: () => unknown): void => {
  const begin = useEffectEvent(effect);
  useEffect(() => {
    const cleanUp = begin();
    return typeof cleanUp === 'function' ? () => void cleanUp() : undefined;
  }, []);
};
