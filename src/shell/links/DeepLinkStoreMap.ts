import { ScreenStoreTypes, type Token } from '@/core/container';
import { DeepLinkAction, DeepLinkGame, DeepLinkLegacyFeature } from './vocabulary/deepLinkNames';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';
import { DeepLinkScreen } from './vocabulary/DeepLinkScreen';

/** The stores that follow links themselves, by the game, screen or feature that a link names. */
export const DeepLinkStoreMap: ReadonlyMap<unknown, Token<unknown>> = new Map<unknown, Token<unknown>>([
  [DeepLinkGame.FlashSoloChallenge, ScreenStoreTypes.FlashSoloChallenge],
  [DeepLinkGame.OpenPracticePartners, ScreenStoreTypes.OpenPracticePartners],
  [DeepLinkGame.PracticeMode, ScreenStoreTypes.PracticeMode],
  [DeepLinkGame.QuickPlayEventDuels, ScreenStoreTypes.QuickPlayEvents],
  [DeepLinkGame.QuickPlayEventWordRivals, ScreenStoreTypes.QuickPlayEvents],
  [DeepLinkGame.SoloChallenge, ScreenStoreTypes.SoloChallenge],
  [DeepLinkScreen.AppTrackingConsentDialog, ScreenStoreTypes.AppTrackingConsent],
  [DeepLinkScreen.AppTrackingFakeConsentDialog, ScreenStoreTypes.AppTrackingConsent],
  [DeepLinkScreen.Collections, ScreenStoreTypes.Collections],
  [DeepLinkScreen.CommsScreen, ScreenStoreTypes.Comms],
  [DeepLinkScreen.CreateGame, ScreenStoreTypes.CreateGame],
  [DeepLinkScreen.GameboardDailyChallenge, ScreenStoreTypes.DailyChallenge],
  [DeepLinkScreen.InviteFriend, ScreenStoreTypes.Social],
  [DeepLinkScreen.LightningDuel, ScreenStoreTypes.FlashEvent],
  [DeepLinkScreen.MinigameEventsGame, ScreenStoreTypes.MinigameEvents],
  [DeepLinkScreen.MinigameEventsLanding, ScreenStoreTypes.MinigameEvents],
  [DeepLinkScreen.PersonalGoalsScreen, ScreenStoreTypes.PersonalGoals],
  [DeepLinkScreen.QuickPlayEvents, ScreenStoreTypes.QuickPlayEvents],
  [DeepLinkScreen.SeasonPass, ScreenStoreTypes.SeasonPass],
  [DeepLinkScreen.TapjoyOfferwall, ScreenStoreTypes.TapjoyOfferwall],
  [DeepLinkScreen.TvT, ScreenStoreTypes.Party],
  [DeepLinkLegacyFeature.IncentivizedFbConnect, ScreenStoreTypes.IncentivizedFbConnect],
  [DeepLinkLegacyFeature.Referrals, ScreenStoreTypes.Referral],
  [DeepLinkLegacyFeature.SkuMigration, ScreenStoreTypes.SkuMigration],
  [DeepLinkLegacyFeature.TieredReferrals, ScreenStoreTypes.TieredReferrals],
]);

/** The store that follows a link, or nothing where no store is meant to. */
export function getDeepLinkStoreToken(parameters: DeepLinkParameters): Token<unknown> | undefined {
  const { qv_action, qv_feature, qv_game, qv_screen, qv_smart_match, qv_user_id } = parameters;
  if (qv_action === DeepLinkAction.Create) {
    if (qv_smart_match) return ScreenStoreTypes.SmartMatch;
    return qv_user_id ? ScreenStoreTypes.UserGame : undefined;
  }
  const target = [qv_game, qv_screen, qv_feature].find(value => DeepLinkStoreMap.has(value));
  return DeepLinkStoreMap.get(target);
}
