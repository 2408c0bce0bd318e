/*
 * Checks how match records are judged and how they turn into the models for the native screen.
 * `player` and `party` build small records, and each test changes just the fields it is about. The
 * user with id 1 sits in the second team listed, so a mix-up of list order with the player's own
 * side would show.
 */
import { expect, it } from 'vitest';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import '@/features/players/texts/playerTexts';
import type { UserStore } from '@/features/players/stores/UserStore';
import { PartyTeamsModel } from './partyModels';
import type { PartyRecord } from './PartyRecord';
import { PartyUtils } from './PartyUtils';

/**
 * `names` is spread last, so it can add fields or replace the defaults, the username included.
 */
const player = (id: number, names: object = {}) => ({
  id,
  name: `user${id}`,
  party_participant_id: id,
  bot: false,
  ...names,
});

/**
 * `own` belongs to team 12, the team of user 1, and `opposing` to team 11, the team of user 2.
 * Fields in `more` win over everything set before.
 */
const party = (own: number, opposing: number, more: Partial<PartyRecord> = {}): PartyRecord => ({
  id: 1,
  current_state: 'in_progress',
  max_per_team: 4,
  win_condition: { value: 500, type: 'points' },
  created_at: '',
  will_close_at: '',
  active: true,
  participants: [
    { id: 11, name: 'Red', members: [player(2)] },
    { id: 12, name: 'Blue', members: [player(1)] },
  ],
  team_scores: { 11: opposing, 12: own },
  ...more,
});

// In the third case the own score rises from 120 to 130, but the other falls from 100 to 90, and
// one fall is enough. In the last case the scores are equal, and only the step back from the end
// makes the news late.
it.each([
  ['a first record', undefined, party(0, 0), false],
  ['the same scores', party(120, 100), party(120, 100), false],
  ['a lower score of one team', party(120, 100), party(130, 90), true],
  ['a lobby after the start', party(0, 0), party(0, 0, { current_state: 'searching' }), true],
  ['the end', party(490, 0), party(500, 0, { current_state: 'complete' }), false],
  ['a match that has ended', party(500, 0, { current_state: 'complete' }), party(500, 0), true],
])('tells late news from fresh ones: %s', (_, held, fresh, isStale) => {
  expect(PartyUtils.isPartyDataStale(held, fresh, 1)).toBe(isStale);
});

it('reads scores from the side of each player', () => {
  const score = (userId: number) => PartyUtils.getScoreDebugDisplayString(party(449, 12), userId);
  expect([score(1), score(2)]).toEqual(['449 vs 12', '12 vs 449']);
  expect(PartyUtils.getScoreDebugDisplayString(party(0, 0, { team_scores: {} }), 1)).toBe('0 vs 0');
  // With a goal of 500 and 50 points remaining the threshold is 450, so 449 is not near and 450
  // is. User 2 is asked about the other team's points, which shows that either team can bring the
  // end near.
  const isNear = (own: number) => PartyUtils.isGameAlmostComplete(party(own, 0), 50, 2);
  expect([isNear(449), isNear(450)]).toEqual([false, true]);
});

it('names players by their first name, and gives no picture to those who have none', () => {
  const names = [{ first_name: 'Ann', last_name: 'Smith' }, { first_name: 'Ann' }, { last_name: 'Smith' }];
  // The index becomes the id, so the third player, who has only a last name, falls back to the
  // username `user2`.
  const members = names.map((each, index) => player(index, each));
  const [team] = new PartyTeamsModel(party(0, 0, { participants: [{ id: 1, name: '', members }] })).participants;
  expect(team!.members.map(({ name }) => name)).toEqual(['Ann Smith', 'Ann', 'user2']);
  expect(team!.members[0]!.image).toBe('');
});

it('names nobody whom the player has blocked, and shows no face of theirs', () => {
  const getUser = (id: number) => ({ isBlockedUser: id === 1 });
  // The model reads nothing but `isBlockedUser` from the user store, so a stub with `getUser` will
  // do.
  DependencyContainer.override(DomainStoreTypes.User, { getUser } as unknown as UserStore);
  const members = [player(1, { first_name: 'Ann', image: 'face' }), player(2, { first_name: 'Ben' })];
  const [team] = new PartyTeamsModel(party(0, 0, { participants: [{ id: 1, name: '', members }] })).participants;
  expect(team!.members.map(({ image, name }) => [name, image])).toEqual([
    ['A blocked player', ''],
    ['Ben', ''],
  ]);
});
