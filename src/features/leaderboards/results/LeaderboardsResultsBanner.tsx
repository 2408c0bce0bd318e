import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { OverlayTitle } from '@/ui/overlay/standard/overlayTexts';
import type { LeaderboardUserModel } from '../models/LeaderboardUserModel';
import '../texts/leaderboardTexts';

const places = [
  'leaderboards_first_place',
  'leaderboards_second_place',
  'leaderboards_third_place',
  'leaderboards_fourth_place',
  'leaderboards_fifth_place',
  'leaderboards_sixth_place',
  'leaderboards_seventh_place',
  'leaderboards_eighth_place',
  'leaderboards_ninth_place',
  'leaderboards_tenth_place',
];

export function placeText(rank: number): string {
  const place = places[rank - 1];
  return place ? loc(place) : sprintf(loc('rewarded_leaderboards_banner_rank'), rank);
}

/** Which place the player has come to. */
export const LeaderboardsResultsBanner = ({ leaderboardUser }: { leaderboardUser: LeaderboardUserModel }) => (
  <OverlayTitle numberOfLines={1}>{placeText(leaderboardUser.rank)}</OverlayTitle>
);
