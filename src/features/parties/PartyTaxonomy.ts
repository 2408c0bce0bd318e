/*
 * Counts what players see and press in the dialogs about failed, lost and offline matches. The
 * public functions each choose a dialog and an action and pass them to one private method, which
 * adds the name of the match type and sends the result to countFlow. They name the class instead
 * of using this, so they can be handed on as callbacks.
 */
import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { PartyType } from './models/partyWords';

export const PartyFeatureTaxonomy = {
  createGameFail: 'create_game_fail',
  errorFatal: 'error_fatal',
  errorNoConnection: 'error_no_connection',
  errorRejoinMatch: 'error_rejoin_match',
  lightningDuel: 'lightning_duel',
  lightningRound: 'team_vs_team',
  quickPlayDuel: 'lightning_duel_quick_play',
  rejoin: 'rejoin',
} as const;

const { errorFatal, errorNoConnection, errorRejoinMatch, lightningDuel, lightningRound, quickPlayDuel, rejoin } =
  PartyFeatureTaxonomy;

/** Nothing before the first match. */
type Match = PartyType | undefined;

/**
 * Types without an entry, and undefined before a first match, have no name here.
 */
const kingdoms: ReadonlyMap<Match, string> = new Map([
  [PartyType.LightningRound, lightningRound],
  [PartyType.FlashEventDuel, lightningDuel],
  [PartyType.QuickPlayEventDuel, quickPlayDuel],
]);

/** What players read and answer when a match fails, or is found again. */
export class PartyTaxonomy {
  static trackErrorDialogView = (partyType: Match, failure?: string) =>
    PartyTaxonomy.trackLightningDialogInteraction(errorFatal, Taxonomy.view, partyType, failure);
  static trackErrorDialogDismiss = (partyType: Match, failure?: string) =>
    PartyTaxonomy.trackLightningDialogInteraction(errorFatal, Taxonomy.okay, partyType, failure);
  static trackRejoinDialogView = (partyType: Match) =>
    PartyTaxonomy.trackLightningDialogInteraction(errorRejoinMatch, Taxonomy.view, partyType);
  /**
   * One function for both answers: rejoin if the player went back into the match, otherwise a
   * dismissal.
   */
  static trackRejoinDialogDismiss = (partyType: Match, hasRejoined: boolean) =>
    PartyTaxonomy.trackLightningDialogInteraction(errorRejoinMatch, hasRejoined ? rejoin : Taxonomy.dismiss, partyType);
  static trackOfflineDialogView = (partyType: Match) =>
    PartyTaxonomy.trackLightningDialogInteraction(errorNoConnection, Taxonomy.view, partyType);
  static trackOfflineDialogDismissed = (partyType: Match) =>
    PartyTaxonomy.trackLightningDialogInteraction(errorNoConnection, Taxonomy.click, partyType);

  static taxonomyStringForPartyType = (partyType: Match): string | null => kingdoms.get(partyType) ?? null;

  private static trackLightningDialogInteraction(
    phylum: string,
    word: string,
    partyType: Match,
    family?: string,
  ): void {
    // A fatal error seen in a flash duel with the failure “timeout” gives lightning_duel,
    // error_fatal, the view action and “timeout”. An empty or absent failure leaves family out
    // altogether, and an unknown match type turns from null into undefined.
    countFlow({
      kingdom: PartyTaxonomy.taxonomyStringForPartyType(partyType) ?? undefined,
      phylum,
      class: word,
      ...(family && { family }),
    });
  }
}
