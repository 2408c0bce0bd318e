/*
 * Checks that the app catches up after a gap in which it heard nothing from the server. Each kind
 * of news changes the server directly and is then read from the app's stores, so a value can only
 * follow if the app asks or is told. The first test runs all news through each kind of gap and
 * compares the values before and after. The second looks at the requests of the return and wants
 * no needless repeats.
 */
import { afterAll, beforeEach, expect, it } from 'vitest';
import { kSoloSeriesEnergyProductId } from '@/core/catalogue/productIds';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { ClaimType } from '@/features/economy/models/ClaimType';
import { EnergyType } from '@/features/energy';
import { clubById } from '@simulator/server/clubs/clubs';
import { join } from '@simulator/server/clubs/joining';
import { promote, removeMember } from '@simulator/server/clubs/membership';
import { kInkClub } from '@simulator/server/clubs/plannedClubs';
import { goalOf, setClaimMark } from '@simulator/server/clubs/sharedGoal';
import { controls } from '@simulator/server/control';
import { players } from '@simulator/server/players';
import { purseOf } from '@simulator/server/purses';
import { firstRewardOf, makeFirstRewardDue } from '@simulator/server/season/rewards';
import { currentSeason } from '@simulator/server/season/seasons';
import { changeTickets } from '@simulator/server/tickets';
import { phone, requests } from '../../tools/test/player';
import { pass, turn } from '../../tools/test/playInMemory';
import { play } from '../../tools/test/players';

afterAll(phone.server.close);
beforeEach(async () => {
  // The resets come first, since the goal and the reward below are set up in the server's fresh
  // state.
  await phone.reset();
  controls['POST reset']!({ body: {} });
  turn('Goals', 'Maya’s progress', 'season');
  makeFirstRewardDue(maya());
});

type Game = Awaited<ReturnType<typeof play>>;

const [kMaya, kAmina, kSuki, kKofi] = [9101, 9104, 9107, 9111] as const;
/**
 * Looked up at each call, because an object kept from before a reset may no longer be the one the
 * server uses.
 */
const maya = () => players.now[0]!;
const inkClub = () => clubById(kInkClub)!;
const clubs = ({ app }: Game) => app.get(DomainStoreTypes.Guilds);
const goals = ({ app }: Game) => app.get(DomainStoreTypes.PersonalGoals);
const season = ({ app }: Game) => app.get(DomainStoreTypes.SeasonPass);

/** All rewards of the player’s goals. */
function claimGoals(): void {
  const purse = purseOf(maya());
  // The filter makes a list of its own, so claiming cannot disturb the loop even if it takes
  // entries out of the purse.
  const waiting = purse.claimables.filter(({ data }) => data.claim_type === ClaimType.PersonalGoals);
  for (const { id } of waiting) purse.claim(id);
}

interface News {
  /** Done by others, or by the player on their second device. */
  readonly happens: () => unknown;
  readonly shows: (game: Game) => unknown;
  /** Before and after. */
  readonly becomes: readonly [unknown, unknown];
}

/**
 * All of these happen in the same game, one after the other in this order. The numbers of an entry
 * must therefore hold with the others done too, and a new entry must not shift them.
 */
const news: Readonly<Record<string, News>> = {
  'a badge': {
    happens: () => turn('Badges', 'Give Maya', 'On the summit'),
    shows: ({ userStore }) => userStore.loggedInUser?.profile?.allBadges.length,
    becomes: [7, 8],
  },
  'a member who has left': {
    happens: () => removeMember(inkClub(), kAmina, true),
    shows: game => clubs(game).isPlayerInGuild(kAmina),
    becomes: [true, false],
  },
  'a new officer': {
    happens: () => promote(inkClub(), inkClub().members.get(kSuki)!, 'OFFICER'),
    shows: game => clubs(game).getPlayerRole(String(kSuki), clubs(game).currentGuild),
    becomes: ['MEMBER', 'OFFICER'],
  },
  'somebody who asks to join': {
    happens: () => join(inkClub(), kKofi),
    shows: game => clubs(game).guildRequests.currentGuildRequestPlayerIds.length,
    becomes: [3, 4],
  },
  'a milestone of the club, claimed elsewhere': {
    // Marks the latest milestone reached, which is the one the test lets the club reach before the
    // gap.
    happens: () => setClaimMark(kMaya, goalOf(inkClub()).milestonesCompletedAt.at(-1)!),
    shows: ({ app }) => app.get(DomainStoreTypes.GuildsSharedGoals).canClaimMilestone(2),
    becomes: [true, false],
  },
  'the season’s gift, claimed elsewhere': {
    happens: () => purseOf(maya()).bought.add(firstRewardOf(currentSeason()!)),
    shows: game => season(game).hasClaimedCurrentSeasonInitialFreeReward,
    becomes: [false, true],
  },
  'a ticket, spent elsewhere': {
    happens: () => changeTickets(maya().id, kSoloSeriesEnergyProductId, -1),
    shows: ({ app }) => app.get(DomainStoreTypes.Energy).energy(EnergyType.SoloSeriesEnergy),
    becomes: [1, 0],
  },
  'the day’s puzzle, solved elsewhere': {
    happens: () => turn('Daily puzzle', 'Maya solves it on another device', null),
    shows: ({ app }) => app.get(ScreenStoreTypes.GuildsDailyPuzzle).dailyPuzzleTabBadgeCount,
    becomes: [1, 0],
  },
  'progress of the week’s challenge': {
    happens: () => turn('Challenges', 'Add a tenth', null),
    shows: ({ app }) => app.get(DomainStoreTypes.Challenges).currentWeeklyChallenge?.totalProgress,
    becomes: [232, 272],
  },
  // The reward of the third goal is claimed elsewhere, and the first one is reached.
  'goals whose rewards wait': {
    // Claiming has to come first. Afterwards the newly reached goal could be claimed along with
    // the old one, and its index 0 would be missing from the list.
    happens: () => {
      claimGoals();
      turn('Goals', 'Reach it', null);
    },
    shows: game => goals(game).allClaimables.map(({ goalIndex }) => goalIndex),
    becomes: [[2], [0]],
  },
  keys: {
    // The 100 points carry 340 past the end of a level, so the count falls to 40 instead of rising
    // to 440.
    happens: () => turn('Season', 'Add 100 points', null),
    shows: game => season(game).currentSeasonPassChallenge?.levelProgress,
    // Points towards the next level.
    becomes: [340, 40],
  },
};

