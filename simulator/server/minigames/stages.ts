import { isBoxAssetName } from '@/features/rewards/boxes/boxProducts';
import { boxPackageId } from '../catalogue';
import { changeRecord, standingOf } from '../challenges/challenges';
import type { Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { minigameChallenge } from './balances';
import { kStages, stageRewards } from './plannedMinigames';

export const stageOf = (player: Player, eventId: number): number =>
  Number(
    (standingOf(minigameChallenge(eventId), player).more as { minigame_active_stage?: number })
      ?.minigame_active_stage ?? 0,
  );

/** Boxes wait for the player to open them, all else is there at once. The board opens them: nothing announces them. */
function give(player: Player, reward: Readonly<Record<string, number>>): void {
  for (const [productId, count] of Object.entries(reward)) {
    if (isBoxAssetName(productId)) purseOf(player).promise('minigame_stage', boxPackageId(productId));
    else purseOf(player).add(productId, count);
  }
  tellPurse(player);
}

/** What the stage brings is the player's, and the next one opens. */
export function finishStage(player: Player, eventId: number): void {
  const stage = stageOf(player, eventId);
  if (stage >= kStages) return;
  give(player, stageRewards[stage]!);
  const minigame_completed = stage + 1 === kStages;
  changeRecord(player, minigameChallenge(eventId), {
    minigame_active_stage: stage + 1,
    minigame_completed,
    minigame_active_key: '',
  });
}

export function finishAllStages(player: Player, eventId: number): void {
  for (let left = kStages - stageOf(player, eventId); left > 0; left -= 1) finishStage(player, eventId);
}
