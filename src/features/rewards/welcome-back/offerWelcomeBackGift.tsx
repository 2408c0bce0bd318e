import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { PopupGroup } from '@/ui/popups/PopupGroup';

/** Greets the player with the gift, as soon as nothing else is before them. */
export const offerWelcomeBackGift = (): void =>
  DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
    group: PopupGroup.Owed,
    uniqueKey: 'WelcomeBackGift',
    isGreeting: true,
    show: async () => {
      const { RuxRewardLoadingDialog } = await loadedWithTexts(import('./RuxRewardLoadingDialog'));
      DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <RuxRewardLoadingDialog />);
    },
  });
