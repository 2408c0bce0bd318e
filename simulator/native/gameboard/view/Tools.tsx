import { useSyncExternalStore } from 'react';
import {
  kStoreHeatMapProductId,
  kStoreSwapPlusProductId,
  kStoreWordFinderProductId,
} from '@/core/catalogue/productIds';
import { raise } from '../../RNAppBridge';
import { art } from '../art';
import { dataCache } from '../dataCache';
import { buyInstantly } from '../script';
import type { textIn, TextKey } from '../texts';

const tools = {
  chat: 'tool_chat',
  dictionary: 'tool_dictionary',
  heatMap: 'tool_heatmap',
  finder: 'tool_finder',
  swapPlus: 'tool_swapplus',
  meter: 'tool_meter',
} as const satisfies Partial<Record<TextKey, string>>;
type Tool = keyof typeof tools;

/** The script has a screen for it. */
const open = (screen: 'chat' | 'dictionary') => () =>
  raise('OpenGameScreen', { screen, gameId: dataCache.now.attachedGame?.id });
export const openChat = open('chat');

/** The others cannot be pressed until there is something behind them. */
const acts: Partial<Record<Tool, () => void>> = { chat: openChat, dictionary: open('dictionary') };

/** The device's own bot has nothing to say. */
const isSilent = () => (dataCache.now.attachedGame?.id ?? 0) < 0;

/** How many messages of the opponent wait in the chat. */
export function UnreadCount() {
  const unread = useSyncExternalStore(dataCache.subscribe, () => dataCache.now.unreadMsgCount ?? 0);
  return unread > 0 && <span className="count">{unread}</span>;
}

/** The names under which the script tells how many the player has, what one costs, and what the store calls it. */
const powerUps: Partial<Record<Tool, { readonly uses: string; readonly price: string; readonly product: string }>> = {
  heatMap: { uses: 'heatMapUses', price: 'heatMapPrice', product: kStoreHeatMapProductId },
  finder: { uses: 'wordClueUses', price: 'wordCluePrice', product: kStoreWordFinderProductId },
  swapPlus: { uses: 'swapPlusUses', price: 'swapPlusPrice', product: kStoreSwapPlusProductId },
};

/** How many of a power-up the player has, and what one more costs. */
function useStock(tool: Tool): { left: number; price: number } {
  const { GameboardInventoryModel: uses, GameboardStoreConfig: prices } = useSyncExternalStore(
    dataCache.subscribe,
    () => dataCache.now,
  );
  const names = powerUps[tool];
  return { left: (names && uses?.[names.uses]) || 0, price: (names && prices?.[names.price]) || 0 };
}

type ToolsProps = { readonly text: ReturnType<typeof textIn>; readonly onUse?: (() => void) | undefined };

/** What helps a player. */
export const Tools = ({ text, onUse }: ToolsProps) => (
  <div className="tools" data-part="tools">
    {(Object.keys(tools) as Tool[]).map(tool => (
      <ToolButton key={tool} tool={tool} text={text} onUse={onUse} />
    ))}
  </div>
);

/** A power-up of which none is left can be bought here. */
function ToolButton({ tool, text, onUse }: ToolsProps & { readonly tool: Tool }) {
  const { left, price } = useStock(tool);
  const isForSale = left === 0 && price > 0;
  const buy = isForSale ? () => void buyInstantly(powerUps[tool]!.product) : undefined;
  const act = acts[tool] ?? buy;
  return (
    <button
      className="bare"
      disabled={!act || (tool === 'chat' && isSilent())}
      onClick={() => {
        act?.();
        onUse?.();
      }}
      aria-label={text(tool)}
    >
      <img src={art(tools[tool])} alt="" draggable={false} />
      {tool === 'chat' && <UnreadCount />}
      {left > 0 && <span className="count owned">{left}</span>}
      {isForSale && <span className="count price">{price}</span>}
    </button>
  );
}
