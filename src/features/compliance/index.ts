import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { loc } from '@/core/text/loc';
import { debugSections } from '@/debug/debugSections';
import { settingsRows } from '@/features/settings';
import { refusalDialogs } from '@/features/sign-in';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { AgeGateUIStore } from './age-gate/AgeGateUIStore';
import { ComplianceService } from './ComplianceService';
import { ComplianceStore } from './ComplianceStore';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { registerTermsPopup } from './registerTermsPopup';
import { kTerms, TermsStore } from './terms/TermsStore';
import './texts/complianceTexts';

export { CCPAStatus } from './CCPAStatus';
export { companyThatForgets, mayTellOthers, mustOthersForget, otherCompany } from './mayTellOthers';

const { CCPA, DeleteMyAccount, LoggedIn, PersonalDataRequest, PrivacyPolicy, PrivacyPractices, TOS } =
  NavigationRouteName;

const registerPages = (): void =>
  routes.register(LoggedIn, {
    [TOS]: { load: () => import('./pages/TOSScreen'), options: () => ({ title: loc('settings_tos') }) },
    [PrivacyPolicy]: {
      load: () => import('./pages/PrivacyPolicyScreen'),
      options: () => ({ title: loc('settings_privacy_policy') }),
    },
    [PrivacyPractices]: {
      load: () => import('./pages/PrivacyPracticesScreen'),
      options: () => ({ title: loc('header_privacy_practices') }),
    },
    [PersonalDataRequest]: {
      load: () => import('./pages/CompliancePortalScreen'),
      options: () => ({ title: loc('settings_data_request_text') }),
    },
    [CCPA]: { load: () => import('./pages/CCPAPrivacyScreen'), options: () => ({ title: loc('header_ccpa') }) },
    [DeleteMyAccount]: {
      load: () => import('./pages/DeleteMyAccountScreen'),
      options: () => ({ title: loc('settings_delete_my_account') }),
    },
  });

/** What players may ask of those who keep their data, and what the law asks of players. */
export function registerCompliance(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(ServiceTypes.Compliance, ComplianceService)
    .bind(DomainStoreTypes.Compliance, ComplianceStore)
    .bind(ScreenStoreTypes.AgeGate, AgeGateUIStore)
    .bind(kTerms, TermsStore);
  registerPages();
  registerTermsPopup();
  settingsRows.register(() => import('./settings'));
  refusalDialogs.register({
    ComplianceDeleteDialog: () => import('./dialogs/ComplianceDeleteDialog'),
    ComplianceSuspendDialog: () => import('./dialogs/ComplianceSuspendDialog'),
  });
  debugSections.register(() => import('./debug'));
}
