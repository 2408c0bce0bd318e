import { count } from '@/core/analytics/count';

/** The age gate's own words. */
export const AgeGateFeatureTaxonomy = {
  age: 'age',
  binary: 'binary',
  birthdate: 'birthdate',
  blocked: 'compliance_age_gate_blocked',
  click: 'click',
  delete: 'delete',
  error: 'compliance_age_gate_error',
  global: 'global',
  privacy: 'privacy',
  profile: 'compliance_age_gate_profile',
  range: 'range',
  soft: 'soft',
  submit: 'submit',
  submitted: 'compliance_age_gate_submit',
  support: 'support',
  tos: 'tos',
  update_age: 'update_age',
  view: 'view',
  viewed: 'compliance_age_gate_view',
} as const;
const words = AgeGateFeatureTaxonomy;

const clicked = (phylum: string) => (): void => count({ counter: words.blocked, kingdom: words.click, phylum });

/** Every step of the age gate. `family` is the group that the player is in, `kind` the kind of dialog. */
export class AgeGateTaxonomy {
  static trackAgeGateShown = (family: string, kind: string): void =>
    count({ counter: words.viewed, kingdom: words.view, phylum: words.soft, class: kind, family });

  /** `earliest` and `latest` are dates of birth. */
  static trackAgeGateSubmitted(family: string, kind: string, isCompliant: boolean, earliest: string, latest: string) {
    const value = isCompliant ? '1' : '0';
    count({ counter: words.submitted, kingdom: words.submit, phylum: words.soft, class: kind, family, value });
    count({ counter: words.profile, phylum: earliest, class: latest, value });
  }

  static trackAgeGateError = (kingdom: string): void => count({ counter: words.error, kingdom });
  static trackAgeGateBlockedShown = (kind: string): void =>
    count({ counter: words.blocked, kingdom: words.view, class: kind });
  static trackAgeGateSupportClicked = clicked(words.support);
  static trackAgeGateUpdateAgeClicked = clicked(words.update_age);
  static trackAgeGateDeleteClicked = clicked(words.delete);
  static trackAgeGateTosClicked = clicked(words.tos);
  static trackAgeGatePrivacyClicked = clicked(words.privacy);
}
