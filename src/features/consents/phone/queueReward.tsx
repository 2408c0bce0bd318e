import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';

/** The coins have come, later than the player had hoped. They are told when nothing else is before them. */
export const queueReward = (coinsGranted: number): void =>
  DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
    uniqueKey: 'PhoneCollectionReward',
    show: async () => {
      const { PhoneCollectionRewardOverlay } = await loadedWithTexts(import('./PhoneCollectionRewardOverlay'));
      const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
      dialogUIStore.show(() => <PhoneCollectionRewardOverlay coinsGranted={coinsGranted} />);
    },
  });
