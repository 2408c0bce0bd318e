/*
 * Checks that the editor works on a copy, hands over a complete configuration on submitting and
 * refuses wrong entries with a message. The store is replaced by a fixed `config` and a spy for
 * `setConfig`, so what the spy received shows what would have taken effect.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { AfterTurnCellType } from '../models/AfterTurnCellType';
import { kUnusedCellOrder, PvpSortingMethod, type AfterTurnConfig } from '../models/AfterTurnConfigModel';
import { AfterTurnEditor } from './AfterTurnEditor';

const { Invite, Motd, Nudge, QPE, Rematch, YourMove } = AfterTurnCellType;

/**
 * Shared by all tests, and never to be changed by the editor. Two kinds have the unused order,
 * which must not count as a duplicate.
 */
const config: AfterTurnConfig = {
  enabledCardTypes: [YourMove, Nudge, Rematch],
  cellPriority: [YourMove, Rematch, Nudge],
  cellOrder: new Map<AfterTurnCellType, number>([
    [YourMove, 0],
    [Nudge, 1],
    [Motd, kUnusedCellOrder],
    [QPE, kUnusedCellOrder],
  ]),
  maxPvpCells: 3,
  maxCreateGameCells: 2,
  maxPveCells: 2,
  maxActionCells: 2,
  maxMinigameCells: 1,
  pvpSortingMethod: PvpSortingMethod.StreakExpiration,
};
const setConfig = vi.fn<(config: AfterTurnConfig) => void>();

beforeEach(() => {
  setConfig.mockReset();
  // `setDefaultConfig` does nothing here, so a reset reads this same `config` again.
  DependencyContainer.override(ScreenStoreTypes.AfterTurn, { config, setConfig, setDefaultConfig: () => {} });
});

it('hands over what was there when nothing is edited, and changes nothing before', () => {
  const editor = new AfterTurnEditor();
  editor.submitSettings();
  expect(setConfig.mock.lastCall).toEqual([config]);

  // For a moment YourMove and Rematch both have place 1; this is allowed, since faults are looked
  // for on submitting. The next line gives Rematch 0.
  editor.setPriority(1, YourMove);
  editor.setPriority(0, Rematch);
  editor.setOrder(2, Motd);
  editor.setMaxCells(5, 'Pvp');
  editor.toggleEnabled(false, YourMove);
  // Switching off and on again puts YourMove at the end of the list, while Nudge, already on,
  // keeps its place.
  editor.toggleEnabled(true, YourMove);
  editor.toggleEnabled(true, Nudge);
  // Still the one call from the first submission: the edits alone reach nobody.
  expect(setConfig).toHaveBeenCalledTimes(1);
  // The map of the store was copied, not written to.
  expect(config.cellOrder.get(Motd)).toBe(kUnusedCellOrder);
  editor.submitSettings();
  expect(setConfig.mock.lastCall).toEqual([
    {
      ...config,
      cellOrder: new Map(config.cellOrder).set(Motd, 2),
      cellPriority: [Rematch, YourMove, Nudge],
      enabledCardTypes: [Nudge, Rematch, YourMove],
      maxPvpCells: 5,
    },
  ]);
});

// Three kinds have a priority, so places 0 to 2 are valid and 3 is out of range. Invite has none
// at first: giving it 0 clashes with YourMove. The unused value is accepted as an order but not as
// a priority.
it.each<[message: string, edit: (editor: AfterTurnEditor) => void]>([
  ['Max cells input fields are not complete', editor => editor.setMaxCells(NaN, 'MinigameEvent')],
  ['Order input fields are not complete', editor => editor.setOrder(NaN, Nudge)],
  ['Priority input fields are not complete', editor => editor.setPriority(NaN, Nudge)],
  ['Order input fields have duplicate values', editor => editor.setOrder(0, Nudge)],
  ['Priority input fields have duplicate values', editor => editor.setPriority(0, Invite)],
  ['Priority input field is out of range', editor => editor.setPriority(3, Invite)],
  ['Priority input field is out of range', editor => editor.setPriority(kUnusedCellOrder, Nudge)],
  ['Priority input field is out of range', editor => editor.setPriority(-1, Nudge)],
])('refuses a wrong entry: %s', (message, edit) => {
  const editor = new AfterTurnEditor();
  edit(editor);
  editor.submitSettings();
  expect([editor.error, setConfig.mock.calls]).toEqual([message, []]);
  // Faults show one at a time.
  editor.setMaxCells(NaN, 'Pve');
  editor.submitSettings();
  // The new fault comes earlier in the order of checks, so its message replaces the one before.
  expect(editor.error).toBe('Max cells input fields are not complete');
  editor.resetConfig();
  editor.submitSettings();
  // The reset drops both faults, and the one call shows that the refused submissions never reached
  // the store.
  expect([editor.error, setConfig.mock.calls]).toEqual([undefined, [[config]]]);
});
