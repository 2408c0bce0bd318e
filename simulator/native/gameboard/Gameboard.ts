import type { GameboardLayout } from '@/core/bridge/GameboardReport';
import { codesOf, kindOf, type Move, type MoveData } from '../../rules/Move';
import { plannedTiles } from '../../rules/plan';
import { closingOf, otherSeat, replay, seatOf, type LaidTile, type Position, type Seat } from '../../rules/replay';
import { placed, spell, type Spelling } from '../../rules/spell';
import type { WordList } from '../../rules/words/WordList';
import { type Board, type BoardGame, type BoardPorts, isOwnTurn, type Phase, playingTimeOf } from './Board';
import { recalled, shuffledDraft, sorted, type Draft } from './draft';
import { isOfRivals } from './gameTypeOf';

const kAd = 300;

type Listener = () => void;

/** What tiles carry besides their letters. */
type Cargo = {
  /** Goes out with the laid word. */
  dataFor(board: Board): MoveData | undefined;
  /** What comes after a word that was played here, before everything else. Nothing where there is nothing to wait for. */
  unload(board: Board): Promise<unknown> | undefined;
};

/**
 * Why nothing else may come over the board: a tile under the finger, a question of the board's own, a dialog that the script
 * is to show, the question which one is due, or trophies that fly.
 */
export type Hold = 'tile' | 'sheet' | 'script' | 'offer' | 'trophies';

/** What a move does and brings. */
type Deed = Omit<Move, 'id' | 'game_id' | 'user_id' | 'move_index' | 'created_at'>;

const isSameLaying = (one: readonly LaidTile[], other: readonly LaidTile[]): boolean =>
  one.length === other.length &&
  one.every(({ square, tile }) => other.some(laid => laid.square === square && laid.tile === tile));

const draftKey = ({ id }: BoardGame, seat: Seat): string => `${id} ${seat}`;

