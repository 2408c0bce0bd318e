import { count, countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const IncentivizedNotificationFeatureTaxonomy = {
  prePrompt: 'pn_pre_prompt',
  softPrompt: 'pn_post_auth_soft',
  hardPrompt: 'pn_post_auth_hard',
  incentive: 'pn_incent',
  redirectSettings: 'redirect_settings',
  directPrompt: 'direct_prompt',
  authorized: 'authorized',
  notAuthorized: 'not_authorized',
  clickedOk: 'clicked_ok',
  clickedDontAllow: 'clicked_dont_allow',
  enabledSession: 'pn_enabled',
  disabled: 'pn_disabled',
} as const;

const words = IncentivizedNotificationFeatureTaxonomy;

type SoftPromptStep = 'viewed' | 'dismiss' | 'clicked';
type Road = 'redirectSettings' | 'directPrompt';
type HardPromptStep = 'viewed' | 'clickedOk' | 'clickedDontAllow';

/** Follows players from the offer to their answer. */
export class IncentivizedNotificationTaxonomy {
  /** `coins` are those that were promised; `road` is where the press has led. */
  static trackSoftPrompt = (step: SoftPromptStep, coins?: number, road?: Road): void =>
    countFlow({
      kingdom: words.prePrompt,
      phylum: words.softPrompt,
      class: Taxonomy[step],
      ...(road && { family: words[road] }),
      ...(coins !== undefined && { value: coins }),
    });

  static trackSettingsRedirectResult = (isAuthorized: boolean): void =>
    countFlow({
      kingdom: words.prePrompt,
      phylum: words.softPrompt,
      class: words.redirectSettings,
      family: isAuthorized ? words.authorized : words.notAuthorized,
    });

  static trackHardPrompt = (step: HardPromptStep): void =>
    countFlow({
      kingdom: words.prePrompt,
      phylum: words.hardPrompt,
      class: step === 'viewed' ? Taxonomy.viewed : words[step],
    });

  static trackPNEnabledSession = (isEnabled: boolean): void =>
    count({
      counter: Taxonomy.sessionStats,
      kingdom: words.enabledSession,
      phylum: isEnabled ? Taxonomy.enabled : Taxonomy.disabled,
    });

  static trackCongratulationsDialog = (what: 'viewed' | 'error', coins = 0): void =>
    countFlow({
      kingdom: words.prePrompt,
      phylum: words.incentive,
      class: Taxonomy[what],
      ...(coins > 0 && { value: coins }),
    });

  static trackSoftDisabledAndDenied = (): void =>
    countFlow({ kingdom: words.prePrompt, phylum: words.incentive, class: words.disabled });
}
