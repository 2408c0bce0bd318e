/*
 * Handles the tickets that a place in a quick play duel costs. A caller first asks refusalFor,
 * which takes nothing, then seats the player and calls takeTickets with the new member. The amount
 * is noted on the member, and giveTicketsBack works from that note.
 */
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { kQuickPlayEventsEnergyProductId } from '@/core/catalogue/productIds';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { experimentDefaults } from '@/features/quick-play/experimentDefaults';
import { allChallenges, isRunning } from '../challenges/challenges';
import type { Player } from '../players';
import { refuse } from '../service';
import { variablesOf } from '../services/experiments';
import { changeTickets, ticketsOf } from '../tickets';
import type { Member } from './parties';

/**
 * Read anew at each call, so a changed experiment takes effect with the next place.
 */
const price = (): number =>
  (variablesOf(ColdLaunchOptimizations.QuickPlayEvents) as (typeof experimentDefaults)['QuickPlayEvents'])
    .duels_energy_cost;

const isEventOn = () =>
  allChallenges().some(challenge => challenge.type === ChallengeType.QuickPlayEvent && isRunning(challenge));

/** Why the player gets no place in a new duel of quick play. */
export function refusalFor(player: Player) {
  if (!isEventOn()) return refuse(404, { message: 'There is no quick play now' });
  const { balance } = ticketsOf(player)[kQuickPlayEventsEnergyProductId];
  // A balance equal to the price is enough: at a price of 3, a player with 3 gets in and one with
  // 2 is refused.
  return balance < price() ? refuse(402, { message: 'There are too few tickets' }) : undefined;
}

export function takeTickets(member: Member | undefined): void {
  if (!member) return;
  // The amount paid is remembered, so that a refund matches it even if the price has changed
  // since.
  member.tickets = price();
  changeTickets(member.playerId, kQuickPlayEventsEnergyProductId, -member.tickets);
}

/** The match does not take place. */
export function giveTicketsBack(members: readonly Member[]): void {
  for (const member of members) {
    if (member.tickets) changeTickets(member.playerId, kQuickPlayEventsEnergyProductId, member.tickets);
    // Set to 0 so that a second call pays nothing more. Bots have no tickets noted and are passed
    // over.
    member.tickets = 0;
  }
}
