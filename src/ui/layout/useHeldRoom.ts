import { useEffect } from 'react';
import { useDependency } from '../hooks/useDependency';
import { kHeldRoomStore } from './HeldRoomStore';

/** The height of something that comes after the first frame, or of the room that waits for it. For observers. */
export function useHeldRoom(name: string, height: number): number {
  const store = useDependency(kHeldRoomStore);
  const { isHolding } = store;
  useEffect(() => store.note(name, height), [store, name, height, isHolding]);
  return height || store.heldHeight(name);
}
