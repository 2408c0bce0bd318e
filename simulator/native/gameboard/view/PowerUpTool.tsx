import { useSyncExternalStore } from 'react';
import type { PromptData } from '@/core/bridge/PowerupGameboardRequest';
import * as ids from '@/core/catalogue/productIds';
import { art } from '../art';
import { dataCache, type CachedData } from '../dataCache';
import { isOwnTurn, type Board } from '../Board';
import { isHindsightPaid, lastOwnWord } from '../hindsight';
import { powerUps, type Helper } from '../powerUps';
import { buyInstantly, openDialog } from '../script';
import { recommendSupercharge } from '../swapPlus';
import { tileBoost } from '../tileBoost';
import type { ToolsProps } from './Tools';

type PowerUp = {
  readonly picture: string;
  readonly productId: string;
  /** The key under which the script tells how many the player has; the next one holds the price. */
  readonly uses: string;
  readonly price: string;
  /** The script decides what comes of a press, also where none is left. */
  readonly helper?: Helper;
  readonly use: (props: ToolsProps, place: PromptData) => unknown;
  readonly canUse: (board: Board) => boolean;
  /** Using it once more costs nothing. */
  readonly isPaid: (told: CachedData, board: Board) => boolean | undefined;
};

export const powerUpTools = {
  heatMap: {
    picture: 'tool_heatmap',
    productId: ids.kStoreHeatMapProductId,
    uses: 'heatMapUses',
    price: 'heatMapPrice',
    helper: 'heatMap',
    use: (_props, place) => powerUps.use('heatMap', place),
    canUse: isOwnTurn,
    isPaid: ({ heatMapConfig }) => heatMapConfig?.isHeatMapActivated,
  },
  finder: {
    picture: 'tool_finder',
    productId: ids.kStoreWordFinderProductId,
    uses: 'wordClueUses',
    price: 'wordCluePrice',
    helper: 'vision',
    use: (_props, place) => powerUps.use('vision', place),
    canUse: isOwnTurn,
    isPaid: ({ visionConfig }) => visionConfig?.isVisionActivated,
  },
  swapPlus: {
    picture: 'tool_swapplus',
    productId: ids.kStoreSwapPlusProductId,
    uses: 'swapPlusUses',
    price: 'swapPlusPrice',
    async use({ open }, place) {
      const isTakenUp = await recommendSupercharge(place);
      open({ swapPlus: isTakenUp ? 'supercharged' : 'plain' });
    },
    canUse: board => isOwnTurn(board) && board.position.bag.length > 0,
    isPaid: () => false,
  },
  hindsight: {
    picture: 'tool_hindsight',
    productId: ids.kStoreHindsightProductId,
    uses: 'hindsightUses',
    price: 'hindsightPrice',
    use: ({ open }) => open('hindsight'),
    canUse: board => lastOwnWord(board) !== undefined,
    isPaid: (_told, board) => isHindsightPaid(board),
  },
  tileBoost: {
    picture: 'tool_tileboost',
    productId: ids.kStoreTileBoostPowerupProductId,
    uses: 'tileBoostPowerupUses',
    price: 'tileBoostPrice',
    use: tileBoost.toggle,
    canUse: tileBoost.canUse,
    isPaid: (_told, { draft }) => draft.tileBoost !== undefined,
  },
} as const satisfies Readonly<Record<string, PowerUp>>;
export type PowerUpName = keyof typeof powerUpTools;

/** Where a tooltip about it stands: beside the tools of a tablet, above those of a phone. */
function placeBeside(tool: Element): PromptData {
  const board = tool.closest('.gameboard')!;
  const whole = board.getBoundingClientRect();
  const { right, top } = tool.getBoundingClientRect();
  if (board.matches('.tablet')) {
    const left = (right + 10 - whole.left) / whole.width;
    return { positionableProps: { left, top: (top - whole.top) / whole.height, width: 1 - left } };
  }
  // Behind "More" they lie in a sheet, which closes.
  const edge = tool.closest('.sheet') ? board.querySelector('.dock')!.getBoundingClientRect().top : top - 10;
  return { positionableProps: { left: 0.03, width: 0.94, bottom: (whole.bottom - edge) / whole.height } };
}

/** A film pays for the word finder, or the player would rather buy one. */
async function offerFilm(buy: () => unknown): Promise<void> {
  const answer = await openDialog('W2EPowerupsDialog', {});
  if (answer === 'granted') await powerUps.revealWord();
  else if (answer === 'buy') buy();
}

/** How many of it the player has, or what one costs. What is paid for can be used again. */
export function PowerUpTool({ name, ...props }: ToolsProps & { readonly name: PowerUpName }) {
  const { text, board, open } = props;
  const powerUp: PowerUp = powerUpTools[name];
  const { helper } = powerUp;
  const told = useSyncExternalStore(dataCache.subscribe, () => dataCache.now);
  const isShown = useSyncExternalStore(powerUps.subscribe, () => helper && powerUps.now[helper] !== undefined);
  const left = told.GameboardInventoryModel?.[powerUp.uses] ?? 0;
  const price = told.GameboardStoreConfig?.[powerUp.price] ?? 0;
  const canUse = powerUp.canUse(board);
  // The move may be the opponent's, and so what was paid for it.
  const isPaid = canUse && powerUp.isPaid(told, board);
  const press = (tool: Element) => {
    const place = placeBeside(tool);
    // From here on the board may ask something else.
    open(undefined);
    const isFilmOffered = name === 'finder' && !isPaid && left === 0 && told.watchToEarnPowerupsConfig?.isOffered;
    if (isFilmOffered) void offerFilm(() => powerUps.use('vision', place));
    else if (helper || isPaid || left > 0) powerUp.use(props, place);
    else void buyInstantly(powerUp.productId);
  };
  return (
    <button
      className="bare"
      data-tool={helper}
      data-about={name}
      disabled={!canUse}
      aria-label={text(name)}
      aria-pressed={isShown}
      onClick={event => press(event.currentTarget)}
    >
      <img src={art(powerUp.picture)} alt="" draggable={false} />
      {isPaid && <span className="count paid">✓</span>}
      {!isPaid && left > 0 && <span className="count owned">{left}</span>}
      {!isPaid && left === 0 && price > 0 && <span className="count price">{price}</span>}
    </button>
  );
}
