import { useEffect, useState, useSyncExternalStore } from 'react';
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

const kHintTime = 1500;

/** The script has a screen for it. */
export const openChat = () => raise('OpenGameScreen', { screen: 'chat', gameId: dataCache.now.attachedGame?.id });

/** What helps a player. Each says so while there is nothing behind it yet. */
export function Tools({ text, without = [] }: { text: ReturnType<typeof textIn>; without?: readonly Tool[] }) {
  const [pressed, setPressed] = useState<Tool>();
  const unread = useSyncExternalStore(dataCache.subscribe, () => dataCache.now.unreadMsgCount ?? 0);
  useEffect(() => {
    const timer = setTimeout(() => setPressed(undefined), kHintTime);
    return () => clearTimeout(timer);
  }, [pressed]);
  const shown = (Object.keys(tools) as Tool[]).filter(tool => !without.includes(tool));
  return (
    <div className="tools" data-part="tools">
      {shown.map(tool => (
        <button
          key={tool}
          className="bare"
          onClick={() => (tool === 'chat' ? openChat() : setPressed(tool))}
          aria-label={text(tool)}
        >
          <img src={art(tools[tool])} alt="" draggable={false} />
          {tool === 'chat' && unread > 0 && <span className="count">{unread}</span>}
          {pressed === tool && (
            <span className="hint" role="status">
              {text('soon')}
            </span>
          )}
        </button>
      ))}
    </div>
  );
}
