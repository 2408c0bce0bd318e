import { when } from 'mobx';
import type { ReactElement } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { AgeGateAccessDeniedDialog } from './age-gate/AgeGateAccessDeniedDialog';
import { AgeGateDialog } from './age-gate/AgeGateDialog';
import { kTerms } from './terms/TermsStore';
import { TermsDialog } from './terms/TermsDialog';

/** Settles when the dialog is gone, with whether the player has chosen something in it. */
async function show(dialog: ReactElement): Promise<boolean> {
  const controller = DependencyContainer.get(ScreenStoreTypes.Dialog).show<boolean>(() => dialog);
  await controller.whenDismissed;
  return controller.result ?? false;
}

/** The one page to which the closed gate leads inside the app. */
const whenBackFromDeletion = (): Promise<void> => {
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  return when(() => navigationService.currentRoute !== NavigationRouteName.DeleteMyAccount);
};

/** First the terms, if they are new, then the player's age, where it is asked. Settles when the player may go on. */
export async function showTOSAndAgeGate(): Promise<void> {
  const isSamePlayer = samePlayer();
  // A sign-out closes the dialogs before the device has forgotten the player.
  const isHere = () => isSamePlayer() && DependencyContainer.get(DomainStoreTypes.Login).isLoggedInToHubix;
  const areTermsDue = await DependencyContainer.get(kTerms).isDialogDue();
  if (areTermsDue && isHere()) await show(<TermsDialog />);
  const ageGate = DependencyContainer.get(ScreenStoreTypes.AgeGate);
  let wantsToAnswer = false;
  while (isHere()) {
    if (wantsToAnswer || ageGate.shouldShowAgeGate) {
      wantsToAnswer = false;
      // A link has closed it: the gate asks at home again.
      if (!(await show(<AgeGateDialog />))) return;
    } else if (ageGate.shouldShowAgeGateAccessDenied) {
      // Links that close this one open nothing for who may not play.
      wantsToAnswer = await show(<AgeGateAccessDeniedDialog />);
      await whenBackFromDeletion();
    } else return;
  }
}
