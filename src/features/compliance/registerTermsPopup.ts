import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { openQuestion } from '@/ui/popups/openQuestion';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { kTerms } from './terms/TermsStore';

/** New terms and the age gate come before all other popups. */
export function registerTermsPopup(): void {
  const popup = ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
    key: ScheduledPopup.TOS,
    // As often as there is something to answer.
    config: { CanShowNextPopUp: true },
    shouldShow: async () => {
      const terms = DependencyContainer.get(kTerms);
      await Promise.all([terms.whenInitialized, DependencyContainer.get(ScreenStoreTypes.AgeGate).whenInitialized]);
      await terms.whenKnown();
      return terms.isPopupDue;
    },
    show: () => {},
  });
  // It may be over without a dialog, and goes on between two of them.
  const show = async () => (await loadedAtHome(import('./showTOSAndAgeGate')))?.showTOSAndAgeGate();
  scheduledPopups.register({ ...popup, show });
  const isSomebodyHere = () => DependencyContainer.get(DomainStoreTypes.User).loggedInUser !== null;
  const isOpen = () => isSomebodyHere() && DependencyContainer.find(kTerms)?.isAnswerDue;
  openQuestion.register({ key: popup.key, isOpen });
}
