type GameRecord = { readonly id: number };

/** What the native list is told of the script's games, to compare them with its own. */
export interface GameSnapshot {
  /** By game id: the ids of moves and players; -1 stands for one that is missing. */
  readonly games: Readonly<Record<number, { readonly moves: readonly number[]; readonly users: readonly number[] }>>;
  readonly serverGameIds: readonly number[];
}

/** Comes back as JSON; an empty text says that nothing differs. */
export interface GameDifferences {
  /** The practice games that the native list holds. */
  readonly offlineGameIds?: readonly number[];
  /** Records that take the place of the script's. */
  readonly games?: readonly GameRecord[];
}

/** A game against the device: the native part plays it, its bot included. */
export interface PracticeGame {
  /** Below 0. */
  readonly id: number;
  readonly game_data: object;
  readonly is_fast_play: boolean;
  readonly language: string;
  readonly random_seed: number;
}

/** The native list of games, which keeps a copy of its own. */
export interface RNGameListBridge {
  /** Opens the game on the board. */
  showGame(gameId: number): void;
  /** The script's list has come to the front, or is about to leave it. */
  onViewAppear(): void;
  onViewDisappear(): void;
  /** The player has pulled the list down: all is about to be fetched anew. */
  prePullToRefresh(): void;
  /** Takes over the answer to a games fetch. */
  handleFetchGamesResponse(response: object): Promise<void>;
  handleCreateGameResponse(game: object): Promise<void>;
  handleGameDataUpdateResponse(game: object): Promise<void>;
  /** `isAfterFailedMove`: on Android only. */
  handleResyncGamesResponse(games: readonly object[], isAfterFailedMove?: boolean): void;
  handleNewMoveResponse(move: object): void;
  /** What a used item has changed; on iOS only. */
  onUseInventoryItem(answer: object): Promise<void>;
  /** Answers `GameDifferences` as JSON. */
  detectDiffInGames(snapshot: GameSnapshot): Promise<string | null | undefined>;
  /** The answer to `SendMoveRequested`: what the server said and its status, or 601 without an answer. */
  handleSendMoveToRNResponse(response: { readonly move?: object }, status: number, requestId: string): void;
  /** The server has refused a move of the game, which is being fetched again. */
  markGameOutOfSync(gameId: number, reason: string): void;
  /** Called before each timed fetch. */
  handleRNPrePollLogic(): Promise<void>;
  /** Takes over a new practice game. Settles when it can be opened. */
  syncPracticeGameToNative(game: PracticeGame): Promise<void>;
  /** Whether the native list has no game with this id. */
  isGameIdAvailable(gameId: number): Promise<boolean>;
  /** For developers: has the native part ask for a game against this player. */
  debugCreateGameViaNative(userId: number): void;
}
