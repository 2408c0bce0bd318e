/*
 * Checks which event playOn raises for an ended game, by how the game began and who won.
 */
import { expect, it, vi } from 'vitest';
import { raise } from '../RNAppBridge';
import { playOn } from './askForRematch';
import type { Board } from './Gameboard';

vi.mock('../RNAppBridge', () => ({ raise: vi.fn() }));

it.each([
  ['SoloSeries', 'won', 'SoloChallengeAdvanceRequested'],
  ['SoloSeries', 'lost', 'SoloChallengeRematchRequested'],
  ['SmartMatch', 'won', 'RematchRequested'],
])('the end page of a game (%s) that was %s asks for %s', (create_type, outcome, event) => {
  // The player has seat 0, so winner 0 means won and winner 1 lost.
  const result = { winner: outcome === 'won' ? 0 : 1 };
  playOn({ game: { id: 7, create_type }, position: { result }, seat: 0 } as unknown as Board);
  expect(vi.mocked(raise).mock.lastCall?.[0]).toBe(event);
});
