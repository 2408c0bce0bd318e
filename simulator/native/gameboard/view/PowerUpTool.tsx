import { useSyncExternalStore } from 'react';
import type { PromptData } from '@/core/bridge/PowerupGameboardRequest';
import {
  kStoreHeatMapProductId,
  kStoreSwapPlusProductId,
  kStoreWordFinderProductId,
} from '@/core/catalogue/productIds';
import { art } from '../art';
import { dataCache, type CachedData } from '../dataCache';
import { powerUps, type Helper } from '../powerUps';
import { buyInstantly, openDialog } from '../script';
import type { textIn } from '../texts';

type PowerUp = {
  readonly picture: string;
  readonly productId: string;
  /** Under which the script tells how many the player has, and what one costs. */
  readonly uses: string;
  readonly price: string;
  readonly helper?: Helper;
  /** For this move. */
  readonly isPaid?: (told: CachedData) => boolean | undefined;
};

export const powerUpTools = {
  heatMap: {
    picture: 'tool_heatmap',
    productId: kStoreHeatMapProductId,
    uses: 'heatMapUses',
    price: 'heatMapPrice',
    helper: 'heatMap',
    isPaid: ({ heatMapConfig }) => heatMapConfig?.isHeatMapActivated,
  },
  finder: {
    picture: 'tool_finder',
    productId: kStoreWordFinderProductId,
    uses: 'wordClueUses',
    price: 'wordCluePrice',
    helper: 'vision',
    isPaid: ({ visionConfig }) => visionConfig?.isVisionActivated,
  },
  swapPlus: {
    picture: 'tool_swapplus',
    productId: kStoreSwapPlusProductId,
    uses: 'swapPlusUses',
    price: 'swapPlusPrice',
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

type PowerUpToolProps = {
  readonly name: PowerUpName;
  readonly text: ReturnType<typeof textIn>;
  readonly isOff: boolean;
  readonly onUse?: (() => void) | undefined;
};

/** How many of it the player has, or what one costs. One that the move is paid for can be hidden and shown again. */
export function PowerUpTool({ name, text, isOff, onUse }: PowerUpToolProps) {
  const powerUp: PowerUp = powerUpTools[name];
  const { helper } = powerUp;
  const told = useSyncExternalStore(dataCache.subscribe, () => dataCache.now);
  const isShown = useSyncExternalStore(powerUps.subscribe, () => helper && powerUps.now[helper] !== undefined);
  const left = told.GameboardInventoryModel?.[powerUp.uses] ?? 0;
  const price = told.GameboardStoreConfig?.[powerUp.price] ?? 0;
  const isPaid = powerUp.isPaid?.(told);
  const use = (tool: Element) => {
    const place = placeBeside(tool);
    const isFilmOffered = name === 'finder' && left === 0 && told.watchToEarnPowerupsConfig?.isOffered;
    if (isFilmOffered) void offerFilm(() => powerUps.use('vision', place));
    else if (helper) void powerUps.use(helper, place);
    else void buyInstantly(powerUp.productId);
    onUse?.();
  };
  return (
    <button
      className="bare"
      data-tool={helper}
      disabled={helper ? isOff : left > 0}
      aria-label={text(name)}
      aria-pressed={isShown}
      onClick={event => use(event.currentTarget)}
    >
      <img src={art(powerUp.picture)} alt="" draggable={false} />
      {isPaid && <span className="count paid">✓</span>}
      {!isPaid && left > 0 && <span className="count owned">{left}</span>}
      {!isPaid && left === 0 && price > 0 && <span className="count price">{price}</span>}
    </button>
  );
}
