import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { askPlayer } from '@/ui/dialog/standard/askPlayer';
import '../texts/webShopTexts';

/** Whether the shop may know who its visitor is. */
export const askToVisitShop = (): Promise<boolean> => {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  return askPlayer({
    title: sprintf(loc('mercova_visit_title'), loggedInUser?.displayName ?? ''),
    message: loc('mercova_visit_message'),
    buttonText: loc('mercova_visit_open'),
    secondaryButtonText: loc('mercova_visit_not_now'),
  });
};
