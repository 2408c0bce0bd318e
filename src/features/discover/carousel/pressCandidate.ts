/*
 * Carries out a press on a cell of the discover row and reports it to the analytics. An offer runs
 * its handler from a table keyed by source; a player opens the cards of all suggested players,
 * beginning with the one pressed.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { SourceType } from '@/features/players';
import type { DiscoverCandidate } from '../models/orderCandidates';
import { showPlayerCards } from '../showPlayerCards';
import { SocialTaxonomy } from '../SocialTaxonomy';

interface Press {
  readonly candidate: DiscoverCandidate;
  /** In the row. */
  readonly index: number;
  readonly fromScreen: string;
  /** The cell's button was pressed. */
  readonly isCallToAction: boolean;
}

/** What a cell of the row leads to. */
export function pressCandidate({ candidate, index, fromScreen, isCallToAction }: Press): void {
  if (typeof candidate === 'string') {
    // Not awaited, so the click is reported at once. An offer without a handler is still reported.
    void offers[candidate]?.(fromScreen);
    SocialTaxonomy.trackDiscoverCellClicked(fromScreen, candidate, 0, isCallToAction, String(index));
    return;
  }
  const users = DependencyContainer.get(DomainStoreTypes.Discover).discoverUsers;
  // The row's index counts offers too, so the place among the users is looked up. After one offer,
  // the first player has index 1 but card 0.
  void showPlayerCards({ users, initialCardIndex: users.indexOf(candidate) });
  const { id, source_set: source } = candidate;
  SocialTaxonomy.trackDiscoverCellClicked(fromScreen, source, id, isCallToAction, String(index));
}

const offers: Partial<Record<SourceType, (fromScreen: string) => unknown>> = {
  [SourceType.FacebookConnect]: () =>
    DependencyContainer.get(ScreenStoreTypes.Facebook).tryToConnect('FBLoginSourceDiscoverCarousel'),
  [SourceType.PickMyMatch]: pickMyMatch,
  [SourceType.IncentivizedFbConnect]: fromScreen =>
    DependencyContainer.find(ScreenStoreTypes.IncentivizedFbConnect)?.connectToFacebook('discover', fromScreen),
};

async function pickMyMatch(): Promise<void> {
  // The caller drops the promise, so a failure not caught here would become an unhandled
  // rejection.
  try {
    await DependencyContainer.find(ScreenStoreTypes.PickMyMatch)?.pickMyMatch();
  } catch (error) {
    DependencyContainer.get(ServiceTypes.Logging).warn('DiscoverCarousel pickMyMatch', error);
  }
}
