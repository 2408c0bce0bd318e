import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';

/** One row of a word list. */
export interface WordListCellModel {
  /** Unique in the list. */
  readonly id: string;
  /** The word, which a press on the row reports. */
  readonly textMain: string;
  readonly textSecondary: string;
  /** The player whose picture begins the row. */
  readonly opponent?: UserModel | undefined;
  readonly game?: GameModel | undefined;
  /** Without a picture, the word begins where those with one do. */
  readonly indentWord: boolean;
  readonly showColorAccent: boolean;
}

/** The rows below one heading. */
export class WordListSectionModel {
  readonly data: WordListCellModel[] = [];

  constructor(
    readonly title: string,
    readonly secondaryTitle: string,
  ) {}

  addData(cell: WordListCellModel): void {
    this.data.push(cell);
  }
}
