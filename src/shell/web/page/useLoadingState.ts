import { useEffect, useEffectEvent, useState } from 'react';
import { LoadingState } from './LoadingState';

/** Follows a page from its first byte on. What takes longer than `timeout` milliseconds has failed. */
export function useLoadingState(timeout?: number, onLoad?: (state: LoadingState) => void) {
  const [state, setState] = useState<LoadingState>(LoadingState.Loading);
  const [attempt, setAttempt] = useState(1);
  const report = useEffectEvent(() => onLoad?.(state));
  useEffect(() => report(), [state, attempt]);
  useEffect(() => {
    if (state !== LoadingState.Loading || !timeout) return undefined;
    const timer = setTimeout(() => setState(LoadingState.TimedOut), timeout);
    return () => clearTimeout(timer);
  }, [state, attempt, timeout]);
  return {
    state,
    /** Another one with each retry. */
    attempt,
    /** A page that has been given up does not come back by itself. */
    end: (result: LoadingState) => setState(now => (now === LoadingState.Loading ? result : now)),
    /** Also a page that was there can be lost again. */
    fail: () => setState(LoadingState.Failed),
    retry: () => {
      setState(LoadingState.Loading);
      setAttempt(attempt + 1);
    },
  };
}
