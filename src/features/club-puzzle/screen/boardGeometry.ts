import { DailyPuzzleLayout } from '../models/puzzleNames';

interface BoardSizes {
  readonly titleHeaderHeight: number;
  readonly titleFontSize: number;
  readonly verticalMargin: number;
}

const { Phone, PhoneSmall, TabletLandScape, TabletPortrait } = DailyPuzzleLayout;
const kPhoneTitle = 24;
const kTabletTitle = 30;

const sizesOf: Readonly<Record<DailyPuzzleLayout, BoardSizes>> = {
  [Phone]: { titleHeaderHeight: kPhoneTitle, titleFontSize: 13, verticalMargin: 6 },
  [PhoneSmall]: { titleHeaderHeight: kPhoneTitle, titleFontSize: 13, verticalMargin: 6 },
  [TabletPortrait]: { titleHeaderHeight: kTabletTitle, titleFontSize: 16, verticalMargin: 10 },
  [TabletLandScape]: { titleHeaderHeight: kTabletTitle, titleFontSize: 16, verticalMargin: 6 },
};

/** The width of the column with the rows' bonuses, in tiles. */
export const kBonusWidth = 1.13;
/** The share of a step from tile to tile that lies between them. */
const kSpacing = 0.115;
/** Beside the board. */
const kSideMargins = 64;
const kInset = 4;

interface Room {
  readonly width: number;
  readonly height: number;
  readonly letters: number;
  readonly guesses: number;
  readonly layout: DailyPuzzleLayout;
}

/** How large everything on the board is, in points. */
export function boardGeometry({ guesses, height, layout, letters, width }: Room) {
  const sizes = sizesOf[layout];
  const { titleHeaderHeight, verticalMargin } = sizes;
  const roomBelowTitle = height - titleHeaderHeight - 2 * verticalMargin;
  const totalTileSize = Math.max(
    0,
    // The frame is one spacing higher than its rows.
    Math.min((width - kSideMargins - kInset) / (letters + kBonusWidth), roomBelowTitle / (guesses + kSpacing)),
  );
  const tileSpacing = totalTileSize * kSpacing;
  const tileSize = totalTileSize - tileSpacing;
  return {
    ...sizes,
    tileSpacing,
    tileSize,
    adjustedHeight: titleHeaderHeight + totalTileSize * guesses + tileSpacing,
    adjustedWidth: totalTileSize * (letters + kBonusWidth) + kInset,
    winningWordWidth: tileSize * letters + tileSpacing * (letters - 1),
  };
}
