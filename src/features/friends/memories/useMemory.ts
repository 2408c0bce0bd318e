import { createContext, use } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { MemoriesModel } from './MemoriesModel';

/** A dialog keeps its memory until it has gone: the store's own may change meanwhile. */
export const MemoryContext = createContext<MemoriesModel | undefined>(undefined);

export function useMemory(): MemoriesModel {
  const { currentMemories } = DependencyContainer.get(DomainStoreTypes.Memories);
  return use(MemoryContext) ?? currentMemories;
}
