import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { type FeatureCellProps, featureSections } from '@/features/games-list';
import { featurePart } from '@/ui/featurePart';
import { kMemoriesCellHeight } from './kMemoriesCellHeight';
import { MemoriesService } from './MemoriesService';
import { MemoriesStore } from './MemoriesStore';

const MemoriesCell = featurePart<FeatureCellProps>('MemoriesCell');

/** Old friends, on home. */
export function registerMemories(): void {
  DependencyContainer.bind(ServiceTypes.Memories, MemoriesService).bind(DomainStoreTypes.Memories, MemoriesStore);
  MemoriesCell.register(() => import('./MemoriesCell'));
  featureSections.register({
    type: 'Memories',
    isShown: () => DependencyContainer.get(DomainStoreTypes.Memories).shouldShowMemories(),
    isWaiting: () => true,
    Cell: MemoriesCell,
    height: kMemoriesCellHeight,
  });
}
