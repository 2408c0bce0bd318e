import { isClosing, type Move } from '../../rules/Move';
import { choiceOf, draftRuleIn, withTaken, type Side } from '../../rules/tileDraft';
import { dataCache } from '../gameboard/dataCache';
import type { BoardGame, BoardPorts } from '../gameboard/Board';
import { isOfRivals } from '../gameboard/gameTypeOf';
import { raise } from '../RNAppBridge';

/** The player whose time runs, and its end by this device's clock. */
export type Clock = { readonly userId: number; readonly endsAt: number; readonly duration: number };

type Deadline = { readonly user_id: number; readonly timestamp: number };
type RivalsData = {
  readonly word_rivals_timestamp?: { readonly drafting_timestamp?: Deadline; readonly move_timestamp?: Deadline };
};

const kSecond = 1000;
/** How long the player's own move shows unconfirmed. If the game still comes without it, the move got lost. */
const kPatience = 3 * kSecond;
/** Until the script has said how long a turn is. */
const kUsualTurn = 50;

type Games = BoardPorts['games'];
type Sent<Deed> = { readonly deed: Deed; readonly at: number };
const isHopeful = (sent: Sent<unknown> | undefined): boolean => !!sent && Date.now() - sent.at < kPatience;

/** Games of word rivals stand in no list: the board has them from the script, with what the player has just done. */
export class RivalBoards implements Games {
  all: readonly BoardGame[] = [];
  clock: Clock | undefined;
  private told: BoardGame | undefined;
  private deadline = 0;
  private move: Sent<Move> | undefined;
  /** By their place among the choices of the game. */
  private tiles = new Map<number, Sent<Side>>();
  private readonly listeners = new Set<() => void>();
  private sendCount = 0;

  constructor() {
    dataCache.subscribe(this.hear);
  }

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  has = (gameId: number | undefined): boolean => this.all.some(({ id }) => id === gameId);

  /** The script answers once the server has the move. The game's next state tells the rest. */
  send(move: Move): void {
    // The server ends these games.
    if (isClosing(move)) return;
    this.move = { deed: move, at: Date.now() };
    this.refresh();
    raise('SendMoveFromGBRequested', { move, callbackId: `rivals-${++this.sendCount}` });
  }

  /** The tile is on the rack at once. */
  take(tileId: number): void {
    const { index, side } = choiceOf(tileId);
    this.tiles.set(index, { deed: side, at: Date.now() });
    this.refresh();
  }

  private readonly hear = (): void => {
    const told = dataCache.now.attachedGame as unknown as BoardGame | undefined;
    if (told === this.told) return;
    if (told?.id !== this.told?.id) {
      this.move = undefined;
      this.tiles.clear();
    }
    this.told = told;
    if (!isHopeful(this.move)) this.move = undefined;
    for (const [index, tile] of this.tiles) if (!isHopeful(tile)) this.tiles.delete(index);
    this.setClock();
    this.refresh();
  };

  private refresh(): void {
    this.all = this.told && isOfRivals(this.told) ? [this.withOwnDeeds(this.told)] : [];
    for (const listener of this.listeners) listener();
  }

  private withOwnDeeds(game: BoardGame): BoardGame {
    const { moves = [], game_data } = game;
    let extra_rules = game_data?.extra_rules;
    const next = () => this.tiles.get(draftRuleIn(extra_rules)?.taken.length ?? -1);
    for (let tile = next(); tile; tile = next()) extra_rules = withTaken(extra_rules, tile.deed);
    const isMissing = this.move?.deed.move_index === moves.length;
    return {
      ...game,
      moves: isMissing ? [...moves, this.move!.deed] : moves,
      game_data: { ...game_data, extra_rules },
    };
  }

  /** The server's clock can be another one: what is left then is a whole turn. */
  private setClock(): void {
    const { word_rivals_timestamp: times = {} } = (this.told?.game_data ?? {}) as RivalsData;
    const { timestamp = 0, user_id = 0 } = times.drafting_timestamp ?? times.move_timestamp ?? {};
    if (timestamp === this.deadline) return;
    this.deadline = timestamp;
    const { turnTimerMaxSeconds = kUsualTurn } = dataCache.now.GameboardWordRivalsConfig ?? {};
    const duration = turnTimerMaxSeconds * kSecond;
    const left = timestamp * kSecond - Date.now();
    const isClear = left > -duration && left <= duration + kSecond;
    const endsAt = Date.now() + (isClear ? Math.max(0, left) : duration);
    const whole = times.move_timestamp ? duration : endsAt - Date.now();
    this.clock = timestamp ? { userId: user_id, endsAt, duration: whole } : undefined;
  }
}

export const rivalBoards = new RivalBoards();
