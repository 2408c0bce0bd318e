import type { HybridAppEvent } from '@/core/bridge/HybridAppEvents';
import type { PowerupGameboardRequest } from '@/core/bridge/PowerupGameboardRequest';
import type { QuickPlayGameboardAction, QuickPlayGameboardRequest } from '@/core/bridge/QuickPlayGameboardRequest';
import type { RNDialogName } from '@/features/board/dialogs/RNDialogName';
import { deviceChannel, noteOnDevice } from '../../device/DeviceChannel';
import { raise } from '../RNAppBridge';
import { gameboard } from './theBoard';

type QuickPlayAction = (typeof QuickPlayGameboardAction)[keyof typeof QuickPlayGameboardAction];
type FilmOutcome = { readonly watchToEarnOutcomeCode?: string };
type Entry = { readonly key: string; readonly metaData?: string };

/** In milliseconds. A script that does not answer at all costs the board no more. */
const kPatience = 4000;

const waiting = new Map<string, (answer: string) => void>();
let count = 0;

function ask(name: HybridAppEvent, payload: object): Promise<string> {
  const callbackId = `board-${++count}`;
  return new Promise(resolve => {
    waiting.set(callbackId, resolve);
    raise(name, { ...payload, callbackId });
  });
}

/** The script's answer to a request of the board. False where the board has asked for nothing. */
export function takeAnswer(callbackId: string | number, text: string): boolean {
  const resolve = waiting.get(String(callbackId));
  waiting.delete(String(callbackId));
  resolve?.(text);
  return resolve !== undefined;
}

/** Whether the player has earned more of the day's boards with a film. */
export const askForFilm = async (): Promise<FilmOutcome> =>
  JSON.parse(await ask('DailyChallengeW2EOutcomeRequest', {})) as FilmOutcome;

/** Has the script show a dialog. The board takes no touches before it stands. Answers what the player has chosen. */
export function openDialog(name: `${RNDialogName}` | (string & {}), props: object): Promise<string> {
  gameboard.hold('script', true);
  return ask('ShowDialog', { name, props, key: 'closed' });
}

/** The same where the game must go on also without the dialog: answers nothing where the script has shown none. */
export async function tryDialog(name: `${RNDialogName}`, props: object): Promise<string | undefined> {
  const answer = openDialog(name, props);
  let hasStood = false;
  const stopWatching = gameboard.subscribe(() => (hasStood ||= gameboard.takesTouches));
  const chosen = await answer;
  stopWatching();
  return hasStood ? chosen : undefined;
}

type TileOnBoard = { readonly id: number; readonly letter: number };
type Marks = { readonly tiles?: Readonly<Record<string, string>> };

/** Which of the player's tiles carry points, and of which kind. */
export const askForPoints = async (componentProps: {
  readonly gameId: number;
  readonly tiles: readonly TileOnBoard[];
}): Promise<Marks> => JSON.parse(await ask('MinigameEventsOnDraw', { componentProps })) as Marks;

/** Settles once the script has shown what a word has earned. */
export const askWhatWasEarned = (componentProps: {
  readonly gameId: number;
  readonly userId: number | null | undefined;
  readonly tiles: readonly (TileOnBoard & { readonly rect: object })[];
}): Promise<string> =>
  ask('MinigameEventsOnPlay', { componentProps, dialogParams: { blockerType: 'none', name: 'MinigameEventsReward' } });

/** Settles once the server has answered, or could not be reached. */
export const changeGameData = (gameId: number, gameData: object): Promise<string> =>
  ask('UpdateGameDataRequested', { gameId, gameData });

/** Buys one piece of a power-up at the price that the board shows. */
export const buyInstantly = (productKey: string): Promise<string> => ask('InstantBuyRequested', { productKey });

/** Asks the script about a power-up. Without an answer in sight nothing has come of it. */
export async function askPowerUp<Reply extends object>(request: PowerupGameboardRequest): Promise<Partial<Reply>> {
  const answer = await ask('PowerupGameboardRequest', request);
  return answer ? (JSON.parse(answer) as Reply) : {};
}

/** Tells the script of it, and waits for nothing. */
export const tellPowerUp = (request: PowerupGameboardRequest): void => raise('PowerupGameboardRequest', request);

/** Leads on from the end of a game of quick play. False where nothing has come of it. */
export const askQuickPlay = async (action: QuickPlayAction): Promise<boolean> =>
  (await ask('QuickPlayGameboardRequest', { table: 'quickPlay', action } satisfies QuickPlayGameboardRequest)) ===
  'true';

/** The same for word rivals, which has steps of its own. */
export const askRivals = async (action: string, data: object = {}): Promise<boolean> =>
  (await ask('QuickPlayGameboardRequest', {
    table: 'wordRivals',
    action,
    data,
  } satisfies QuickPlayGameboardRequest)) === 'true';

type UseParams = { readonly product_identifier: string; readonly game_id: number; readonly [detail: string]: unknown };
type Use = { readonly error?: { readonly errorCode?: number }; readonly game_data?: object };

/** Spends a power-up that the board plays by itself. The answer comes from the server. */
export async function spend(params: UseParams): Promise<Use> {
  const answer = await ask('UseInventoryItem', { params, locallyDecrement: true, queueIfNoNetwork: false });
  return (JSON.parse(answer) ?? {}) as Use;
}

/** The same where nobody waits for the server, which hears of it once there is a network. */
export const spendAnyway = (params: UseParams): void =>
  raise('UseInventoryItem', { params, locallyDecrement: true, queueIfNoNetwork: true });

/** There is always something to suggest after a move: it comes last. */
const isSuggestion = ({ key }: Entry): boolean => key.startsWith('after_turn_ux');

/** Shows the first dialog that is due by the script, and then what it suggests. Popups wait until that is known. */
export async function offerDue(isAfterMove: boolean): Promise<void> {
  gameboard.hold('offer', true);
  const giveUp = new Promise<string>(resolve => setTimeout(() => resolve('[]'), kPatience));
  const answer = await Promise.race([ask('RequestNotificationDialogs', { isAfterMove }), giveUp]);
  const due = JSON.parse(answer) as readonly Entry[];
  const wanted = [due.find(entry => !isSuggestion(entry)), due.find(isSuggestion)];
  for (const entry of wanted) if (entry) raise('ShowNotificationDialog', entry);
  gameboard.hold('offer', false);
}

deviceChannel.listen(message => {
  if (message.to !== 'app' || message.do !== 'openBoardDialog') return;
  const { name, props } = message;
  void openDialog(name, props).then(answer => noteOnDevice(`The board hears of ${name}: “${answer}”`));
});
