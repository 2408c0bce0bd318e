import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { EnergyType } from '@/features/energy';
import { players } from '@simulator/server/players';
import { rivalGames } from '@simulator/server/rivals/rivalGames';
import { ticketsOf } from '@simulator/server/tickets';
import { phone } from '../../../tools/test/player';
import { pass, turn } from '../../../tools/test/playInMemory';
import { play as playGame } from '../../../tools/test/players';

afterAll(phone.server.close);
phone.addFeatures('events');
beforeEach(async () => {
  vi.stubGlobal('requestAnimationFrame', (run: () => void) => setTimeout(run));
  await phone.reset();
});

const arrive = (when: string) => turn('Word rivals', 'A rival comes', when);
const games = () => rivalGames.now.all;

/** Maya knows the rules, and has three tickets. */
async function play() {
  for (const name of ['A week runs', 'Events run']) turn('Challenges', name, false);
  const game = await playGame();
  await Promise.all([import('./dialogs/rivalsDialogs'), import('../quick-play/dialogs/quickPlayDialogs')]);
  const { app } = game;
  const store = app.get(DomainStoreTypes.WordRivals);
  const lobby = app.get(ScreenStoreTypes.QuickPlayEvents);
  lobby.hasSeenRuleMapping.set('word_rivals', true);
  const rivals = app.get(DomainStoreTypes.QuickPlayEvents).quickPlayGames.get('word_rivals')!;
  const energy = app.get(DomainStoreTypes.Energy);
  return {
    ...game,
    store,
    lobby,
    start: () => lobby.startGame(rivals),
    board: app.get(ScreenStoreTypes.Gameboard),
    dialogs: app.get(ScreenStoreTypes.Dialog),
    tickets: () => [energy.energy(EnergyType.QuickPlayEvent), ticketsOf(players.now[0]!).quick_play_ticket.balance],
  };
}

it('finds a rival, and takes the ticket when the board opens', async () => {
  arrive('at once');
  const { start, store, tickets } = await play();
  const started = start();
  await pass(2 * kSecondInMillis);
  expect([store.state, store.game?.opponent?.name, tickets()]).toEqual(['LookingForMatch', 'Tomás', [2, 3]]);
  await pass(8 * kSecondInMillis);
  expect(await started).toBe(true);
  expect([store.state, games()[0]?.startedAt.size, tickets()]).toEqual(['Playing', 1, [2, 2]]);
});