/**
 * Has the same keys as the expected values, so that one comparison covers all news and a failure
 * names those that are wrong.
 */
const shownBy = (game: Game) =>
  Object.fromEntries(Object.entries(news).map(([name, { shows }]) => [name, shows(game)]));
/**
 * The moment is the place in the pair: 0 for before, 1 for after.
 */
const expected = (moment: 0 | 1) =>
  Object.fromEntries(Object.entries(news).map(([name, { becomes }]) => [name, becomes[moment]]));

interface Gap {
  /**
   * Called twice: with false to begin the gap, with true to end it.
   */
  readonly set: (game: Game, isOver: boolean) => unknown;
  /** Until all is known again, in seconds. */
  readonly within: number;
}
const gaps: Readonly<Record<string, Gap>> = {
  'the network was gone': { set: (game, isOver) => game.setOnline(isOver), within: 6 },
  'the app was away': { set: (game, isOver) => game.setForeground(isOver), within: 6 },
  'messages got lost on a line that then drops': {
    set(_game, isOver) {
      turn('Realtime', 'Lines', isOver ? 'arrive as sent' : 'get lost');
      // Comes after delivery is restored, so that the next line carries messages from its start.
      // The app stays online and in the foreground throughout, and this drop is the only thing
      // that marks the end of the gap.
      if (isOver) turn('Realtime', 'Drop everybody', null);
    },
    // With a new line.
    within: 20,
  },
};

it.each(Object.entries(gaps))('shows within seconds what has happened while %s', async (_name, { set, within }) => {
  const game = await play();
  await pass(10 * kSecondInMillis);
  // Has to reach the app before the gap, so that there is a milestone to claim when the claim is
  // made elsewhere.
  turn('Club goal', 'The club reaches the next milestone', null);
  await pass(10 * kSecondInMillis);
  set(game, false);
  await pass(kMinuteInMillis);
  for (const { happens } of Object.values(news)) happens();
  await pass(5 * kSecondInMillis);
  // The old values must still stand five seconds after the news. Otherwise the gap would not have
  // cut the app off, and the last check would prove nothing about catching up.
  expect(shownBy(game)).toEqual(expected(0));
  set(game, true);
  await pass(within * kSecondInMillis);
  expect(shownBy(game)).toEqual(expected(1));
});

/** Asked at the return, and again when the line is there: what came in between was heard by nobody. */
const askedTwice = ['GET hubix/games', 'GET hubix/packages/purchased'];

// Takes the first two gaps by their order in the table, which leaves out the one with lost
// messages. An entry put before them would change what is tested here.
it.each(Object.entries(gaps).slice(0, 2))('asks each question once after %s', async (_name, { set, within }) => {
  const game = await play();
  await pass(20 * kSecondInMillis);
  set(game, false);
  await pass(kMinuteInMillis);
  // Counted before the gap ends, so that the slice below holds only what the return itself asks.
  const before = requests().length;
  set(game, true);
  await pass(within * kSecondInMillis);
  const asked = requests().slice(before);
  // JSON.stringify leaves out undefined values, so two requests count as the same question even if
  // their headers or answers differ.
  const questions = asked.map(each => JSON.stringify({ ...each, headers: undefined, answer: undefined }));
  // Keeps each request whose question was already asked further up: for a, b, a the last one finds
  // its first place at 0, not 2, and stays.
  const repeated = asked.filter((_question, index) => questions.indexOf(questions[index]!) !== index);
  // An app that asked next to nothing would have no repeats either, and would pass the check below
  // for the wrong reason.
  expect(asked.length).toBeGreaterThan(10);
  expect(repeated.map(({ title }) => title).filter(title => !askedTwice.includes(title))).toEqual([]);
});
