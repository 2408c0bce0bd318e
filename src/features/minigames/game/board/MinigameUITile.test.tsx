// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { MinigameBoardTile } from './MinigameBoardTile';
import { MinigameUITile } from './MinigameUITile';

// The real face asks the container for stores that this test does not provide.
vi.mock('./TileFace', () => ({ TileFace: () => null }));
// A burst becomes a plain text, so that it can be counted.
vi.mock('./TileBurst', () => ({ TileBurst: () => <p>Stars</p> }));

it.each([
  ['fly from a letter that turns over', true],
  ['wait for the other half of a pair', false],
])('stars %s', (_what, isWordFlip) => {
  DependencyContainer.override(ScreenStoreTypes.MinigameEventsGame, { isLockedAnimationState: false });
  DependencyContainer.override(ServiceTypes.Sound, { playSound: async () => {} });
  const tile = new MinigameBoardTile(0, 'A', false, false);
  // reserveFlip agrees, so the press leads to a flip and not to a shake.
  const game = { boardWidth: 1, reserveFlip: () => true, releaseFlip: () => {}, getTileWordAssociations: () => [] };
  render(
    <MinigameUITile
      tile={tile}
      game={game as never}
      event={{ isWordFlip, isMemoryMatch: !isWordFlip, resourceAmount: 1 } as never}
      onPressedTile={() => {}}
      flipAndFadeNow={false}
      dropTileDelay={undefined}
      dropTileDistance={0}
      showFTUEHandAtIndex={-1}
      tileSize={40}
    />,
  );
  // The burst is set off within the press itself, before the timer of the half turn, so there is
  // nothing to wait for.
  fireEvent.click(screen.getByRole('button'));
  expect(screen.queryAllByText('Stars')).toHaveLength(isWordFlip ? 1 : 0);
});
