/*
 * Counts the click, then opens the localized policy address from the config, which is read anew at
 * each press.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { openExternalLink } from '@/shell/links/openExternalLink';
import { PhoneCollectionTaxonomy } from './PhoneCollectionTaxonomy';

export function openPrivacyPolicy(): void {
  PhoneCollectionTaxonomy.trackPrivacyPolicyClicked();
  void openExternalLink(DependencyContainer.get(DomainStoreTypes.Config).getLocalizedValue('PrivacyPolicyURL'));
}
