/*
 * Shows the reward dialog for a made-up word against the current event and the rates of the
 * stores. The fixed tiles are built once at load, their points are added up, and the sum is
 * converted into resources. If either the event or the resource event is absent, nothing is shown.
 */
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { GameboardMinigameEventsRewardDialog } from '../earning/moment/GameboardMinigameEventsRewardDialog';
import type { PointTile } from '../earning/moment/flights';
import '../earning/texts/earningTexts';

const kWindow = 167;
const kTile = 11;
/**
 * Positions are shares of the width, with tiles side by side from the left. Place 0 starts at 12 /
 * 167, about 0.072, and place 6 at 78 / 167, about 0.467.
 */
const rect = (place: number) => ({
  bottom: 0.4323,
  height: 0.0304,
  left: (12 + kTile * place) / kWindow,
  width: kTile / kWindow,
});

const rewardTiles = (
  [
    [10, 'E', 1],
    [65, 'L', 1],
    [15, 'A', 1],
    [0, 'T', 2],
    [29, 'I', 3],
    [93, 'V', 4],
    [12, 'E', 5],
  ] as const
).map(([id, letter, points], place): PointTile => ({ id, letter: letter.charCodeAt(0), points, rect: rect(place) }));

/** Plays the flight of points after a word that nobody has played. */
export function previewRewards({ dialogUIStore, minigameEventsStore, minigameEventsUIStore }: DebugMenuStores): void {
  const event = minigameEventsUIStore.hudButtonMinigameEvent;
  const resourceEvent = minigameEventsStore.minigameResourceEvent;
  if (!event || !resourceEvent) return;
  // The tiles above add up to 1 + 1 + 1 + 2 + 3 + 4 + 5 = 17.
  const eventPointsEarned = rewardTiles.reduce((sum, { points }) => sum + points, 0);
  const resourcesRate = Math.floor(minigameEventsStore.getEventPointsRequiredConfig(event.eventType));
  // Rounding waits until the dialog's prop. With a rate of 10 and 3 resources for each step, 17 /
  // 10 * 3 is 5.1 and shows as 5, while rounding the division first would give 3. The rate is the
  // divisor, so it has to be at least 1.
  const resourcesEarned = (eventPointsEarned / resourcesRate) * minigameEventsStore.getResourceEarnedConfig();
  dialogUIStore.show(() => (
    <GameboardMinigameEventsRewardDialog
      challengeId={event.challengeId}
      drawnTiles={rewardTiles}
      eventPointsCurrent={resourceEvent.getEventPointsQuantity(event.eventDooberId ?? '')}
      eventPointsEarned={eventPointsEarned}
      resourcesCurrent={event.resourceAmount}
      // It counts whole ones.
      resourcesEarned={Math.floor(resourcesEarned)}
      resourcesRate={resourcesRate}
    />
  ));
}
