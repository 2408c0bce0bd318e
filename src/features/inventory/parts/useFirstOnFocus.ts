import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';

/**
 * Puts the item that is in use before the others whenever the player comes to the screen. While they are there nothing
 * moves under their finger.
 */
export function useFirstOnFocus<Item extends object>(
  items: readonly Item[],
  isInUse: (item: Item) => boolean,
): readonly Item[] {
  const [first, setFirst] = useState(() => items.find(isInUse));
  const find = useRef<() => Item | undefined>(undefined);
  useEffect(() => void (find.current = () => items.find(isInUse)));
  useFocusEffect(useCallback(() => setFirst(find.current?.()), []));
  return first && items.includes(first) ? [first, ...items.filter(item => item !== first)] : items;
}