/** The native board: one game at a time, and the tiles that the player has laid in each. */
export class Gameboard {
  now: Board | undefined;
  /** How often a game has been opened. */
  visits = 0;
  private gameId: number | undefined;
  private phase: Phase = 'resting';
  private words: WordList | undefined;
  /** By game and seat: both players may use the device. */
  private readonly drafts = new Map<string, Draft>();
  private readonly listeners = new Set<Listener>();
  private readonly cancellers = new Set<Listener>();
  private readonly held = new Set<Hold>();
  layout: GameboardLayout | undefined;
  cargo: Cargo | undefined;
  private hasJustEnded = false;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly ports: BoardPorts) {
    ports.games.subscribe(this.refresh);
  }

  subscribe = (listener: Listener): Listener => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  open(gameId: number): void {
    // Also the same game is opened anew: its screen may be on the way out.
    this.close();
    this.visits += 1;
    this.gameId = gameId;
    this.phase = 'resting';
    this.hasJustEnded = false;
    this.words = undefined;
    this.now = undefined;
    this.refresh();
    // It opens as soon as it has come.
    if (!this.now) this.ports.mend(gameId);
  }

  /** The game that is to open once it has come. */
  get awaitedId(): number | undefined {
    return this.now ? undefined : this.gameId;
  }

  close = (): void => {
    clearTimeout(this.timer);
    this.gameId = undefined;
    this.refresh();
  };

  sort(change: (draft: Draft) => Draft): void {
    if (!this.now) return;
    this.drafts.set(draftKey(this.now.game, this.now.seat), change(this.now.draft));
    this.refresh();
  }

  shuffle = (): void => this.sort(draft => shuffledDraft(draft, this.ports.now()));
  recall = (): void => this.sort(recalled);

  play = (): void => {
    const { now } = this;
    if (!now?.canPlay || !now.spelling) return;
    const { line, words, points } = now.spelling;
    const { laid, sticker, tileBoost } = now.draft;
    const data = {
      ...(sticker && { sticker_identifier: sticker }),
      ...(tileBoost && { tile_boost: tileBoost }),
      ...this.cargo?.dataFor(now),
    };
    this.make({ ...placed(now.position, line, laid), words, points, ...(Object.keys(data).length > 0 && { data }) });
  };
  pass = (): void => this.make({ ...codesOf.pass(), points: 0 });
  swap = (tiles: readonly string[]): void => this.make({ ...codesOf.swap(tiles), points: 0 });
  resign = (): void => this.make({ ...codesOf.resign(), points: 0 });
  decline = (): void => this.make({ ...codesOf.decline(), points: 0 });

  /** The script has something over the board, or the app goes to the background. */
  cancelTouches = (): void => {
    for (const cancel of this.cancellers) cancel();
  };
  onCancelTouches(cancel: Listener): Listener {
    this.cancellers.add(cancel);
    return () => void this.cancellers.delete(cancel);
  }

  hold(reason: Hold, isHeld: boolean): void {
    if (isHeld) this.held.add(reason);
    else this.held.delete(reason);
    this.tell();
  }
  get isHeld(): boolean {
    return this.held.size > 0;
  }
  /** Its own request keeps the touches away until the script lets them through again. */
  get takesTouches(): boolean {
    return !this.held.has('script');
  }
  get isFree(): boolean {
    return this.now?.phase === 'resting' && !this.isHeld;
  }

  setLayout(layout: GameboardLayout | undefined): void {
    this.layout = layout;
    this.tell();
  }

  private tell(): void {
    for (const listener of this.listeners) listener();
  }

  seeBoard = (): void => {
    this.hasJustEnded = false;
    this.refresh();
  };

  private readonly refresh = (): void => {
    const before = this.now;
    this.now = this.board;
    if (this.now && before) this.follow(before, this.now);
    else if (this.now) this.begin(this.now);
    this.tell();
  };

  private begin(board: Board): void {
    const { game, position } = board;
    if (game.moves?.some(move => !move)) this.ports.mend(game.id);
    void this.loadWords(position.language, game.id);
    this.closeGame(board);
  }

  private get board(): Board | undefined {
    const game = this.ports.games.all.find(({ id }) => id === this.gameId);
    const userId = this.ports.userId();
    if (!game || userId === undefined) return undefined;
    const isSame = this.now?.game === game;
    const position = isSame ? this.now!.position : replay(game);
    const seat = seatOf(game, userId);
    const key = draftKey(game, seat);
    const draft = sorted(this.drafts.get(key), position.racks[seat], position.squares);
    this.drafts.set(key, draft);
    const spelling = spell({ ...position, tileBoost: draft.tileBoost }, draft.laid);
    const planned = position.turn === seat ? plannedTiles(position, game) : undefined;
    return {
      game,
      position,
      seat,
      draft,
      spelling,
      planned,
      phase: this.phase,
      hasJustEnded: this.hasJustEnded,
      canPlay: this.isWord(position, seat, spelling) && (!planned || isSameLaying(planned, draft.laid)),
    };
  }

  private isWord(position: Position, seat: Seat, spelling: Spelling | undefined): boolean {
    const isReady = isOwnTurn({ position, seat, phase: this.phase });
    return isReady && !!spelling?.isJoined && spelling.words.every(word => this.words?.has(word));
  }

  /** A move that was not there before is shown as it is played. */
  private follow(before: Board, board: Board): void {
    const { position, seat, game } = board;
    const last = game.moves?.at(-1);
    // The player wants no other move.
    if (before.position.isMoveOffered && !position.result) return this.closeGame(board);
    // Nobody cheers over a game that never began.
    if (position.result && !before.position.result) this.hasJustEnded = !last || kindOf(last) !== 'decline';
    if (position.moveCount <= before.position.moveCount || this.phase === 'playing') return undefined;
    const isOwn = position.turn !== seat;
    this.enter('playing');
    this.after(playingTimeOf(game.moves?.[position.moveCount - 1] ?? undefined), () => {
      if (isOwn && !isOfRivals(game)) return this.endOwnMove();
      this.enter('resting');
      return this.refresh();
    });
  }

  /** The other player may have moved meanwhile, or the board may show another game. */
  private endOwnMove(): void {
    const { gameId } = this;
    const goOn = () => {
      if (gameId !== this.gameId || this.phase !== 'playing') return;
      this.showAd();
      this.refresh();
    };
    const unloaded = this.now && this.cargo?.unload(this.now);
    if (unloaded) void unloaded.then(goOn, goOn);
    else goOn();
  }

  /** There is none here; what waits for its end goes on all the same. */
  private showAd(): void {
    this.enter('showingAd');
    this.after(kAd, () => {
      this.enter('resting');
      this.refresh();
    });
  }

  private enter(phase: Phase): void {
    this.phase = phase;
    if (this.now) this.now = { ...this.now, phase, canPlay: this.now.canPlay && phase === 'resting' };
  }

  private after(delay: number, work: () => void): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(work, delay);
  }

  private make(draft: Deed): void {
    const userId = this.ports.userId();
    if (!this.now || userId === undefined || this.now.position.result) return;
    this.send(userId, draft);
    this.closeGame(this.now);
  }

  /** When no move is left, the device that notices sends the end and the winner. */
  private closeGame({ game, position }: Board): void {
    const closing = closingOf(position);
    const ids = [game.created_by_user_id, game.users?.find(({ id }) => id !== game.created_by_user_id)?.id] as const;
    const last = ids[otherSeat(position.turn)];
    if (!closing || last === undefined) return;
    const winner = closing.winner === undefined ? undefined : ids[closing.winner];
    this.send(last, { ...codesOf.over(winner), points: closing.points });
  }

  private send(user_id: number, draft: Deed): void {
    const { game, position } = this.now!;
    const created_at = new Date(this.ports.now()).toISOString();
    this.ports.send({ ...draft, id: 0, game_id: game.id, user_id, move_index: position.moveCount, created_at });
  }

  private async loadWords(language: Position['language'], gameId: number): Promise<void> {
    // Without them no word can be played, but all else goes on.
    const words = await this.ports.wordsFor(language).catch(() => undefined);
    if (gameId !== this.gameId) return;
    this.words = words;
    this.refresh();
  }
}
