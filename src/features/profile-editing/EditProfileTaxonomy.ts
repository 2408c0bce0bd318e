import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const step = (phylum: string, what: string, family?: string) =>
  countFlow({ kingdom: 'edit_profile', phylum, class: what, ...(family && { family }) });

/** What players do with their profile. Nothing of what they type is counted. */
export class EditProfileTaxonomy {
  static trackScreenViewed = () => step('screen', Taxonomy.viewed);
  static trackBackButtonPressed = () => step('back_button', Taxonomy.click);
  static trackUsernameChanged = () => step('username', 'changed');
  static trackEmailChanged = () => step('email', 'changed');
  static trackZipChanged = () => step('zip', 'changed');
  static trackSaveConfirmationViewed = () => step('save_confirmation', Taxonomy.viewed);
  static trackSaveConfirmationYesPressed = () => step('save_confirmation', 'yes');
  static trackSaveConfirmationNoPressed = () => step('save_confirmation', 'no');
  static trackGenderChangeSaved = (gender: string) => step('gender', 'saved', gender);
  static trackImageChoiceViewed = () => step('image', Taxonomy.viewed);
  static trackImageSourcePicked = (source: string) => step('image', 'picked', source);
  static trackImageSaved = (source: string) => step('image', 'saved', source);
}
