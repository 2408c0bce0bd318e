import { DependencyContainer, ScreenStoreTypes } from '@/core/container';

/** What the goals' card on home calls the player for. */
export const HudAlert = {
  NoAlert: 'none',
  /** New goals have arrived. */
  BasicTextAlert: 'basic',
  /** Goals can be claimed. */
  CombinedGraphicsTextAlert: 'combined',
} as const;
export type HudAlert = (typeof HudAlert)[keyof typeof HudAlert];

/** Rewards come before news, and a tour before both. Observable. */
export function currentHudAlert(fromFTUE = false): HudAlert {
  const { showClaimableGoalsAlert, showNewChallengesAlert } = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  if (fromFTUE) return HudAlert.NoAlert;
  if (showClaimableGoalsAlert) return HudAlert.CombinedGraphicsTextAlert;
  return showNewChallengesAlert ? HudAlert.BasicTextAlert : HudAlert.NoAlert;
}
