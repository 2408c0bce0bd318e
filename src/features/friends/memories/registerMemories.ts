import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { featureSections } from '@/features/games-list';
import { featurePart } from '@/ui/featurePart';
import { kMemoriesCellHeight } from './kMemoriesCellHeight';
import { MemoriesService } from './MemoriesService';
import { MemoriesStore } from './MemoriesStore';

const MemoriesCell = featurePart('MemoriesCell', () => import('./MemoriesCell'));

/** Old friends, on home. */
export function registerMemories(): void {
  DependencyContainer.bind(ServiceTypes.Memories, MemoriesService).bind(DomainStoreTypes.Memories, MemoriesStore);
  featureSections.register({
    type: 'Memories',
    isShown: () => DependencyContainer.get(DomainStoreTypes.Memories).shouldShowMemories(),
    isWaiting: () => true,
    Cell: MemoriesCell,
    height: kMemoriesCellHeight,
  });
}
