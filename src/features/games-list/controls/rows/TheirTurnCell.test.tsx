// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import type { ReactNode } from 'react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { GameModel, GameStore } from '@/features/games';
import { TheirTurnCell } from './TheirTurnCell';

vi.mock('./marks', () => ({ GameLanguageFlag: () => null }));
// Leaves the action alone, so the text is the button's title, the failure or nothing.
vi.mock('./SmallGameCell', () => ({ SmallGameCell: ({ action }: { action: ReactNode }) => action }));

it.each([
  [true, ''],
  [false, 'Not sent'],
])('says whether a nudge has arrived: %s, "%s"', async (hasArrived, text) => {
  // Observable, since the cell has to render anew when the flag falls.
  const game = observable({ id: 7, isNudgeAvailable: true });
  const nudgeGame = async () => {
    // Falls before the answer is there: the cell itself has to keep the button.
    runInAction(() => (game.isNudgeAvailable = false));
    return hasArrived;
  };
  DependencyContainer.override(DomainStoreTypes.Game, { nudgeGame } as Partial<GameStore> as GameStore);
  const { container } = render(<TheirTurnCell isLast game={game as Partial<GameModel> as GameModel} />);
  fireEvent.click(screen.getByText('Nudge'));
  // The button goes only when its timer has run out, so the final text has to be waited for.
  await vi.waitFor(() => expect(container.textContent).toBe(text));
});
