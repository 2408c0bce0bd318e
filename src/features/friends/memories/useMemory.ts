import { createContext, use } from 'react';
import { DomainStoreTypes } from '@/core/container';
import { useDependency } from '@/ui/hooks/useDependency';
import type { MemoriesModel } from './MemoriesModel';

/** A dialog keeps its memory until it has gone: the store's own may change meanwhile. */
export const MemoryContext = createContext<MemoriesModel | undefined>(undefined);

export function useMemory(): MemoriesModel {
  const { currentMemories } = useDependency(DomainStoreTypes.Memories);
  return use(MemoryContext) ?? currentMemories;
}
