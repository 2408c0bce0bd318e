import type { PromptData, SwapPlusReply, SwapPlusStats } from '@/core/bridge/PowerupGameboardRequest';
import { kStoreSwapPlusProductId } from '@/core/catalogue/productIds';
import type { ExtraSwap } from '../../rules/extraSwaps';
import { nativeGames } from '../nativeGames';
import { isPracticeGame } from '../practiceGames';
import { dataCache } from './dataCache';
import type { Board } from './Board';
import { sleep } from './powerUps';
import { askPowerUp, spend, spendAnyway, tellPowerUp } from './script';

/** Before the player chooses the tiles: whether the supercharge is recommended, and has been taken up. */
export async function recommendSupercharge(prompt: PromptData): Promise<boolean> {
  const use = { table: 'powerup', action: 'usePowerUp', powerup: 'swapPlus' } as const;
  if (!(await askPowerUp<SwapPlusReply>(use)).shouldAutoPrompt) return false;
  await sleep(dataCache.now.swapPlusSuperchargeConfig?.autoPromptSurfaceDelay);
  const offer = { table: 'swapPlus', action: 'showAutoPrompt', data: prompt } as const;
  return (await askPowerUp<SwapPlusReply>(offer)).shouldShowSwapDialog ?? false;
}

/** What the supercharge costs now; nothing where there is none. */
export function superchargePrice({ position }: Board): number | undefined {
  const { enabled, coinCost, tilebagLettersRequired = 0 } = dataCache.now.swapPlusSuperchargeConfig ?? {};
  return enabled && position.bag.length >= tilebagLettersRequired ? coinCost : undefined;
}

/** The moves for which the supercharge is paid: a swap that fails afterwards can be tried again. */
const paid = new Set<string>();
const keyOf = ({ game, position }: Board) => `${game.id} ${position.moveCount}`;
export const isSuperchargePaid = (board: Board): boolean => paid.has(keyOf(board));

async function paySupercharge(board: Board): Promise<boolean> {
  if (isSuperchargePaid(board)) return true;
  tellPowerUp({ table: 'swapPlus', action: 'trackDialogUpgrade' });
  const request = { table: 'swapPlus', action: 'attemptSupercharge' } as const;
  const { shouldSupercharge = false } = await askPowerUp<SwapPlusReply>(request);
  if (shouldSupercharge) paid.add(keyOf(board));
  return shouldSupercharge;
}

/** Changes tiles without losing the turn. 'unpaid' when the player has not got the supercharge, who knows why by then. */
export async function swapPlus(
  board: Board,
  tiles: string,
  isSupercharged: boolean,
): Promise<'swapped' | 'unpaid' | 'offline'> {
  if (isSupercharged && !(await paySupercharge(board))) return 'unpaid';
  const { game, position } = board;
  const swap: ExtraSwap = { move_index: position.moveCount, tiles, is_supercharged: isSupercharged };
  const known = game.game_data?.extra_swaps ?? [];
  const params = { product_identifier: kStoreSwapPlusProductId, game_id: game.id, swap, swap_index: known.length };
  let game_data: object | undefined = { ...game.game_data, extra_swaps: [...known, swap] };
  if (isPracticeGame(game.id)) spendAnyway({ ...params, offline_game: true });
  else ({ game_data } = await spend(params));
  if (!game_data) return 'offline';
  paid.delete(keyOf(board));
  nativeGames.merge([{ id: game.id, game_data }]);
  const stats: SwapPlusStats = {
    swapPlusLetters: tiles,
    swapPlusSuperchargeLetters: isSupercharged ? tiles : '',
    moveIndex: position.moveCount,
  };
  if (isSupercharged) tellPowerUp({ table: 'swapPlus', action: 'sendStats', data: stats });
  return 'swapped';
}
