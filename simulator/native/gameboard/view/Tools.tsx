import { useSyncExternalStore, type ReactNode } from 'react';
import { raise } from '../../RNAppBridge';
import { art } from '../art';
import { dataCache } from '../dataCache';
import { isOfRivals } from '../gameTypeOf';
import { meter } from '../meter';
import { chooseSticker } from '../stickers';
import type { BoardText, TextKey } from '../texts';
import { tileBoost } from '../tileBoost';
import { tips } from '../tips';
import type { Board } from '../Board';
import type { Sheet } from './Sheets';
import { PowerUpTool, powerUpTools, type PowerUpName } from './PowerUpTool';

const tools = {
  chat: 'tool_chat',
  stickers: 'tool_stickers',
  dictionary: 'tool_dictionary',
  meter: 'tool_meter',
} as const satisfies Partial<Record<TextKey, string>>;
type Tool = keyof typeof tools;

/** The script has a screen for it. */
const open = (screen: 'chat' | 'dictionary') => () =>
  raise('OpenGameScreen', { screen, gameId: dataCache.now.attachedGame?.id });
export const openChat = open('chat');

const acts: Readonly<Record<Tool, () => void>> = {
  chat: openChat,
  stickers: () => void chooseSticker(),
  dictionary: open('dictionary'),
  meter: meter.press,
};

/** The device's own bot neither reads nor writes. */
const forPeople: readonly Tool[] = ['chat', 'stickers'];
const isSilent = () => (dataCache.now.attachedGame?.id ?? 0) < 0;

/** How many messages of the opponent wait in the chat. */
export function UnreadCount() {
  const unread = useSyncExternalStore(dataCache.subscribe, () => dataCache.now.unreadMsgCount ?? 0);
  return unread > 0 && <span className="count">{unread}</span>;
}

export type ToolsProps = {
  readonly text: BoardText;
  readonly board: Board;
  /** Opens a question of the board, or closes the one in which the tools lie. */
  readonly open: (sheet: Sheet | undefined) => void;
};

/** What helps a player. On a newcomer's board each tool arrives with the tip about it. */
export function Tools({ children, ...props }: ToolsProps & { readonly children?: ReactNode }) {
  const toCome = useSyncExternalStore(dataCache.subscribe, () => dataCache.now.toolsToCome);
  const tip = useSyncExternalStore(tips.subscribe, () => tips.now);
  const hasTileBoost = useSyncExternalStore(dataCache.subscribe, () => tileBoost.isPlayedIn(props.board));
  // Word rivals has its own way to new tiles.
  const isPlayed = (name: string) =>
    name === 'tileBoost' ? hasTileBoost : name !== 'swapPlus' || !isOfRivals(props.board.game);
  const isThere = (name: string) => isPlayed(name) && (name === tip?.about || !toCome?.includes(name));
  const simple = (tool: Tool) => isThere(tool) && <ToolButton tool={tool} {...props} />;
  return (
    <div className="tools" data-part="tools">
      {children}
      {simple('chat')}
      {simple('stickers')}
      {simple('dictionary')}
      {(Object.keys(powerUpTools) as PowerUpName[]).filter(isThere).map(name => (
        <PowerUpTool key={name} name={name} {...props} />
      ))}
      {simple('meter')}
    </div>
  );
}

function ToolButton({ tool, text, open: openSheet }: ToolsProps & { readonly tool: Tool }) {
  return (
    <button
      className="bare"
      data-about={tool}
      disabled={forPeople.includes(tool) && isSilent()}
      onClick={() => {
        acts[tool]();
        openSheet(undefined);
      }}
      aria-label={text(tool)}
    >
      <img src={art(tools[tool])} alt="" draggable={false} />
      {tool === 'chat' && <UnreadCount />}
    </button>
  );
}
