import type { GameModel } from '@/features/games';
import { MoveType } from '@/features/games';
import { featureSections, type RegisteredSection } from '../slots';
import { areResultsFolded } from '../models/areResultsFolded';
import { GameListConstants } from '../models/GameListConstants';
import { heightOfOnlyCell, heldHeightOf } from '../models/homeCards';
import type { FeatureRow, GameListSection } from '../models/GameListSection';
import { isGameSection, type GameListSectionType } from '../models/GameListSectionType';
import { isGameWaiting } from '../models/placings';
import { smallCellHeight } from '../models/smallCellHeight';
import { yourTurnRow } from '../models/yourTurnRow';
import { heightOfLook, yourTurnLookOf } from './rows/yourTurnLook';

const { FeatureCarouselGap, FoldedResultsHeight, GameSectionHeaderHeight, SpacerHeight } = GameListConstants;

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
  /** Where each row and what follows the last begin, from the end of the header. */
  readonly offsets: readonly number[];
}

export const registeredSection = (type: GameListSectionType): RegisteredSection | undefined =>
  featureSections.all().find(section => section.type === type);

/** Declined games show no row among the finished ones. */
const isDrawn = (row: GameModel | FeatureRow): boolean => (row as GameModel).lastMoveType !== MoveType.Decline;

export function heightOfRow(type: GameListSectionType, row: GameModel | FeatureRow): number {
  if (type === 'YourTurn') return heightOfLook(yourTurnLookOf(row as GameModel));
  return isGameSection(type) ? smallCellHeight() : (registeredSection(type)?.height ?? 0);
}

const isQuiet = ({ type }: GameListSection): boolean =>
  type === 'FeatureCarousel' || (type === 'Results' && areResultsFolded());

/** Above a card of games, which stand closer to what makes itself small for them. */
const airBelow = (before: GameListSection | undefined): number =>
  isGameWaiting() && (!before || isQuiet(before)) ? FeatureCarouselGap : SpacerHeight;

/** The row into which results fold stands on the card of the news, or on one of its own. */
const heightOfFolded = (before: GameListSection | undefined): number =>
  FoldedResultsHeight + (before?.type === 'FeatureCarousel' ? 0 : FeatureCarouselGap);

function heightOfHeader(type: GameListSectionType, before: GameListSection | undefined): number {
  if (isGameSection(type)) return airBelow(before) + GameSectionHeaderHeight;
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
const heightsOfRows = () => `${smallCellHeight()} ${yourTurnRow().height}`;
let drawnHeights = '';

/** Sections that stay the same keep their rows, as long as these have the same heights. */
export function drawSections(sections: readonly GameListSection[]): readonly DrawnSection[] {
  const heights = heightsOfRows();
  if (drawnHeights !== heights) {
    drawnHeights = heights;
    drawn = new WeakMap();
  }
  return sections
    .map((section, index) => {
      const folds = section.type === 'Results' && areResultsFolded();
      const headerHeight = folds
        ? heightOfFolded(sections[index - 1])
        : heightOfHeader(section.type, sections[index - 1]);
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
