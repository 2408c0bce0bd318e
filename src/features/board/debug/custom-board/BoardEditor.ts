/*
 * Holds the board that is being drawn and the kind of space chosen for drawing. Each change builds
 * a new layout and puts it in place of the old one; arrays are not altered, because the layout is
 * observed by reference. Width, height and canStart are all read from the layout, so they cannot
 * disagree with it.
 */
import { action, computed, observable, observableRef } from 'mobx';
import { BoardMap } from './premadeBoards';
import { type BoardLayout, EmptySpace, StartSpace } from './spaceTypes';

const kMinSide = 3;
const kMaxSide = 15;

/**
 * Cuts or fills at the end: [3, 4, 7] becomes [3, 4] at length 2, and gains one filled item at
 * length 4. Since ?? is used, a 0 in the list is kept.
 */
const resized = <T>(list: readonly T[], length: number, fill: () => T): readonly T[] =>
  Array.from({ length }, (_, index) => list[index] ?? fill());

/** A board in the making. It has one start space at most. */
export class BoardEditor {
  @observableRef accessor boardLayout: BoardLayout = BoardMap.get('classic')!.layout;
  /** What a touch on a space makes of it. */
  @observable accessor editorSpaceType = StartSpace.key;

  get boardWidth(): number {
    return this.boardLayout[0]?.length ?? 0;
  }

  get boardHeight(): number {
    return this.boardLayout.length;
  }

  /** By the side's length, as pickers want them. */
  readonly boardDimensionOptions: ReadonlyMap<number, string> = new Map(
    Array.from({ length: kMaxSide - kMinSide + 1 }, (_, index) => [kMinSide + index, String(kMinSide + index)]),
  );

  /** No game can begin without a start space. */
  @computed get canStart(): boolean {
    return this.boardLayout.flat().includes(StartSpace.key);
  }

  /**
   * Narrowing drops the columns on the right, and the start space with them if it lies there;
   * canStart then turns false.
   */
  @action updateBoardWidth(width: number): void {
    this.boardLayout = this.boardLayout.map(row => resized(row, width, () => EmptySpace.key));
  }

  @action updateBoardHeight(height: number): void {
    const { boardWidth } = this;
    this.boardLayout = resized(this.boardLayout, height, () => Array<number>(boardWidth).fill(EmptySpace.key));
  }

  @action updateEditorSpaceType(key: number): void {
    this.editorSpaceType = key;
  }

  @action updateSpaceType(row: number, column: number, key: number): void {
    const isStart = key === StartSpace.key;
    this.boardLayout = this.boardLayout.map((spaces, y) => {
      // A row that does not change is returned as the same array, which lets the view skip it.
      if (y !== row && !(isStart && spaces.includes(StartSpace.key))) return spaces;
      // A new start clears the old one first, in whichever row it lies, before the key is set.
      const others = isStart ? spaces.map(each => (each === StartSpace.key ? EmptySpace.key : each)) : spaces;
      return y === row ? others.with(column, key) : others;
    });
  }
}
