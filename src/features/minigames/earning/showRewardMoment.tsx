import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { TileDooberEarnings } from '../models/TileDooberEarnings';
import type { PlayRequest } from './BoardRequests';
import { GameboardMinigameEventsRewardDialog } from './moment/GameboardMinigameEventsRewardDialog';
import './texts/earningTexts';

/** Has a word's points fly into the meter, and settles when that is over. Nothing shows once the player has left the game. */
export async function showRewardMoment(earned: TileDooberEarnings, { componentProps, dialogParams }: PlayRequest) {
  const { gameId, tiles = [] } = componentProps ?? {};
  if (DependencyContainer.get(ScreenStoreTypes.Gameboard).attachedGameId !== gameId) return;
  const { minigameChallengeId, pointsBefore, pointsEarned, resourcesBefore, resourcesEarned, tileIdPoints } = earned;
  const resourcesRate = DependencyContainer.get(DomainStoreTypes.MinigameEvents).getResourceEarnedConfig();
  const drawnTiles = tiles
    .map(tile => ({ ...tile, points: tileIdPoints[tile.id] ?? 0 }))
    .filter(({ points }) => points > 0);
  const { whenDismissed } = DependencyContainer.get(ScreenStoreTypes.Dialog).show(
    () => (
      <GameboardMinigameEventsRewardDialog
        challengeId={minigameChallengeId}
        drawnTiles={drawnTiles}
        eventPointsCurrent={pointsBefore}
        eventPointsEarned={pointsEarned}
        resourcesCurrent={resourcesBefore}
        resourcesEarned={resourcesEarned}
        resourcesRate={resourcesRate}
      />
    ),
    dialogParams,
  );
  await whenDismissed;
}
