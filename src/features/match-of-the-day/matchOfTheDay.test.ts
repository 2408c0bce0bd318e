import { afterAll, expect, it } from 'vitest';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { moveFor } from '@simulator/server/games/simulatedPlayers';
import { createGame } from '@simulator/server/games/createGame';
import { gameById } from '@simulator/server/games/games';
import { playerByName } from '@simulator/server/players';
import { controls } from '@simulator/server/control';
import { killApp, pass, skip, turn } from '../../../tools/test/playInMemory';
import { disturb, phone } from '../../../tools/test/player';
import { play as start, playAs } from '../../../tools/test/players';

phone.addFeatures('player-safety', 'rewards', 'bots');
afterAll(phone.server.close);

const storesOf = (stores: Awaited<ReturnType<typeof start>>) => ({
  ...stores,
  match: stores.app.get(DomainStoreTypes.MatchOfTheDay),
  matchUI: stores.app.get(ScreenStoreTypes.MatchOfTheDay),
  gameStore: stores.app.get(DomainStoreTypes.Game),
});
const play = async (name?: string) => storesOf(await playAs(name));

it('brings a box after the fifth own move, also after a restart, and somebody else the next day', async () => {
  const { match, matchUI, gameStore } = await play();
  const jonas = match.user!;
  expect([jonas.firstName, match.isAvailable]).toEqual(['Jonas', true]);

  void gameStore.createStandardGame(jonas.id, GameCreateType.Motd);
  await pass(5 * kSecondInMillis);
  expect(match.isAvailable).toBe(false);
  const { id } = gameStore.games.find(game => game.isMotd)!;
  const [maya, opponent] = ['Maya', 'JonasSpielt'].map(name => playerByName(name)!);
  const moveOn = async (rounds: number) => {
    for (let round = 0; round < rounds; round += 1) {
      await moveFor(maya!, gameById(id)!);
      await moveFor(opponent!, gameById(id)!);
    }
    await pass(5 * kSecondInMillis);
  };
  await moveOn(4);
  expect(matchUI.shouldShowRewardDialog).toBe(false);
  await moveOn(1);
  expect([gameStore.getGame(id)?.moveCountByLocalUser, matchUI.shouldShowRewardDialog]).toEqual([5, true]);

  killApp();
  await skip(kDayInMillis);
  const next = storesOf(await start());
  expect(next.matchUI.shouldShowRewardDialog).toBe(true);
  expect([next.match.user?.firstName, next.match.isAvailable]).toEqual(['Bea', true]);
  expect(next.match.previousMOTDIds.at(-1)).toBe(jonas.id);
});

const beginElsewhere = (opponent_id: number) =>
  createGame(playerByName('Maya')!, {
    opponent_id,
    create_type: 'Motd',
    random_seed: 7,
    game: { game_data: { game_lang: 'en' } },
  });

it('is one game, also where another device has begun it and this one has yet to hear of it', async () => {
  const { app, match, gameStore } = await play();
  const jonas = match.user!;
  await beginElsewhere(jonas.id);
  const game = { opponentId: jonas.id, createType: GameCreateType.Motd, suppressGameNavigation: true };
  void app.get(ScreenStoreTypes.UserGame).startCreateGameWithPracticePartnerCheckFlow(game);
  await pass(5 * kSecondInMillis);
  expect(gameStore.games.filter(game => game.isMotd).map(game => game.random_seed)).toEqual([7]);
  expect(match.isAvailable).toBe(false);
});

it('is one game, also where another device has begun it while this one slept', async () => {
  const { app, match, gameStore, network, setForeground } = await play();
  const { id } = match.user!;
  setForeground(false);
  await pass(kMinuteInMillis);
  await beginElsewhere(id);
  await pass(kMinuteInMillis);
  network.delay = 3 * kSecondInMillis;
  setForeground(true);
  await pass(600);
  const game = { opponentId: id, createType: GameCreateType.Motd, suppressGameNavigation: true };
  void app.get(ScreenStoreTypes.UserGame).startCreateGameWithPracticePartnerCheckFlow(game);
  await pass(20 * kSecondInMillis);
  expect(gameStore.games.filter(({ isMotd }) => isMotd).map(({ random_seed }) => random_seed)).toEqual([7]);
});

it('begins within seconds, also where no list of games comes', async () => {
  const { app, match, gameStore } = await play();
  disturb({ route: 'GET hubix/games', status: 0, delay: 30 * kSecondInMillis, times: 9 });
  const game = { opponentId: match.user!.id, createType: GameCreateType.Motd };
  void app.get(ScreenStoreTypes.UserGame).startCreateGameWithPracticePartnerCheckFlow(game);
  await pass(7 * kSecondInMillis);
  expect(gameStore.games.some(({ isMotd }) => isMotd)).toBe(true);
});

it('is asked for once where there is nobody, and left out where the player has blocked them', async () => {
  const { app, match } = await play();
  const { id } = match.user!;
  void app.get(DomainStoreTypes.PlayerSafety).blockUser(id);
  await pass(kSecondInMillis);
  expect([match.isAvailable, match.shouldRequestNewMOTD]).toEqual([false, false]);

  turn('Suggested opponents', 'Next match of the day', 'nobody');
  await skip(kDayInMillis);
  await pass(90 * kSecondInMillis);
  expect([match.user, match.isAvailable, match.shouldRequestNewMOTD]).toEqual([undefined, false, false]);
});

it('is a practice partner for players who have been away for long', async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
  turn('Coming back', 'Maya was away for', '40 days');
  const { match } = storesOf(await start());
  await pass(10 * kSecondInMillis);
  expect([match.user?.name, match.usingPracticePartnerAsMOTD, match.shouldRequestNewMOTD]).toEqual([
    'Pip',
    true,
    false,
  ]);
});

it('is another one for the next player', async () => {
  const { loginStore, match, signIn } = await play();
  turn('Suggested opponents', 'Next match of the day', 'Chiaretta');
  void loginStore.attemptLogout();
  await pass(5 * kSecondInMillis);
  expect([match.user, match.previousMOTDIds]).toEqual([undefined, []]);
  signIn('Greta').catch(() => {});
  await pass(10 * kSecondInMillis);
  expect(match.user?.firstName).toBe('Chiara');
});
