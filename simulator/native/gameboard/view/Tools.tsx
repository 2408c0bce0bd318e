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
export const openChat = () => raise('OpenGameScreen', { screen: 'chat', gameId: dataCache.now.attachedGame?.id });

/** The others cannot be pressed until there is something behind them. */
const acts: Partial<Record<Tool, () => void>> = { chat: openChat };

/** What helps a player. */
export function Tools({ text }: { text: ReturnType<typeof textIn> }) {
  const unread = useSyncExternalStore(dataCache.subscribe, () => dataCache.now.unreadMsgCount ?? 0);
  return (
    <div className="tools" data-part="tools">
      {(Object.keys(tools) as Tool[]).map(tool => (
        <button key={tool} className="bare" disabled={!acts[tool]} onClick={acts[tool]} aria-label={text(tool)}>
          <img src={art(tools[tool])} alt="" draggable={false} />
          {tool === 'chat' && unread > 0 && <span className="count">{unread}</span>}
        </button>
      ))}
    </div>
  );
}
