import { moveCountOf, type RivalsGameRecord } from './RivalsGameRecord';

const draftOf = ({ game_data }: RivalsGameRecord): string | undefined =>
  game_data?.pending_draft_move ? JSON.stringify(game_data.pending_draft_move) : undefined;

/** The last state of the game that the server has told. Messages and answers overtake each other. */
export class NewestState {
  lastWhirraMoveCount = -1;
  lastWhirraPendingDraftMoveIndex = -1;
  lastWhirraTimeStamp = -1;
  private draft: string | undefined;
  private readonly pastDrafts = new Set<string>();
  private isOver = false;

  forget(): void {
    this.lastWhirraMoveCount = -1;
    this.lastWhirraPendingDraftMoveIndex = -1;
    this.lastWhirraTimeStamp = -1;
    this.draft = undefined;
    this.pastDrafts.clear();
    this.isOver = false;
  }

  note(game: RivalsGameRecord): void {
    const draft = draftOf(game);
    if (this.draft !== undefined && this.draft !== draft) this.pastDrafts.add(this.draft);
    this.draft = draft;
    this.lastWhirraMoveCount = moveCountOf(game);
    this.lastWhirraPendingDraftMoveIndex = game.game_data?.pending_draft_move?.move_index ?? -1;
    this.isOver = game.is_over === true;
  }

  /** Whether `game` would undo a move, a draft or the end. `knownMoves`: how many the app's game has. */
  isOld(game: RivalsGameRecord, knownMoves: number): boolean {
    const isPastDraft = this.pastDrafts.has(draftOf(game) ?? '');
    return (
      moveCountOf(game) < Math.max(this.lastWhirraMoveCount, knownMoves) ||
      isPastDraft ||
      (this.isOver && !game.is_over)
    );
  }

  /** The message of a move is late where the draft after that move has begun. */
  isBeforeDraft(game: RivalsGameRecord): boolean {
    const isSameMove = moveCountOf(game) === this.lastWhirraMoveCount;
    return isSameMove && !game.game_data?.pending_draft_move && this.lastWhirraPendingDraftMoveIndex !== -1;
  }
}
