import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';

/** Greets the player with the gift, as soon as nothing else is before them. */
export const offerWelcomeBackGift = (): void =>
  DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
    uniqueKey: 'WelcomeBackGift',
    isGreeting: true,
    show: async () => {
      const { RuxRewardLoadingDialog } = await loadedWithTexts(import('./RuxRewardLoadingDialog'));
      DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <RuxRewardLoadingDialog />);
    },
  });
