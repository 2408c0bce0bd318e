import { useSyncExternalStore } from 'react';
import { raise } from '../../RNAppBridge';
import { art } from '../art';
import { dataCache } from '../dataCache';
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

const uses: Partial<Record<Tool, string>> = {
  heatMap: 'heatMapUses',
  finder: 'wordClueUses',
  swapPlus: 'swapPlusUses',
};

/** How many of a power-up the player has. */
function UsesLeft({ tool }: { tool: Tool }) {
  const field = uses[tool];
  const inventory = useSyncExternalStore(dataCache.subscribe, () => dataCache.now.GameboardInventoryModel);
  const left = (field && inventory?.[field]) || 0;
  return left > 0 && <span className="count owned">{left}</span>;
}

type ToolsProps = { readonly text: ReturnType<typeof textIn>; readonly onUse?: () => void };

/** What helps a player. */
export function Tools({ text, onUse }: ToolsProps) {
  const use = (tool: Tool) => {
    acts[tool]?.();
    onUse?.();
  };
  return (
    <div className="tools" data-part="tools">
      {(Object.keys(tools) as Tool[]).map(tool => (
        <button
          key={tool}
          className="bare"
          disabled={!acts[tool] || (tool === 'chat' && isSilent())}
          onClick={() => use(tool)}
          aria-label={text(tool)}
        >
          <img src={art(tools[tool])} alt="" draggable={false} />
          {tool === 'chat' ? <UnreadCount /> : <UsesLeft tool={tool} />}
        </button>
      ))}
    </div>
  );
}
