/** What other features draw on players' cards. */
import type { UserModel } from '@/features/players';
import { featurePart } from '@/ui/featurePart';

interface CardPartProps {
  readonly user: UserModel;
}

/** The player's club, a row of their card. The clubs draw it, and nothing for a player without a club. */
export const GuildProfileInfoCell = featurePart<CardPartProps>('GuildProfileInfoCell');

/** The whole card of somebody in a team game. The team games draw it around a `ProfileCard`. */
export const PartyProfileCard = featurePart<CardPartProps>('PartyProfileCard');
