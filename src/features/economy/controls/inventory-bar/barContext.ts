import { createContext, useContext, useState } from 'react';
import type { HostInstance } from 'react-native';

interface BarContextValue {
  /** The views that rewards fly to, by product. */
  readonly anchors: Map<string, HostInstance>;
  /** The product that rewards are flying to at the moment. */
  readonly awaited: string | undefined;
}

export const BarContext = createContext<BarContextValue>({ anchors: new Map(), awaited: undefined });

/** A ref for the view where rewards of a product land. */
export function useAnchor(productId: string) {
  const { anchors } = useContext(BarContext);
  return (view: HostInstance | null) => {
    if (view) anchors.set(productId, view);
    return () => void anchors.delete(productId);
  };
}

/** A balance as far as it has arrived: it stays as it was until the rewards on their way have landed. */
export function useArrived(productId: string, balance: number): number {
  const isAwaited = useContext(BarContext).awaited === productId;
  const [arrived, setArrived] = useState(balance);
  if (!isAwaited && arrived !== balance) setArrived(balance);
  return isAwaited ? arrived : balance;
}
