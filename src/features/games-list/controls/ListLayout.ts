import { Dimensions } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { GameModel } from '@/features/games';
import { MoveType } from '@/features/games';
import { featureSections, type RegisteredSection } from '../slots';
import { GameListConstants } from '../models/GameListConstants';
import { heightOfOnlyCell, heldHeightOf } from '../models/homeCards';
import type { FeatureRow, GameListSection } from '../models/GameListSection';
import { isGameSection, type GameListSectionType } from '../models/GameListSectionType';
import { smallCellHeight } from '../models/smallCellHeight';
import { heightOfLook, yourTurnLookOf } from './rows/yourTurnLook';

const {
  FeatureCarouselGap,
  FeatureCarouselLineHeight,
  FoldedResultsHeight,
  GameSectionHeaderHeight,
  SpacerHeight,
  YourTurnCellHeight,
} = GameListConstants;

/** What home's upper end and its tabs take of a screen, and then the carousel, in points. */
const kAroundGames = 290 + FeatureCarouselGap + FeatureCarouselLineHeight;

/** Only the last section has a filler. No other row depends on its height. */
const kFillerHeight = 600;

/** A section as it is drawn, and where each of its rows begins. */
export interface DrawnSection {
  readonly type: GameListSectionType;
  readonly key: string;
  readonly data: readonly (GameModel | FeatureRow)[];
  /** The games of results that show as one row. */
  readonly folded?: readonly GameModel[] | undefined;
  readonly headerHeight: number;
  /** Of each row and of what follows the last, from the end of the header. */
  readonly offsets: readonly number[];
}

export const registeredSection = (type: GameListSectionType): RegisteredSection | undefined =>
  featureSections.all().find(section => section.type === type);

/** Declined games show no row among the finished ones. */
const isDrawn = (row: GameModel | FeatureRow): boolean => (row as GameModel).lastMoveType !== MoveType.Decline;

function heightOfRow(type: GameListSectionType, row: GameModel | FeatureRow): number {
  if (type === 'YourTurn') return heightOfLook(yourTurnLookOf(row as GameModel));
  return isGameSection(type) ? smallCellHeight() : (registeredSection(type)?.height ?? 0);
}

/** Results that would push the next game off the first screen are one row, until the player opens it. */
function isFolded({ type, data }: GameListSection, sections: readonly GameListSection[]): boolean {
  if (type !== 'Results' || DependencyContainer.get(ScreenStoreTypes.GameList).areResultsOpen) return false;
  const isGameWaiting = sections.some(each => each.type === 'YourTurn' && each.data.length > 0);
  const results = heightOfHeader(type) + data.length * smallCellHeight();
  const nextGame = heightOfHeader('YourTurn') + YourTurnCellHeight;
  const newGame = sections.some(each => each.type === 'CreateGame') ? heightOfHeader('CreateGame') : 0;
  return isGameWaiting && kAroundGames + newGame + results + nextGame > Dimensions.get('window').height;
}

function heightOfHeader(type: GameListSectionType): number {
  if (isGameSection(type)) return SpacerHeight + GameSectionHeaderHeight;
  if (type === 'EmptyFiller') return kFillerHeight;
  const section = registeredSection(type);
  if (!section) return heldHeightOf(type);
  if (!section.rows) return heightOfOnlyCell(section);
  return section.Header ? SpacerHeight + GameSectionHeaderHeight : 0;
}

function drawSection({ type, key, data }: GameListSection, headerHeight: number, folds: boolean): DrawnSection {
  if (folds) return { type, key, data: [], folded: data as readonly GameModel[], headerHeight, offsets: [0] };
  const rows = type === 'CompletedGames' ? data.filter(isDrawn) : data;
  const offsets = [0];
  for (const row of rows) offsets.push(offsets.at(-1)! + heightOfRow(type, row));
  return { type, key, data: rows, headerHeight, offsets };
}

let drawn = new WeakMap<GameListSection, DrawnSection>();
let drawnHeight = smallCellHeight();

/** Sections that stay the same keep their rows, as long as the player keeps the size of type. */
export function drawSections(sections: readonly GameListSection[]): readonly DrawnSection[] {
  if (drawnHeight !== smallCellHeight()) {
    drawnHeight = smallCellHeight();
    drawn = new WeakMap();
  }
  return sections
    .map(section => {
      const folds = isFolded(section, sections);
      const headerHeight = folds ? FoldedResultsHeight : heightOfHeader(section.type);
      const known = drawn.get(section);
      if (known?.headerHeight === headerHeight) return known;
      const fresh = drawSection(section, headerHeight, folds);
      drawn.set(section, fresh);
      return fresh;
    })
    .filter(({ type, data }) => type !== 'CompletedGames' || data.length > 0);
}

/** Where the list's `index`th piece stands: it counts a header and an end for each section besides the rows. */
export function layoutOf(sections: readonly DrawnSection[] | null | undefined, index: number) {
  let offset = 0;
  let rest = index;
  for (const { data, headerHeight, offsets } of sections ?? []) {
    if (rest === 0) return { index, offset, length: headerHeight };
    const end = offsets[data.length]!;
    if (rest <= data.length) {
      const start = offsets[rest - 1]!;
      return { index, offset: offset + headerHeight + start, length: offsets[rest]! - start };
    }
    offset += headerHeight + end;
    if (rest === data.length + 1) return { index, offset, length: 0 };
    rest -= data.length + 2;
  }
  return { index, offset, length: 0 };
}
